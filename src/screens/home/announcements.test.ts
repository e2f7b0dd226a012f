/*
 * Checks that cleaning drops font tags and div attributes in either letter case and keeps plain
 * tags.
 */
import { cleanBody } from './announcements';

test('an announcement loses the look that it brings along, and keeps its lines', () => {
  expect(cleanBody('<DIV class="a"><font color="red">Dikkat</FONT></div><div><b>Not</b></div>')).toBe(
    '<div>Dikkat</div><div><b>Not</b></div>',
  );
  expect(cleanBody(undefined)).toBe('');
});
