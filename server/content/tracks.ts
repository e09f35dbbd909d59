/*
 * Holds the audio that programs can play, as records of one shape: guided relaxations under fixed
 * keys, so that code can pick one by name, and sounds as an ordered list. One helper builds both
 * and gives them the same placement. The records are made once, when the module loads, and
 * importers share them.
 */
import type { Track } from '../rules/programs/configs.ts';

/**
 * Takes five strings in a row, so two that change places still compile; keep to the order of the
 * parameters. The alias and the media name are separate because they may differ:
 * `muscleRelaxation` has the alias "progressive-muscle-relaxation" but the media name
 * "mindful-breathing-2".
 */
const track = (Title: string, Alias: string, MediaName: string, MediaBGColor: string, Description: string): Track => ({
  Title,
  Alias,
  MediaName,
  MediaBGColor,
  Description,
  MediaPlacement: '50% 25%',
});

/** Guided relaxations. Their voices come from `scripts/art/media/guides.ts`. */
export const tracks = {
  quietMinutes: track(
    'Ten Quiet Minutes',
    'ten-quiet-minutes',
    'ten-quiet-minutes',
    '8fa3d9',
    'A pause with a calm voice, and with long stretches in which nobody says anything.',
  ),
  mindfulBreathing: track(
    'Mindful Breathing',
    'mindful-breathing',
    'mindful-breathing-1',
    'b3dc5e',
    'Follow your breath in and out. You do not have to change it.',
  ),
  muscleRelaxation: track(
    'Progressive Muscle Relaxation',
    'progressive-muscle-relaxation',
    'mindful-breathing-2',
    '4cb8e6',
    'Hold on for a moment, and let go. From your hands to your toes.',
  ),
  autogenicTraining: track(
    'Autogenic Training',
    'autogenic-training',
    'autogenic-training',
    'e0ab22',
    'Heavy, warm and calm: short sentences that your body learns to follow.',
  ),
  visualisation: track(
    'Visualisation',
    'visualisation',
    'visualisation',
    'edcaaf',
    'Go back to a place where you were at ease, and look around.',
  ),
  bodyScan: track('Body Scan', 'body-scan', 'body-scan', 'c6b3f0', 'A slow walk through your body, from your feet to your forehead.'),
};

/** Sounds without a voice. They last for half an hour. */
export const sounds: Track[] = [
  track('Quiet Rain', 'quiet-rain', 'quiet-rain', '4a6f8f', 'Half an hour of rain on leaves and a tin roof.'),
  track('Slow Waves', 'slow-waves', 'slow-waves', '157a80', 'The sea, late in the evening. Breathe with it if you like.'),
  track('Serenity Summit', 'serenity-summit', 'serenity-summit', '6b85a6', 'Wind over a hill with nobody on it.'),
  track('Brown Noise', 'brown-noise', 'brown-noise', '7a5a48', 'Deep and even. It covers the small noises that wake light sleepers.'),
  track('Quiet Night', 'quiet-night', 'quiet-night', '20245a', 'Crickets far away, and a little air.'),
];
