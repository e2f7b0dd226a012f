/*
 * Checks how a flat list of fields becomes the ordered lines of a form, and how a text of inline
 * options is split. `field` builds fields that point to their parent by id, and `drawn` turns the
 * resulting lines into strings, so that each row of the table can be compared as a plain list.
 */
import { drawingList, type FormField } from './definition';
import { inlineOptions } from './questions';

const field = (id: number, baslik: string, tur: number, parent?: number): FormField => ({
  id,
  baslik,
  tur,
  alan: `a${id}`,
  dinamikEkranAlan: parent === undefined ? undefined : { id: parent },
});

/** Headings as they are, questions as "? title". */
const drawn = (...fields: FormField[]) =>
  drawingList(fields).map((line) => ('heading' in line ? line.heading : `? ${line.question.baslik}`));

test.each([
  [
    'a section asks its own fields, wherever they stand',
    [field(2, 'Nabız', 6, 1), field(1, 'Bulgular', 10)],
    ['Bulgular', '? Nabız'],
  ],
  [
    'a field outside a section is a heading only',
    [field(1, 'Ad', 1), field(2, 'Soyad', 1, 1)],
    ['Ad', 'Soyad'],
  ],
  [
    'a section in a section is a question itself',
    [field(1, 'A', 10), field(2, 'B', 10, 1), field(3, 'C', 1, 2)],
    ['A', '? B'],
  ],
  ['a field under one that the phone lacks is left out', [field(1, 'A', 10), field(2, 'B', 1, 9)], ['A']],
  [
    'markup hides a question but not a section',
    [field(1, '<b>A</b>', 10), field(2, '<b>B</b>', 1, 1)],
    ['<b>A</b>'],
  ],
])('%s', (_, fields, lines) => {
  expect(drawn(...fields)).toEqual(lines);
});

test('options are separated by semicolons, lines of any system and quotes', () => {
  const options = [
    { id: 1, adi: 'Evet' },
    { id: 2, adi: 'Hayır' },
  ];
  // Two quotes side by side, "\r\n" and a closing semicolon all leave empty pieces after the
  // split. They have to be dropped, or each would become an option with the id 0.
  for (const list of ['1|Evet;2|Hayır;', '1|Evet\r\n2|Hayır\r\n', '"1|Evet""2|Hayır"'])
    expect(inlineOptions(list)).toEqual(options);
});

test('a field without an id is nobody’s parent', () => {
  const nameless = { ...field(0, 'Üst', 11), id: undefined } as unknown as FormField;
  expect(drawingList([nameless])).toEqual([{ heading: 'Üst' }]);
});
