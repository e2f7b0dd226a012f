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

/** A one-page PDF with a title and lines of text, as base64: for every report and attachment. */
export function pdfBase64(title: string, lines: string[] = []): string {
  const texts = [
    `BT /F1 20 Tf 56 770 Td (${escaped(title)}) Tj ET`,
    ...lines.map((line, index) => `BT /F1 12 Tf 56 ${730 - index * 20} Td (${escaped(line)}) Tj ET`),
  ].join('\n');
  const objects = [
    '<< /Type /Catalog /Pages 2 0 R >>',
    '<< /Type /Pages /Kids [3 0 R] /Count 1 >>',
    '<< /Type /Page /Parent 2 0 R /MediaBox [0 0 595 842] /Resources << /Font << /F1 5 0 R >> >> /Contents 4 0 R >>',
    `<< /Length ${texts.length} >>\nstream\n${texts}\nendstream`,
    `<< /Type /Font /Subtype /Type1 /BaseFont /Helvetica /Encoding << /BaseEncoding /WinAnsiEncoding /Differences [${DIFFERENCES}] >> >>`,
  ];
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
