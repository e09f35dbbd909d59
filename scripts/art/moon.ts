/** The coach, a friendly moon with a night cap, as drawings that the pictures are put together from. */

const INK = '#171f4b';
/**
 * The glass of the looking face and any badge without a colour of its own take this. The cap's
 * gradient ends in the same value but spells it out, so a change here does not reach it.
 */
const ACCENT = '#157a80';

/** How the moon looks out of the picture. */
export type Mood = 'calm' | 'happy' | 'eyes-covered' | 'looking' | 'puzzled' | 'asleep' | 'sad';

/**
 * Each pair is centred on x 95 and 145, at equal distance from the moon's middle at 120. Whatever
 * covers the eyes in FACES is placed by these centres.
 */
const EYES = {
  open: `<g fill="${INK}"><ellipse cx="95" cy="126" rx="6" ry="8"/><ellipse cx="145" cy="126" rx="6" ry="8"/></g>
    <g fill="#fff"><circle cx="97.5" cy="123" r="2.2"/><circle cx="147.5" cy="123" r="2.2"/></g>`,
  smiling: `<path d="M86 129q9-13 18 0M136 129q9-13 18 0" ${line()}/>`,
  closed: `<path d="M86 124q9 9 18 0M136 124q9 9 18 0" ${line()}/>`,
};

/**
 * Later shapes paint over earlier ones. So the looking face draws both open eyes first, and its
 * larger pupil at 147, 128 then hides the small one under the half-clear lens. The covered face
 * has no eyes at all, because its hands are opaque.
 */
const FACES: Record<Mood, string> = {
  calm: `${EYES.open}<path d="M107 147q13 11 26 0" ${line()}/>`,
  happy: `${EYES.smiling}<path d="M104 144q16 22 32 0Z" fill="#8d3f4a" stroke="#8d3f4a" stroke-width="4" stroke-linejoin="round"/>`,
  'eyes-covered': `<path d="M109 156q11 8 22 0" ${line()}/>
    <g fill="#ffeccb" stroke="#e3b888" stroke-width="3"><rect x="74" y="106" width="42" height="34" rx="17"/><rect x="124" y="106" width="42" height="34" rx="17"/>
    <path d="M88 109v10m13-10v10m37-10v10m13-10v10" fill="none" stroke-linecap="round"/></g>`,
  looking: `${EYES.open}<path d="M109 150q11 6 22 0" ${line()}/>
    <path d="m166 148 26 27" stroke="${ACCENT}" stroke-width="12" stroke-linecap="round"/>
    <circle cx="147" cy="128" r="27" fill="#e9fbff" fill-opacity=".55" stroke="${ACCENT}" stroke-width="7"/>
    <ellipse cx="147" cy="128" rx="9" ry="12" fill="${INK}"/><circle cx="151" cy="123" r="3.4" fill="#fff"/>`,
  puzzled: `${EYES.open}<path d="M84 110q10-7 20-2M136 104q10-5 20 3" ${line(4)}/><path d="M110 152q6-7 11-2t11-3" ${line()}/>`,
  asleep: `${EYES.closed}<path d="M113 148q7 6 14 0" ${line()}/>`,
  sad: `${EYES.open}<path d="M85 111q7-6 17-6M155 111q-7-6-17-6" ${line(4)}/><path d="M108 154q12-10 24 0" ${line()}/>`,
};

/**
 * EYES and FACES call this while the module loads, above this line. That works because a function
 * declaration is hoisted; an arrow function in a constant would throw there. INK has to be set
 * before them for the same reason.
 */
function line(width = 5): string {
  return `fill="none" stroke="${INK}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round"`;
}

/** What stands beside the moon: a hand that waves, hearts, sparkles, a question. */
export const EXTRAS = {
  wave: `<g transform="translate(0 34)"><g fill="#ffeccb" stroke="#e3b888" stroke-width="3"><ellipse cx="207" cy="118" rx="15" ry="17" transform="rotate(18 207 118)"/></g>
    <path d="M217 88q10 5 13 15M206 79q21 5 31 26" fill="none" stroke="#ffe0ad" stroke-width="4" stroke-linecap="round" opacity=".8"/></g>`,
  heart: `<path d="M204 72c-16-10-19-19-14-25 5-5 12-3 14 3 3-6 10-8 14-3 5 6 2 15-14 25Z" fill="#f08c86"/><path d="M24 172c-10-6-12-12-9-16 3-3 8-2 9 2 2-4 6-5 9-2 3 4 1 10-9 16Z" fill="#f4b49a"/>`,
  sparkles: [[26, 62, 12], [210, 62, 16], [216, 168, 10], [24, 172, 9], [182, 26, 7]]
    .map(([x, y, r]) => sparkle(x!, y!, r!))
    .join(''),
  question: `<path d="M197 62c1-14 24-14 24 1 0 10-12 10-12 20" fill="none" stroke="#ffe0ad" stroke-width="7" stroke-linecap="round"/><circle cx="209" cy="97" r="4.6" fill="#ffe0ad"/>`,
  zzz: `<path d="M192 74h16l-16 18h16M214 40h12l-12 14h12" fill="none" stroke="#ffe0ad" stroke-width="5" stroke-linecap="round" stroke-linejoin="round"/>`,
};

function sparkle(x: number, y: number, r: number): string {
  // The inner corners lie this far from the centre both across and down, which makes the star's
  // waist narrow.
  const s = r * 0.22;
  // Starts at the top tip and goes round clockwise in relative steps. For 216, 168 and r 10, s is
  // 2.2: from 216, 158 the line goes to 218.2, 165.8 and on to the right tip at 226, 168. The
  // minus signs are part of the text, so r must be positive.
  return `<path d="M${x} ${y - r}l${s} ${r - s} ${r - s} ${s}-${r - s} ${s}-${s} ${r - s}-${s}-${r - s}-${r - s}-${s} ${r - s}-${s}Z" fill="#f4b53f"/>`;
}

/** The moon itself, in a field of 240 by 240. */
export function moon(mood: Mood): string {
  // Gives bare elements that the caller wraps in a picture. The face comes last, so that hands and
  // lens lie over the cheeks. The matrix mirrors the cap, x becoming 240 - x: its bobble at 214
  // shows up at 26. The ids skin and cap are fixed, so other definitions in the same drawing need
  // other names.
  return `<defs><radialGradient id="skin" cx=".36" cy=".34" r=".75"><stop stop-color="#fffaf0"/><stop offset=".6" stop-color="#ffe9c4"/><stop offset="1" stop-color="#f0c793"/></radialGradient>
    <linearGradient id="cap" x2="1" y2="1"><stop stop-color="#35b3b8"/><stop offset="1" stop-color="#157a80"/></linearGradient></defs>
    <circle cx="120" cy="130" r="76" fill="url(#skin)"/>
    <g fill="#f0c793" opacity=".42"><circle cx="80" cy="168" r="8"/><circle cx="158" cy="176" r="6"/><circle cx="176" cy="148" r="4"/></g>
    <g fill="#f4a58e" opacity=".55"><ellipse cx="80" cy="146" rx="10" ry="7"/><ellipse cx="160" cy="146" rx="10" ry="7"/></g>
    <g transform="matrix(-1 0 0 1 240 0)"><path d="M52 102C50 46 96 18 142 25c40 6 66 40 71 86-8-6-18-12-29-15C140 76 92 80 52 102Z" fill="url(#cap)"/>
    <g fill="#bfe9ea" opacity=".8"><circle cx="92" cy="62" r="4"/><circle cx="128" cy="46" r="3"/><circle cx="150" cy="66" r="4"/><circle cx="182" cy="74" r="3"/></g>
    <path d="M49 105C90 80 140 76 188 99" fill="none" stroke="#0f5f64" stroke-width="11" stroke-linecap="round"/>
    <circle cx="214" cy="115" r="11" fill="#f4b53f"/></g>
    ${FACES[mood]}`;
}

/** A round label at the moon's side with a line icon in it. */
export function badge(paths: string, colour = ACCENT): string {
  // The opaque white disc keeps the moon from showing through the faint tint above it. An icon of
  // 24 by 24 doubles to 48, so starting at 160, 162 puts its middle at 184, 186, the centre of the
  // disc.
  return `<circle cx="184" cy="186" r="38" fill="#fff"/><circle cx="184" cy="186" r="38" fill="${colour}" opacity=".1"/>
    <g transform="translate(160 162) scale(2)" fill="none" stroke="${colour}" stroke-width="1.9" stroke-linecap="round" stroke-linejoin="round">${paths}</g>`;
}
