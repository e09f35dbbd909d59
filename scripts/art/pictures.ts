/**
 * Draws the packaged pictures that no icon set has: the coach in each pose, logo, marks and the thought destroyer's
 * scene; and those of the bucket with the coach in them. Those with a pixel format are rendered in Chromium.
 * Run `node scripts/art/pictures.ts` and commit the files.
 */
import { mkdirSync, writeFileSync } from 'node:fs';
import { dirname } from 'node:path';
import { fileURLToPath } from 'node:url';
import { chromium } from '@playwright/test';
import { findChromium } from '../chromium.ts';
import { iconLines as icon } from './icon-lines.ts';
import { introCovers } from './intro-covers.ts';
import { badge, EXTRAS, moon } from './moon.ts';
import { typingDots } from './typing-dots.ts';

/**
 * The same value as the constant that moon.ts keeps to itself, and the safe's drawings below spell
 * it out again. A new ink has to be set in all of these places.
 */
const INK = '#171f4b';
const RED = '#c42b2b';
const GREEN = '#17882b';

/**
 * Line breaks go together with the blanks around them, and no space is left behind. A template may
 * therefore break between tags, but not between two numbers of a path. Width stands right before
 * height, both as whole numbers, because the rendering loop at the end reads the size from this
 * text.
 */
function svg(width: number, height: number, content: string): string {
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 ${width} ${height}">${content}</svg>`
    .replace(/\s*\n\s*/g, '');
}

/**
 * The parts are painted in the order given, so the moon comes first and a badge or extra lies over
 * it.
 */
const coach = (...parts: string[]) => svg(240, 240, parts.join(''));
/**
 * Only defines the gradient; nothing is painted until a shape is filled with url(#sky). It
 * stretches to the box of that shape, so a small screen shows the whole run of colours just as a
 * full background does.
 */
const sky = `<defs><linearGradient id="sky" x2="0" y2="1"><stop stop-color="#1b2360"/><stop offset=".7" stop-color="#5a5596"/><stop offset="1" stop-color="#d99a98"/></linearGradient></defs>`;

/** The word, drawn with a round pen; its o is the moon. */
function logo(colour: string): string {
  // Only the strokes take the colour; the moon stays gold in both versions. In its mask the white
  // circle lets the rectangle through and the second circle, black by default, cuts a bite out of
  // it, which leaves a crescent.
  return svg(
    124,
    32,
    `<g fill="none" stroke="${colour}" stroke-width="4.2" stroke-linecap="round" stroke-linejoin="round">
      <path d="m3 13 6.8 13.2L16.6 13"/><path d="M23 20h13.2a6.8 7 0 1 0-2 4.7"/><path d="M43.5 4v18.4q0 3.8 3.6 3.8"/>
      <path d="M54 26.2V13M54 19.2q0-6.2 6-6.2t6 6.2v7"/><path d="M94.5 26.2V13M94.5 19.2q0-6.2 6.3-6.2"/>
      <circle cx="112" cy="19.6" r="6.8"/><path d="M119 13v13.2"/></g>
    <mask id="m"><circle cx="80" cy="19.6" r="9" fill="#fff"/><circle cx="84" cy="16.6" r="6.8"/></mask><rect x="70" y="8" width="20" height="22" fill="#f4b53f" mask="url(#m)"/>`,
  );
}

/**
 * The icon's 24 units grow to 28.8, and (48 - 28.8) / 2 = 9.6 centres them. Another scale needs
 * another offset.
 */
const disc = (colour: string, name: string) =>
  svg(
    48,
    48,
    `<circle cx="24" cy="24" r="22" fill="${colour}"/><g transform="translate(9.6 9.6) scale(1.2)" fill="none" stroke="#fff" stroke-width="2.4" stroke-linecap="round" stroke-linejoin="round">${icon(name)}</g>`,
  );

/**
 * Drawn for a field of 36 by 36. Larger fields shift it by half the difference: 9 in the field of
 * 54, 72 in that of 180.
 */
const crescent = `<path d="M23.5 21.5A8.5 8.5 0 0 1 14.6 9.8a9 9 0 1 0 11.6 11.2 8.4 8.4 0 0 1-2.7.5Z" fill="#fff3d6"/><circle cx="25" cy="11" r="1.3" fill="#fff"/><circle cx="28" cy="15.5" r=".9" fill="#fff"/>`;

/**
 * The contents are painted before the door, so whatever the door covers is hidden.
 */
const worrySafe = (inside: string, door: string) =>
  svg(
    160,
    160,
    `<ellipse cx="80" cy="146" rx="56" ry="6" fill="#171f4b" opacity=".12"/><path d="M38 134h14v12H38zM108 134h14v12h-14z" fill="#3d3f86"/>
    <rect x="22" y="24" width="116" height="112" rx="18" fill="#5b5aa6"/><rect x="33" y="35" width="94" height="90" rx="11" fill="#171f4b"/>${inside}${door}`,
  );
/**
 * Its first rectangle equals the dark interior in worrySafe, so the door fills the opening
 * exactly. Change the two together.
 */
const safeDoor = `<rect x="33" y="35" width="94" height="90" rx="11" fill="#8a87cf"/><circle cx="80" cy="80" r="21" fill="#fff3d6"/><path d="M80 64v32M64 80h32" stroke="#5b5aa6" stroke-width="5" stroke-linecap="round"/><circle cx="80" cy="80" r="6" fill="#5b5aa6"/><path d="M113 66v28" stroke="#fff3d6" stroke-width="6" stroke-linecap="round"/>`;
/**
 * Hinged at x 33, the interior's left edge, and swung outwards to x 8, where it is taller because
 * it is nearer. It leaves the interior free, so the notes stay visible.
 */
const openDoor = `<path d="M33 46 8 32v100l25-18Z" fill="#8a87cf"/><circle cx="19" cy="80" r="6" fill="#fff3d6"/>`;
/**
 * Each sheet turns about its own middle, such as 70, 99 for the one at 50, 84 that measures 40 by
 * 30. When a sheet is moved, the centre of its rotation has to move along.
 */
const notes = `<g fill="#fff3d6"><rect x="50" y="84" width="40" height="30" rx="4" transform="rotate(-9 70 99)"/><rect x="76" y="78" width="36" height="36" rx="4" transform="rotate(7 94 96)" fill="#f4b49a"/></g><path d="m58 95 22-3m-21 11 15-2m12-13 17 2m-18 7 13 2" stroke="#171f4b" stroke-width="3" stroke-linecap="round" opacity=".5"/>`;

/**
 * Gives the corners of a jagged star around 100, 100 as the points of a polygon, tips and notches
 * in turn. With a count of 13 that is 26 corners.
 */
const rays = (count: number, inner: number, outer: number) =>
  Array.from({ length: count * 2 }, (_, i) => {
    // Twice as many corners as rays, each half a turn divided by the count further on, make one
    // full turn.
    const angle = (i * Math.PI) / count;
    // Odd corners are notches at the inner radius. Tips vary between 0.64 and 1 times the outer
    // one: with 100, the first reaches 100 and the next about 80. The inner radius must stay below
    // 0.64 of the outer for every tip to stick out. A cosine instead of chance gives the same star
    // on each run.
    const radius = i % 2 ? inner : outer * (0.82 + 0.18 * Math.cos(i * 2.3));
    return `${(100 + radius * Math.cos(angle)).toFixed(1)},${(100 + radius * Math.sin(angle)).toFixed(1)}`;
  }).join(' ');

/**
 * Makes the path of a broken pane for a picture of 390 by 844: spokes that run out from the point
 * of impact, and three rings across them. Both use the same angles, and nothing is random, so each
 * run gives the same cracks.
 */
function cracks(): string {
  // Angles in radians, unevenly spaced within one turn. They have to rise, since the rings join
  // their points in this order and would otherwise cross themselves.
  const seed = [0.1, 0.55, 1.05, 1.5, 2.1, 2.7, 3.3, 3.75, 4.3, 4.9, 5.4, 5.9];
  // From angle and radius to a place in the picture. The impact is halfway across and a little
  // above the middle.
  const point = (angle: number, radius: number) => [195 + radius * Math.cos(angle), 380 + radius * Math.sin(angle)];
  const spokes = seed.map((angle, i) => {
    // The factor from i is -1, 0 or 1, so every third spoke is straight and the others bend to
    // alternate sides. The first has its second point at angle 0.1 - 0.07 = 0.03 and radius 60,
    // which rounds to 255, 382. The last radius, 620, lies beyond the farthest corner, about 503
    // away, so that each crack runs off the picture.
    const path = [0, 60, 130, 230, 360, 620].map((r, j) => point(angle + (j % 2 ? 0.07 : -0.05) * ((i % 3) - 1), r));
    return `M${path.map((p) => p.map(Math.round).join(' ')).join('L')}`;
  });
  const rings = [58, 126, 226].map((r, k) => {
    // The factor goes through 0.86, 0.98 and 1.1, so the ring of 58 swings between about 50 and
    // 64. Adding k shifts the pattern, and neighbouring rings bulge at different spokes. The
    // swings are small enough that the rings do not touch.
    const path = seed.map((angle, i) => point(angle, r * (0.86 + 0.12 * ((i + k) % 3))));
    return `M${path.map((p) => p.map(Math.round).join(' ')).join('L')}Z`;
  });
  return [...spokes, ...rings].join('');
}

/** Vector pictures by their path under src/assets. */
const DRAWN: Record<string, string> = {
  'platform/logo.svg': logo(INK),
  'platform/logo-reverse.svg': logo('#ffffff'),
  'platform/point.svg': svg(
    20,
    20,
    `<circle cx="10" cy="10" r="9" fill="#f4b53f"/><path d="m10 4.8 1.6 3.3 3.6.5-2.6 2.5.6 3.6-3.2-1.7-3.2 1.7.6-3.6-2.6-2.5 3.6-.5Z" fill="#fff"/>`,
  ),
  'platform/progress-fill-green.svg': svg(
    200,
    200,
    `<defs><radialGradient id="a"><stop offset=".3" stop-color="#3def60" stop-opacity=".55"/><stop offset="1" stop-color="#17882b" stop-opacity="0"/></radialGradient></defs><circle cx="100" cy="100" r="100" fill="url(#a)"/><circle cx="100" cy="100" r="66" fill="none" stroke="#3fbf5a" stroke-width="5"/>`,
  ),
  'icons/complete.svg': disc(GREEN, 'check'),
  'icons/quiz-answer-correct.svg': disc(GREEN, 'check'),
  'icons/quiz-answer-incorrect.svg': disc(RED, 'x'),
  'icons/error.svg': coach(moon('sad'), badge(icon('plug-connected-x'), RED)),
  'icons/high.svg': coach(moon('sad'), badge(icon('wifi-off'), RED)),
  'icons/update.svg': coach(moon('happy'), badge(icon('download'))),
  'icons/worry-safe-closed.svg': worrySafe('', safeDoor),
  'icons/worry-safe-open.svg': worrySafe(notes, openDoor),
  'icons/worry-safe-empty.svg': worrySafe('', openDoor),
  'landing/plane-asset.svg': svg(
    240,
    180,
    `<path d="M10 150q50-60 92-34t22 44-34-10 38-60" fill="none" stroke="#c9cdec" stroke-width="3" stroke-dasharray="2 10" stroke-linecap="round"/>
    <path d="m122 92 104-70-34 112-26-24Z" fill="#fff"/><path d="m226 22-78 78-26-8Z" fill="#e2e6f2"/><path d="m148 100 78-78-60 88-14 26Z" fill="#b9bfe0"/>
    <g fill="#f4b53f"><circle cx="62" cy="46" r="3"/><circle cx="104" cy="28" r="2"/><circle cx="210" cy="158" r="2.5"/></g>`,
  ),
  'thought-destroyer/boot.svg': svg(
    195,
    88,
    `<path d="M6 2h60q2 24 18 28 50 8 82 22 26 10 25 26H6Z" fill="#7a4b34"/><path d="M6 2h60l2 12H6Z" fill="#5c3524"/><path d="M4 76h188v8q0 4-5 4H62l-6-6H40l-4 6H8q-4 0-4-4Z" fill="#2b1a14"/>
    <path d="m84 26-9 12m22-9-8 13m22-9-8 13m21-8-7 13" stroke="#f4d9b8" stroke-width="4" stroke-linecap="round"/>`,
  ),
  'thought-destroyer/soccer-ball.svg': svg(
    200,
    200,
    `<defs><radialGradient id="b" cx=".36" cy=".32" r=".8"><stop stop-color="#fff"/><stop offset=".7" stop-color="#eceef7"/><stop offset="1" stop-color="#b4b9d4"/></radialGradient><clipPath id="c"><circle cx="100" cy="100" r="96"/></clipPath></defs>
    <circle cx="100" cy="100" r="96" fill="url(#b)"/><g clip-path="url(#c)"><g fill="${INK}"><path d="m100 66 33 24-13 39H80L67 90Z"/><path d="M100-6 134 12 124 34H76L66 12ZM4 70l24-14 18 18-8 30-26 6ZM196 70l-24-14-18 18 8 30 26 6ZM34 172l6-28 28-2 14 24-14 26ZM166 172l-6-28-28-2-14 24 14 26Z"/></g>
    <path d="M100 66V34M133 90l21-16M120 129l12 13M80 129l-12 13M67 90 46 74" stroke="${INK}" stroke-width="4"/></g>`,
  ),
};

/** Pictures with a pixel format: the drawing, and the width that it is rendered at. */
const RENDERED: Record<string, [drawing: string, width: number]> = {
  'dr-tuvo/default.png': [coach(moon('calm')), 360],
  'dr-tuvo/welcome.png': [coach(moon('happy'), EXTRAS.wave), 360],
  'dr-tuvo/welcome-back.png': [coach(moon('happy'), EXTRAS.heart), 360],
  'dr-tuvo/password.png': [coach(moon('eyes-covered')), 360],
  'dr-tuvo/searching.png': [coach(moon('looking')), 360],
  'dr-tuvo/not-found.png': [coach(moon('puzzled'), EXTRAS.question), 360],
  'dr-tuvo/success.png': [coach(moon('happy'), EXTRAS.sparkles), 360],

  'platform/account-activation-code.png': [coach(moon('calm'), badge(icon('key'))), 360],
  'platform/account-name.png': [coach(moon('happy'), badge(icon('id-badge-2'))), 360],
  'platform/account-email.png': [coach(moon('calm'), badge(icon('mail'))), 360],
  'platform/account-password.png': [coach(moon('eyes-covered'), badge(icon('lock'))), 360],
  'platform/account-confirm.png': [coach(moon('calm'), badge(icon('shield-check'))), 360],
  'platform/account-verify.png': [coach(moon('looking'), badge(icon('mail-opened'))), 360],
  'platform/account-verified.png': [coach(moon('happy'), badge(icon('check'), GREEN)), 360],
  'icons/account-new-onboard-3.png': [coach(moon('calm'), EXTRAS.sparkles), 360],

  'platform/favicon.png': [svg(36, 36, `<circle cx="18" cy="18" r="18" fill="#2aa2a8"/>${crescent}`), 144],
  '../../phone/pictures/icon.png': [svg(36, 36, `<path d="M0 0h36v36H0z" fill="#2aa2a8"/>${crescent}`), 1024],
  '../../phone/pictures/icon-background.png': [svg(36, 36, '<path d="M0 0h36v36H0z" fill="#2aa2a8"/>'), 432],
  // Android cuts a circle of two thirds out of this one.
  '../../phone/pictures/icon-foreground.png': [svg(54, 54, `<g transform="translate(9 9)">${crescent}</g>`), 432],
  '../../phone/pictures/launch@2x~universal~anyany.png': [
    svg(180, 180, `<path d="M0 0h180v180H0z" fill="#0a1033"/><g transform="translate(72 72)">${crescent}</g>`),
    2732,
  ],
  'platform/vosk-promo.png': [
    svg(
      240,
      300,
      `${sky}<rect x="50" y="8" width="140" height="284" rx="24" fill="${INK}"/><rect x="57" y="15" width="126" height="270" rx="18" fill="url(#sky)"/>
      <g transform="translate(66 50) scale(.45)">${moon('asleep')}${EXTRAS.zzz}</g><path d="M57 214q32-26 64-8t62-6v67a18 18 0 0 1-18 18H75a18 18 0 0 1-18-18Z" fill="#0d1238"/>
      <rect x="72" y="238" width="96" height="26" rx="13" fill="#fff"/>`,
    ),
    360,
  ],
  'icons/user-halcyra.png': [
    svg(24, 24, `<g fill="none" stroke="${INK}" stroke-width="1.75" stroke-linecap="round" stroke-linejoin="round">${icon('user-heart')}</g>`),
    96,
  ],
  'icons/heart-white.png': [svg(24, 24, `<g fill="#fff" stroke="#fff" stroke-width="1.5" stroke-linejoin="round">${icon('heart')}</g>`), 144],

  'chat/marlo.jpg': [
    svg(240, 240, `${sky}<rect width="240" height="240" fill="url(#sky)"/><circle cx="120" cy="130" r="92" fill="#ffe9c4" opacity=".12"/>${moon('happy')}`),
    320,
  ],
  '../../server/bucket/chat/marlo/marlo-intro.jpg': [
    svg(320, 240, `${sky}<rect width="320" height="240" fill="url(#sky)"/><g transform="translate(34 0)">${moon('happy')}${EXTRAS.wave}</g>`),
    640,
  ],
  'chat/marlo-baby.png': [coach(moon('asleep'), EXTRAS.zzz), 192],

  'thought-destroyer/fire.png': [
    svg(
      200,
      200,
      `<defs><radialGradient id="f"><stop stop-color="#fffbe0"/><stop offset=".35" stop-color="#ffd34d"/><stop offset=".7" stop-color="#ff7a1f" stop-opacity=".9"/><stop offset="1" stop-color="#d63a12" stop-opacity="0"/></radialGradient></defs><polygon points="${rays(13, 52, 100)}" fill="url(#f)" stroke="url(#f)" stroke-width="8" stroke-linejoin="round"/>`,
    ),
    180,
  ],
  'thought-destroyer/blast.png': [
    svg(
      200,
      200,
      `<defs><radialGradient id="f"><stop offset=".2" stop-color="#fff"/><stop offset=".5" stop-color="#fff0b0" stop-opacity=".9"/><stop offset="1" stop-color="#ffb347" stop-opacity="0"/></radialGradient></defs><circle cx="100" cy="100" r="100" fill="url(#f)"/>`,
    ),
    180,
  ],
  'thought-destroyer/blastwave.png': [
    svg(
      200,
      200,
      `<defs><radialGradient id="f"><stop offset=".68" stop-color="#fff" stop-opacity="0"/><stop offset=".86" stop-color="#fff" stop-opacity=".9"/><stop offset="1" stop-color="#ffe1a8" stop-opacity="0"/></radialGradient></defs><circle cx="100" cy="100" r="100" fill="url(#f)"/>`,
    ),
    180,
  ],
  'thought-destroyer/shatter.png': [
    svg(390, 844, `<path d="${cracks()}" fill="#fff" fill-opacity=".05" stroke="#fff" stroke-opacity=".85" stroke-width="2" stroke-linejoin="round"/>`),
    390,
  ],
};

// Has to come before the loop that renders, which goes through RENDERED once. These drawings too
// must state width and height the way svg does, as that loop reads them.
for (const [name, drawing] of Object.entries(introCovers(icon))) {
  RENDERED[`../../server/bucket/vosk/intro/${name}.jpg`] = [drawing, 780];
}

/**
 * Resolves the path from this script's own place, so the working directory does not matter. A path
 * that begins with ../../ leaves src/assets for the root of the project. Missing folders are made
 * and an existing file is overwritten. The path is read as part of a URL, so a # or ? in it would
 * cut the file name short.
 */
function save(path: string, content: string | Uint8Array): void {
  const file = fileURLToPath(new URL(`../../src/assets/${path}`, import.meta.url));
  mkdirSync(dirname(file), { recursive: true });
  writeFileSync(file, content);
}

for (const [path, drawing] of Object.entries(DRAWN)) save(path, `${drawing}\n`);
// These come as finished bytes and need no browser. Like the vector pictures they are written
// before Chromium starts, so they are already renewed if it fails to.
save('chat/preloader.gif', typingDots([0x5a, 0x62, 0x88]));
save('chat/preloader-white.gif', typingDots([0xff, 0xff, 0xff]));

const browser = await chromium.launch({ executablePath: findChromium() });
// An error in one picture ends the loop and leaves the earlier ones saved. The browser is closed
// either way, so that it does not go on running.
try {
  // Every drawing gets a page of its own, so ids that several of them share, such as f, cannot
  // mix.
  for (const [path, [drawing, width]] of Object.entries(RENDERED)) {
    // The first match is the outer svg element, whose tag opens the text. The whole match before
    // the two groups is skipped. A drawing without such a pair gives null and stops the run here.
    const [, w, h] = drawing.match(/width="(\d+)" height="(\d+)"/)!.map(Number);
    // The viewport keeps the drawing's own size and the scale factor makes up the pixels: 240 wide
    // at 360 gives 1.5, and 320 by 240 at 640 gives a picture of 640 by 480.
    const page = await browser.newPage({ viewport: { width: w!, height: h! }, deviceScaleFactor: width / w! });
    // Without these styles the body's default margin would push the drawing aside, and the
    // screenshot, which shows just the viewport, would cut it off.
    await page.setContent(`<style>body{margin:0}svg{display:block}</style>${drawing}`);
    const type = path.endsWith('.jpg') ? 'jpeg' : 'png';
    // A PNG keeps its transparent ground. JPEG has none, so its drawings bring a full background.
    // Quality is passed for JPEG alone, because Playwright refuses it for PNG; spreading false
    // adds nothing.
    save(path, await page.screenshot({ type, omitBackground: type === 'png', ...(type === 'jpeg' && { quality: 85 }) }));
    await page.close();
  }
} finally {
  await browser.close();
}
