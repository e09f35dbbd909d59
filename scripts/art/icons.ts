/**
 * Copies the line icons that the app uses from the icon package into src/assets, under the app's own file names.
 * Run `node scripts/art/icons.ts` after a change of the table and commit the files.
 */
import { mkdirSync, writeFileSync } from 'node:fs';
import { iconLines } from './icon-lines.ts';

const INK = '#171f4b';
const SOFT = '#5a6288';
const ACCENT = '#157a80';
const GREEN = '#17882b';
const AMBER = '#a86400';
const RED = '#c42b2b';

/** An icon's name in the package, or the name and its colour where that isn't ink. */
type Icon = string | [name: string, colour: string];

const ICONS: Record<string, Record<string, Icon>> = {
  icons: {
    // moving about
    'arrow_back': 'arrow-left',
    'arrow_back-blue': 'arrow-left',
    'arrow_forward': 'arrow-right',
    'close': 'x',
    'close-reverse': ['x', '#ffffff'],
    'edit': 'pencil',
    'info': 'info-circle',
    'refresh': 'refresh',
    'search': 'search',
    'settings': 'settings',
    'swipe': 'hand-finger-right',

    // media
    'playback-pause': 'player-pause',
    'playback-play': 'player-play',
    'video-play': ['player-play', '#ffffff'],
    'video-error': ['video-off', '#ffffff'],
    'action-audio': 'headphones',
    'action-quiz': 'help-circle',
    'action-text': 'align-left',
    'action-workbook': 'notebook',

    // states and answers
    'answer-tick': ['check', '#ffffff'],
    'box': 'box',
    'warning': 'alert-triangle',
    // how a day felt, from energetic to exhausted
    'emoji-0': ['mood-happy', GREEN],
    'emoji-1': ['mood-smile', ACCENT],
    'emoji-2': ['mood-empty', AMBER],
    'emoji-3': ['mood-sad', RED],
    'pro': 'arrow-up',
    'con': 'arrow-down',
    'thumbs-down': 'thumb-down',
    'thumbs-up': 'thumb-up',

    // the person
    'account': 'user-circle',
    'email': 'mail',
    'password': 'lock',
    'user': 'user',
    'user-not-signed': 'user-plus',
    'you': 'user',
    'blood-pressure': 'heartbeat',
    'diabetes': 'droplet',
    'gender': 'users',
    'gender-female': 'gender-female',
    'gender-male': 'gender-male',
    'metric-height': 'ruler-measure',
    'metric-weight': 'scale',
    'time-date': 'cake',
    'tshirt': 'shirt',

    // work
    'company': 'building',
    'company-information': 'briefcase',
    'office': 'building-skyscraper',
    'role': 'id-badge-2',
    'shift-changes': 'calendar-repeat',
    'shift-worker': 'clock-24',
    'sub-location': 'map-pin',
    'work-life': 'briefcase',
    'work-schedule': 'calendar-time',
    'accident': 'alert-triangle',
    'mistakes-at-work': 'pencil-exclamation',
    'nod-off-work': 'zzz',
    'time-off-work': 'calendar-off',
    'tired-enjoy-work': 'mood-empty',
    'tired-to-concentrate': 'target-off',

    // the night
    'afraid-of-disturbed-sleep': 'cloud-storm',
    'after-bed': 'sunrise',
    'before-bed': 'moon',
    'clock': 'clock',
    'fall-asleep': 'hourglass',
    'fatigue': 'battery-1',
    'feel-not-slept': 'mood-empty',
    'in-bed': 'bed',
    'moon-mariner': ['moon-stars', ACCENT],
    'restless-legs': 'walk',
    'sleep': 'moon',
    'sleep-disturbed': 'bed-off',
    'sleeping-pills': 'pill',
    'snore-loudly': 'volume',
    'star-onahau': ['star', ACCENT],
    'stay-in-bed': 'bed-flat',
    'stop-breathing': 'lungs',
    'think-of-sleep': 'bulb',
    'time-asleep': 'moon-stars',
    'wake-up-duration': 'eye',
    'wake-up-early': 'sunrise',
    'wake-up-sound': 'ear',

    // mind
    'bother': 'cloud-rain',
    'depressed': 'mood-sad',
    'disinterest': 'mood-neutral',
    'mental-health': 'brain',
    'mind-racing': 'tornado',
    'nervous': 'mood-nervous',
    'pain-somewhat': 'mood-smile',
    'worry': 'cloud-question',

    // habits and bedroom
    'activities-icon': 'candle',
    'alcohol': 'glass-full',
    'balanced-diet': 'salad',
    'bedroom': 'lamp',
    'children': 'baby-carriage',
    'coffee': 'coffee',
    'device': 'device-mobile',
    'exercise': 'run',
    'habit-smoking': 'smoking',
    'habits': 'repeat',
    'healthy-balance': 'yin-yang',
    'heavy-meal': 'soup',
    'light': 'sun',
    'nap': 'zzz',
    'noise': 'volume-2',
    'regular-bed-wake': 'calendar-repeat',
    'sleep-tip': 'bulb',
    'sunshine-wake-up': 'sunrise',
    'temperature': 'temperature',
    'uncomfortable': 'bed-off',
    'work-bedroom': 'device-laptop',

    // check-ins, goals and tools
    'actions': 'checklist',
    'checkin-awake': 'eye',
    'checkin-energy': 'bolt',
    'checkin-focus': 'focus-2',
    'checkin-mood': 'mood-smile',
    'checkin-sleep': 'moon',
    'checkin-sleep-quality': 'star',
    'goal': 'target-arrow',
    'goal-log-icon': 'edit',
    'goal-outcome-success': ['circle-check', GREEN],
    'first-place': ['crown', AMBER],
    'questionnaire': 'clipboard-text',
    'questionnaire-results': 'report-analytics',
    'reset-badges': 'award',
    'reset-leaderboard': 'trophy',
    'reset-program': 'route',
    'reset-you': 'user',
    'sleep-reset': 'rotate-2',
    'sleep-reset-feedback': 'message-circle',
    'sleep-reset-rate-sleep': 'star',
    'sleep-reset-recommend': 'heart-handshake',
    'toolbox-meditation': 'meditation',
    'toolbox-sounds': 'wave-sine',
    'toolbox-winddown': 'candle',
    'wearable': 'device-watch',
    'wearable-icon': 'device-watch-stats',
    'wearables-icon': 'device-watch',

    // what the results found
    'high-risk-child-disturbance': 'baby-carriage',
    'high-risk-insomnia': 'eye',
    'high-risk-mental-health': 'brain',
    'high-risk-mental-health-low-risk': 'brain',
    'high-risk-sleep-apnoea': 'lungs',
  },
  platform: {
    'nav-home': ['home', SOFT],
    'nav-home-selected': ['home', ACCENT],
    'nav-challenges': ['target', SOFT],
    'nav-challenges-selected': ['target', ACCENT],
    'nav-courses': ['layout-grid', SOFT],
    'nav-courses-selected': ['layout-grid', ACCENT],
    'nav-you': ['user', SOFT],
    'nav-you-selected': ['user', ACCENT],
  },
  'thought-destroyer': {
    release: 'feather',
    play: 'music',
    explode: 'bomb',
    vaporise: 'flame',
    kick: 'ball-football',
  },
};

for (const [folder, files] of Object.entries(ICONS)) {
  const target = new URL(`../../src/assets/${folder}/`, import.meta.url);
  mkdirSync(target, { recursive: true });
  for (const [file, icon] of Object.entries(files)) {
    const [name, colour] = typeof icon === 'string' ? [icon, INK] : icon;
    writeFileSync(
      new URL(`${file}.svg`, target),
      `<svg xmlns="http://www.w3.org/2000/svg" width="24" height="24" viewBox="0 0 24 24" fill="none" ` +
        `stroke="${colour}" stroke-width="1.75" stroke-linecap="round" stroke-linejoin="round">${iconLines(name)}</svg>\n`,
    );
  }
}
