import { cleanBody } from './announcements';

test('an announcement loses the wrappers that bring a look of their own', () => {
  expect(cleanBody('<DIV class="a"><font color="red">Dikkat</FONT></div><div><b>Not</b></div>')).toBe(
    'Dikkat<div><b>Not</b>',
  );
  expect(cleanBody(undefined)).toBe('');
});
