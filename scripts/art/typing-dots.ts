/** An animated picture of three dots that light up in turn, as GIF: 60 by 24 pixels on a transparent ground. */
export function typingDots([red, green, blue]: [number, number, number]): Uint8Array {
  const [width, height, radius, steps] = [60, 24, 6, 3];
  const dim = (channel: number) => Math.round(channel * 0.55 + 0x9a * 0.45);
  const bytes: number[] = [];
  const word = (value: number) => bytes.push(value & 255, value >> 8);

  bytes.push(...Buffer.from('GIF89a'));
  word(width);
  word(height);
  bytes.push(0x91, 0, 0, 0, 0, 0, red, green, blue, dim(red), dim(green), dim(blue), 0, 0, 0);
  bytes.push(0x21, 0xff, 11, ...Buffer.from('NETSCAPE2.0'), 3, 1, 0, 0, 0);

  for (let lit = 0; lit < steps; lit++) {
    const pixels = Array.from({ length: width * height }, (_, i) => {
      const [x, y] = [(i % width) + 0.5, Math.floor(i / width) + 0.5];
      const dot = Math.floor(x / 20);
      return Math.hypot(x - (dot * 20 + 10), y - 12) > radius ? 0 : dot === lit ? 1 : 2;
    });
    bytes.push(0x21, 0xf9, 4, 0b1001, 30, 0, 0, 0, 0x2c, 0, 0, 0, 0);
    word(width);
    word(height);
    bytes.push(0, 2);
    const data = packed(pixels);
    for (let at = 0; at < data.length; at += 255) {
      const block = data.slice(at, at + 255);
      bytes.push(block.length, ...block);
    }
    bytes.push(0);
  }
  bytes.push(0x3b);
  return Uint8Array.from(bytes);
}

/** The pixels as three-bit codes. The code table is cleared before it would need longer ones. */
function packed(pixels: number[]): number[] {
  const [clear, end] = [4, 5];
  const codes = pixels.flatMap((pixel, i) => (i % 2 ? [pixel] : [clear, pixel]));
  const bytes: number[] = [];
  let [buffer, bits] = [0, 0];
  for (const code of [...codes, end]) {
    buffer |= code << bits;
    bits += 3;
    while (bits >= 8) {
      bytes.push(buffer & 255);
      buffer >>= 8;
      bits -= 8;
    }
  }
  return bits ? [...bytes, buffer] : bytes;
}
