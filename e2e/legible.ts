import { createRequire } from 'node:module';
import type { Page } from '@playwright/test';

/**
 * What makes the screen hard to use for some people: texts with too little contrast to what really lies behind them,
 * pictures and gradients included, and breaches of the accessibility guidelines (WCAG 2.2 AA).
 */
export async function findBarriers(page: Page): Promise<string[]> {
  const textless = await page.addStyleTag({
    content: '*, ::placeholder { -webkit-text-fill-color: transparent !important; text-decoration-color: transparent !important }',
  });
  const ground = await page.screenshot({ scale: 'css', animations: 'disabled' });
  await textless.evaluate((style) => (style as Element).remove());
  const faint = await page.evaluate(findFaintTexts, `data:image/png;base64,${ground.toString('base64')}`);

  if (!(await page.evaluate(() => 'axe' in window))) {
    await page.addScriptTag({ path: createRequire(import.meta.url).resolve('axe-core/axe.min.js') });
  }
  const breaches = await page.evaluate(async () => {
    const { violations } = await (window as any).axe.run({
      runOnly: ['wcag2a', 'wcag2aa', 'wcag21a', 'wcag21aa', 'wcag22aa'],
      // The app cannot be zoomed, but follows the text size of the phone.
      rules: { 'meta-viewport': { enabled: false }, 'color-contrast': { enabled: false } },
    });
    return violations.map((rule: any) => `${rule.help}: ${rule.nodes.map((node: any) => node.target).join(', ')}`);
  });
  return [...faint, ...breaches];
}

/** Runs in the page, with its picture without texts. */
async function findFaintTexts(ground: string): Promise<string[]> {
  const picture = Object.assign(new Image(), { src: ground });
  await picture.decode();
  const canvas = Object.assign(document.createElement('canvas'), { width: picture.width, height: picture.height });
  const paper = canvas.getContext('2d', { willReadFrequently: true })!;
  paper.drawImage(picture, 0, 0);

  const faint: string[] = [];
  const texts = document.createTreeWalker(document.body, NodeFilter.SHOW_TEXT);
  while (texts.nextNode()) {
    const element = texts.currentNode.parentElement!;
    const words = texts.currentNode.textContent!.trim();
    if (!words || element.closest('script, style, option, :disabled, [aria-disabled=true]')) continue;
    if (!element.checkVisibility({ opacityProperty: true, visibilityProperty: true })) continue;
    const range = document.createRange();
    range.selectNodeContents(texts.currentNode);
    for (const line of range.getClientRects()) {
      const [x, y] = [line.x + line.width / 2, line.y + line.height / 2];
      // What is below the edge, or fades away under a bar, is read when it has been scrolled.
      const scroller = element.closest('.stepContainerInner')?.getBoundingClientRect();
      const isFading = scroller && (y < scroller.top + 64 || y > scroller.bottom - 96);
      if (isFading || line.width < 2 || !element.contains(document.elementFromPoint(x, y))) continue;
      const style = getComputedStyle(element);
      const isLarge = parseFloat(style.fontSize) >= 24 || (parseFloat(style.fontSize) >= 18.66 && Number(style.fontWeight) >= 700);
      const contrast = contrastOn(line, style.color);
      if (contrast < (isLarge ? 3 : 4.5)) faint.push(`"${words.slice(0, 40)}" has a contrast of ${contrast.toFixed(1)}`);
    }
  }
  return [...new Set(faint)];

  /** The contrast at the worst place that is larger than a speck. */
  function contrastOn(line: DOMRect, colour: string): number {
    const { data } = paper.getImageData(line.x, line.y, Math.max(1, line.width), Math.max(1, line.height));
    const [ink, alpha] = readColour(colour);
    const found: number[] = [];
    for (let at = 0; at < data.length; at += 12) {
      const behind = [data[at], data[at + 1], data[at + 2]];
      const shown = ink.map((value, part) => value * alpha + behind[part] * (1 - alpha));
      const [dark, light] = [brightness(behind), brightness(shown)].sort((a, b) => a - b) as [number, number];
      found.push((light + 0.05) / (dark + 0.05));
    }
    return found.sort((a, b) => a - b)[Math.floor(found.length * 0.05)] ?? 21;
  }

  function readColour(colour: string): [ink: number[], alpha: number] {
    const probe = document.createElement('canvas').getContext('2d')!;
    probe.fillStyle = colour;
    probe.fillRect(0, 0, 1, 1);
    const [red, green, blue, alpha] = probe.getImageData(0, 0, 1, 1).data;
    return [[red, green, blue], alpha / 255];
  }

  function brightness(colour: number[]): number {
    const [red, green, blue] = colour.map((value) => {
      const part = value / 255;
      return part <= 0.04045 ? part / 12.92 : ((part + 0.055) / 1.055) ** 2.4;
    }) as [number, number, number];
    return 0.2126 * red + 0.7152 * green + 0.0722 * blue;
  }
}

/** Texts that are cut, leave the screen or their card, or lie on each other. Have all of the page in view. */
export function findMisfits(page: Page): Promise<string[]> {
  return page.evaluate(() => {
    const found = new Set<string>();
    const lines: { element: Element; words: string; ink: DOMRect }[] = [];
    const texts = document.createTreeWalker(document.querySelector('.stepContainerInner')!, NodeFilter.SHOW_TEXT);
    while (texts.nextNode()) {
      const element = texts.currentNode.parentElement!;
      const words = texts.currentNode.textContent!.trim().slice(0, 40);
      if (!words || element.closest('option, .unseen, .dismiss')) continue;
      if (!element.checkVisibility({ opacityProperty: true, visibilityProperty: true })) continue;
      const size = parseFloat(getComputedStyle(element).fontSize);
      const range = document.createRange();
      range.selectNodeContents(texts.currentNode);
      for (const { x, y, width, height } of range.getClientRects()) {
        if (width < 2) continue;
        // The letters are lower than their line.
        const ink = new DOMRect(x, y + (height - size) / 2, width, size);
        const limit = findLimit(element);
        const edge = limit.getBoundingClientRect();
        const isWide = ink.left < edge.left - 2 || ink.right > edge.right + 2;
        const isHigh = ink.top < edge.top - 2 || ink.bottom > edge.bottom + 2;
        if (isWide || (isHigh && !limit.matches('.stepContainerInner'))) found.add(`"${words}" leaves ${limit.localName}.${limit.className}`);
        for (const other of lines) {
          if (other.element !== element && meet(ink, other.ink)) found.add(`"${words}" lies on "${other.words}"`);
        }
        lines.push({ element, words, ink });
      }
    }
    return [...found];

    /** What the text has to stay in: the nearest thing around it that has a ground or an edge, or cuts what leaves it. */
    function findLimit(element: Element): Element {
      const { backgroundColor, backgroundImage, borderRightWidth, overflowX } = getComputedStyle(element);
      const isSeen = backgroundColor !== 'rgba(0, 0, 0, 0)' || backgroundImage !== 'none' || borderRightWidth !== '0px';
      return isSeen || overflowX !== 'visible' || !element.parentElement ? element : findLimit(element.parentElement);
    }

    function meet(one: DOMRect, other: DOMRect): boolean {
      const width = Math.min(one.right, other.right) - Math.max(one.left, other.left);
      return width > 3 && Math.min(one.bottom, other.bottom) - Math.max(one.top, other.top) > 4;
    }
  });
}
