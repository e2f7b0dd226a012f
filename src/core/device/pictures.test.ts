/*
 * Checks how `shrinkPicture` goes down through the JPEG qualities until the bytes fit. A fake
 * manipulator lets each case decide the size at each quality and records the tries and resizes,
 * while the mocked `removeTemporaryFile` shows which files were cleared away.
 */
import { ImageManipulator } from 'expo-image-manipulator';
import { shrinkPicture } from './pictures';
import { removeTemporaryFile } from './temporaryFile';

jest.mock('./temporaryFile', () => ({ removeTemporaryFile: jest.fn() }));
jest.mock('expo-image-manipulator', () => ({
  SaveFormat: { JPEG: 'jpeg' },
  ImageManipulator: { manipulate: jest.fn() },
}));

const removed = jest.mocked(removeTemporaryFile);

/** A picture that takes `bytes(quality)` bytes as a JPEG. */
function picture(width: number, height: number, bytes: (quality: number) => number) {
  const tried: number[] = [];
  const sizes: object[] = [];
  const image = {
    width,
    height,
    saveAsync: async ({ compress = 1 }) => {
      // `compress` is a fraction; rounding keeps floating point out of the compared qualities and
      // file names.
      const quality = Math.round(compress * 100);
      tried.push(quality);
      // Real base64, because the size is worked out from its length: 2000 bytes give 2667
      // characters and one `=`, and 2667 * 3 >> 2 is 2000 again. Counting the `=` would make it
      // 2001, over the limit.
      return { uri: `saved${quality}`, base64: Buffer.alloc(bytes(quality)).toString('base64') };
    },
  };
  // `push` returns the new length, which is never 0 here, so `resize` hands back `work` for
  // chaining.
  const work = { renderAsync: async () => image, resize: (size: object) => sizes.push(size) && work };
  jest.mocked(ImageManipulator.manipulate).mockReturnValue(work as never);
  return { tried, sizes };
}

beforeEach(() => removed.mockClear());

// The columns are name, limit, first quality, bytes at a quality, expected quality and number of
// tries. From 70 on, the sizes are 2800, 2400 and 2000, so the third try fits at 50; from 100 down
// to 0 there are eleven tries.
test.each<[string, number | undefined, number, (quality: number) => number, number | undefined, number]>([
  ['exactly the limit', 2000, 100, () => 2000, 100, 1],
  ['one byte more', 2000, 100, (quality) => (quality === 100 ? 2001 : 1), 90, 2],
  ['only the poorest fits', 2000, 100, (quality) => (quality === 0 ? 1999 : 9000), 0, 11],
  ['none fits', 2000, 100, () => 2001, undefined, 11],
  ['from the last quality on', 2000, 70, (quality) => quality * 40, 50, 3],
  ['no limit known', undefined, 100, () => 90_000, 100, 1],
])('%s', async (_case, limit, quality, bytes, expected, steps) => {
  const { tried, sizes } = picture(3000, 4000, bytes);
  const result = await shrinkPicture('taken', { box: 1024, limit, quality });
  expect(result?.quality).toBe(expected);
  expect(tried).toHaveLength(steps);
  // One resize by the longer side, however many qualities are tried.
  expect(sizes).toEqual([{ height: 1024 }]);
  // The given file goes first, then every saved try, the returned one included, since its base64
  // is all the caller gets.
  expect(removed.mock.calls.map(([uri]) => uri)).toEqual(['taken', ...tried.map((each) => `saved${each}`)]);
});

test('a small picture keeps its size, and nothing stays behind after a failure', async () => {
  const { sizes } = picture(800, 600, () => {
    throw new Error('No memory');
  });
  await expect(shrinkPicture('taken', { box: 1024 })).rejects.toThrow();
  expect(sizes).toEqual([]);
  expect(removed).toHaveBeenCalledWith('taken');
});
