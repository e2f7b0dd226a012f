/** Turkish letters beyond the usual western ones, by their place in the document's encoding. */
const PLACES: Record<string, number> = { Ğ: 208, İ: 221, Ş: 222, ğ: 240, ı: 253, ş: 254 };
const DIFFERENCES = '208 /Gbreve 221 /Idotaccent /Scedilla 240 /gbreve 253 /dotlessi /scedilla';

const escaped = (text: string) =>
  [...text]
    .map((letter) => {
      const place = PLACES[letter] ?? letter.charCodeAt(0);
      return place < 128 && !'()\\'.includes(letter) ? letter : `\\${place.toString(8).padStart(3, '0')}`;
    })
    .join('');

/** Puts the objects of a document into a file; the first names the others. */
function fileOf(objects: string[]): string {
  let document = '%PDF-1.4\n';
  const places = objects.map((object, index) => {
    const place = document.length;
    document += `${index + 1} 0 obj\n${object}\nendobj\n`;
    return `${String(place).padStart(10, '0')} 00000 n \n`;
  });
  const size = objects.length + 1;
  const table = `xref\n0 ${size}\n0000000000 65535 f \n${places.join('')}`;
  const end = `trailer\n<< /Size ${size} /Root 1 0 R >>\nstartxref\n${document.length}\n%%EOF\n`;
  return Buffer.from(document + table + end, 'latin1').toString('base64');
}

const pageOf = (resources: string, content: string) => [
  '<< /Type /Catalog /Pages 2 0 R >>',
  '<< /Type /Pages /Kids [3 0 R] /Count 1 >>',
  `<< /Type /Page /Parent 2 0 R /MediaBox [0 0 595 842] /Resources << ${resources} >> /Contents 4 0 R >>`,
  `<< /Length ${content.length} >>\nstream\n${content}\nendstream`,
];

/** A one-page PDF with a title and lines of text, as base64: for every report and attachment. */
export function pdfBase64(title: string, lines: string[] = []): string {
  const texts = [
    `BT /F1 20 Tf 56 770 Td (${escaped(title)}) Tj ET`,
    ...lines.map((line, index) => `BT /F1 12 Tf 56 ${730 - index * 20} Td (${escaped(line)}) Tj ET`),
  ].join('\n');
  return fileOf([
    ...pageOf('/Font << /F1 5 0 R >>', texts),
    `<< /Type /Font /Subtype /Type1 /BaseFont /Helvetica /Encoding << /BaseEncoding /WinAnsiEncoding /Differences [${DIFFERENCES}] >> >>`,
  ]);
}

/** Width and height stand in the first frame header of a JPEG. */
function sizeOf(jpeg: Buffer): [width: number, height: number] | undefined {
  for (let at = 2; at + 9 < jpeg.length && jpeg[at] === 0xff; at += 2 + jpeg.readUInt16BE(at + 2)) {
    const marker = jpeg[at + 1] as number;
    if (marker >= 0xc0 && marker <= 0xc2) return [jpeg.readUInt16BE(at + 7), jpeg.readUInt16BE(at + 5)];
  }
  return undefined;
}

/** A one-page PDF that shows a JPEG; both as base64. Nothing when it is no JPEG. */
export function picturePdf(base64: string): string | undefined {
  const jpeg = Buffer.from(base64, 'base64');
  const size = sizeOf(jpeg);
  if (!size) return undefined;
  const [width, height] = size;
  const scale = Math.min(483 / width, 730 / height);
  const place = `${Math.round(width * scale)} 0 0 ${Math.round(height * scale)} 56 ${Math.round(786 - height * scale)}`;
  return fileOf([
    ...pageOf('/XObject << /P1 5 0 R >>', `q ${place} cm /P1 Do Q`),
    `<< /Type /XObject /Subtype /Image /Width ${width} /Height ${height} /ColorSpace /DeviceRGB /BitsPerComponent 8 /Filter /DCTDecode /Length ${jpeg.length} >>\nstream\n${jpeg.toString('latin1')}\nendstream`,
  ]);
}
