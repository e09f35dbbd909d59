/*
 * Builds a medallion as one SVG string: the dice choose the moon's colour and then the number of
 * stars, the length of the name chooses the moon's shape, and `star` gives each star's outline.
 */
import type { Dice } from './dice.ts';

/** A medallion: a small landscape under stars, in a ring. The page puts its colour behind it. */
export function drawBadge(name: string, dice: Dice): string {
  const warm = ['#f4b53f', '#f4b49a', '#9ec5f4', '#7ccfc4', '#c6b3f0'][Math.floor(dice() * 5)];
  const points = 3 + Math.floor(dice() * 3);
  const stars = Array.from({ length: points }, (_, index) => {
    // Stars fan out 28 degrees apart around straight up: three stand at -28, 0 and 28 degrees,
    // four at -42, -14, 14 and 42.
    const turn = ((index - (points - 1) / 2) * 28 * Math.PI) / 180;
    return star(200 + Math.sin(turn) * 112, 200 - Math.cos(turn) * 112, 14);
  });
  const moon = name.length % 2 ? 'M236 150a62 62 0 1 0 26 92a52 52 0 0 1 -26 -92Z' : 'M200 138a58 58 0 1 0 .1 0Z';
  return [
    '<svg xmlns="http://www.w3.org/2000/svg" width="400" height="400" viewBox="0 0 400 400">',
    '<clipPath id="c"><circle cx="200" cy="200" r="158"/></clipPath>',
    '<circle cx="200" cy="200" r="176" fill="#ffffff" opacity=".28"/>',
    '<g clip-path="url(#c)"><rect width="400" height="400" fill="#1b2360"/>',
    `<path d="${moon}" fill="${warm}"/>`,
    '<path d="M0 290C70 240 130 250 200 285S330 300 400 250V400H0Z" fill="#3d3f86"/>',
    '<path d="M0 330C90 290 160 320 230 322S340 310 400 300V400H0Z" fill="#0d1238"/></g>',
    `<path d="${stars.join('')}" fill="#fff"/></svg>`,
  ].join('');
}

function star(x: number, y: number, size: number): string {
  const corners = Array.from({ length: 10 }, (_, index) => {
    // Even corners are tips, odd ones are notches at 45% of the size; ten turns of 36 degrees make
    // five points.
    const reach = index % 2 ? size * 0.45 : size;
    const turn = (index * Math.PI) / 5;
    return `${(x + Math.sin(turn) * reach).toFixed(1)} ${(y - Math.cos(turn) * reach).toFixed(1)}`;
  });
  return `M${corners.join('L')}Z`;
}
