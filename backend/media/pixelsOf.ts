/** One of a JPEG's frame headers; the other three marks in their range are tables. */
const isFrame = (mark: number) => mark >= 0xc0 && mark <= 0xcf && ![0xc4, 0xc8, 0xcc].includes(mark);

function pixelsOfJpeg(bytes: Buffer): number {
  for (let at = 2; at + 9 <= bytes.length && bytes[at] === 0xff; at += 2 + bytes.readUInt16BE(at + 2))
    if (isFrame(bytes[at + 1])) return bytes.readUInt16BE(at + 5) * bytes.readUInt16BE(at + 7);
  return Infinity;
}

/** How many pixels a PNG, GIF or JPEG claims to have: what drawing it costs, whatever the size of its file. */
export function pixelsOf(bytes: Buffer, mimeType: string): number {
  if (bytes.length < 24) return Infinity;
  if (mimeType === 'image/png') return bytes.readUInt32BE(16) * bytes.readUInt32BE(20);
  if (mimeType === 'image/gif') return bytes.readUInt16LE(6) * bytes.readUInt16LE(8);
  return pixelsOfJpeg(bytes);
}
