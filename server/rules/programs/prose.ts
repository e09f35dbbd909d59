import { escape } from '../../pages.ts';

/**
 * Markup of a text that is written plainly: an empty line parts paragraphs, lines that begin with "- " or "1. " are
 * lists, and two stars around words make them **bold**.
 */
export function prose(text: string): string {
  const blocks = text.trim().split(/\n\s*\n/);
  return blocks.map((block) => markup(block.split('\n').map((line) => line.trim()))).join('');
}

function markup(lines: string[]): string {
  const mark = /^(-|\d+\.) /;
  if (!mark.test(lines[0])) return `<p>${words(lines.join(' '))}</p>`;
  const entries: string[] = [];
  for (const line of lines) {
    if (mark.test(line)) entries.push(line.replace(mark, ''));
    else entries.push(`${entries.pop()} ${line}`);
  }
  const list = lines[0].startsWith('- ') ? 'ul' : 'ol';
  return `<${list}>${entries.map((entry) => `<li>${words(entry)}</li>`).join('')}</${list}>`;
}

function words(text: string): string {
  return escape(text).replace(/\*\*(.+?)\*\*/g, '<b>$1</b>');
}
