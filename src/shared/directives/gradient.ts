/** Reads "0 #ffffff, 1 #000000" into the stops of a gradient. */
export function gradientStops(description: string): [offset: number, colour: string][] {
  return description.split(',').map((stop) => {
    const [offset, colour] = stop.trim().split(' ');
    return [Number(offset), colour];
  });
}
