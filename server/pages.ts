/** Text as it may stand in a page. */
export function escape(text: string): string {
  const signs: Record<string, string> = { '&': '&amp;', '<': '&lt;', '>': '&gt;', '"': '&quot;', "'": '&#39;' };
  return text.replace(/[&<>"']/g, (sign) => signs[sign]);
}

/** The app's own letters. */
export const font =
  "@font-face { font-family: Nunito; src: url(/app/media/nunito-latin-wght-normal.woff2) format('woff2'); font-weight: 200 1000 }";

/** A small page in the app's night look, for what happens outside the app. `body` is markup. */
export function page(title: string, body: string): string {
  return `<!doctype html>
<html lang="en">
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1">
<title>${escape(title)}</title>
<link rel="icon" href="/assets/platform/favicon.png">
<style>
  ${font}
  body { margin: 0; min-height: 100vh; display: grid; place-items: center; color: #fff;
    background: linear-gradient(#0a1033, #1b2360 45%, #3d3f86 80%, #7a6aa6); font: 1rem/1.5 Nunito, system-ui, sans-serif }
  main { box-sizing: border-box; width: min(100%, 390px); padding: 24px }
  h1 { font-size: 1.75rem; line-height: 1.2; margin: 0 0 12px }
  h2 { font-size: 1.25rem; margin: 32px 0 8px }
  p { color: #c9cdec; margin: 0 0 16px }
  label { display: block; margin: 0 0 12px; color: #c9cdec }
  input { box-sizing: border-box; width: 100%; min-height: 44px; margin-top: 4px; padding: 8px 14px; font: inherit;
    color: #fff; background: rgb(255 255 255 / .1); border: 1px solid rgb(255 255 255 / .4); border-radius: 14px }
  button, a.button { display: block; box-sizing: border-box; width: 100%; min-height: 48px; margin: 8px 0; padding: 11px;
    font: inherit; font-weight: 700; text-align: center; text-decoration: none; cursor: pointer;
    color: #0d1238; background: #f4b49a; border: 0; border-radius: 999px }
  button.quiet, a.button.quiet { color: #fff; background: rgb(255 255 255 / .14) }
  .wrong { padding: 10px 14px; color: #fff; background: #a32626; border-radius: 14px }
  :focus-visible { outline: 3px solid #fff; outline-offset: 2px }
</style>
<main>
<h1>${escape(title)}</h1>
${body}
</main>
</html>
`;
}

/** A field of a form, with its label. */
export function field(label: string, name: string, type = 'text', value = ''): string {
  const hint = { email: 'email', password: 'current-password', text: 'on' }[type] ?? 'off';
  return `<label>${escape(label)}<input name="${name}" type="${type}" value="${escape(value)}" autocomplete="${hint}"
    maxlength="255" required></label>`;
}

export function wrong(message: string): string {
  return message ? `<p class="wrong" role="alert">${escape(message)}</p>` : '';
}

/** The end of a visit outside the app: the app's browser closes by itself, a plain window by this button. */
export const goBack =
  '<button type="button" onclick="window.close()">Back to Velnora</button>' +
  '<p>If nothing happens, close this window yourself.</p>';
