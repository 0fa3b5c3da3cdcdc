/**
 * Writes a PDF by hand as one string, with a table of where each object starts. Texts go in as
 * hexadecimal UTF-16 with the high byte first, "A" as 0041, which keeps the file pure ASCII.
 * String lengths therefore equal byte counts, and the offsets and the stream length depend on
 * that.
 */
const toHex = (text: string) => Buffer.from(text, 'utf16le').swap16().toString('hex');

const lineAt = (y: number, size: number, text: string) => `BT /F1 ${size} Tf 64 ${y} Td <${toHex(text)}> Tj ET`;

/** One A4 page: a title, and up to 28 lines of 38 characters. Its Chinese font is one that every reader brings itself. */
export function toPdf(title: string, lines: string[]): Buffer {
  // Lines are 24 apart, so the 28th stands at 726 - 27 × 24 = 78.
  const page = [lineAt(770, 20, title), ...lines.map((line, index) => lineAt(726 - index * 24, 12, line))].join('\n');
  const objects = [
    '<< /Type /Catalog /Pages 2 0 R >>',
    '<< /Type /Pages /Kids [3 0 R] /Count 1 >>',
    '<< /Type /Page /Parent 2 0 R /MediaBox [0 0 595 842] /Contents 4 0 R /Resources << /Font << /F1 5 0 R >> >> >>',
    `<< /Length ${page.length} >>\nstream\n${page}\nendstream`,
    '<< /Type /Font /Subtype /Type0 /BaseFont /STSong-Light /Encoding /UniGB-UCS2-H /DescendantFonts [6 0 R] >>',
    '<< /Type /Font /Subtype /CIDFontType0 /BaseFont /STSong-Light /W [1 95 560] /FontDescriptor 7 0 R /CIDSystemInfo << /Registry (Adobe) /Ordering (GB1) /Supplement 4 >> >>',
    '<< /Type /FontDescriptor /FontName /STSong-Light /Flags 6 /FontBBox [-25 -254 1000 880] /ItalicAngle 0 /Ascent 880 /Descent -120 /CapHeight 880 /StemV 93 >>',
  ];
  let file = '%PDF-1.4\n';
  let index = `xref\n0 ${objects.length + 1}\n0000000000 65535 f \n`;
  for (const [place, object] of objects.entries()) {
    // The offset is taken before the object is appended; the first is 9, the length of the header.
    // Each entry must be exactly 20 bytes, including the blank before the line break.
    index += `${String(file.length).padStart(10, '0')} 00000 n \n`;
    file += `${place + 1} 0 obj\n${object}\nendobj\n`;
  }
  return Buffer.from(
    `${file}${index}trailer\n<< /Size ${objects.length + 1} /Root 1 0 R >>\nstartxref\n${file.length}\n%%EOF\n`,
  );
}
