/** How a record wants its picture to lie: the colour below it, and the part that matters as a background position. */
interface Setting {
  MediaBGColor?: string;
  MediaPlacement?: string;
}

/** A record's picture as the ground of its place on the screen. */
export function pictureStyle(address: string, { MediaBGColor = '', MediaPlacement = '' }: Setting = {}): Record<string, string> {
  return {
    'background-image': address && `url("${address}")`,
    'background-color': MediaBGColor,
    'background-position': MediaPlacement,
  };
}
