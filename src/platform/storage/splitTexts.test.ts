/*
 * Tests `splitTexts` against a device in memory that can fail after a number of calls or run out
 * of room. The tests look both at what the storage returns and at the raw `values`, where pieces
 * and leftovers show. A restart is simulated by passing the surviving values to a new device.
 */
import { splitTexts } from './splitTexts';
import { type AsyncStorage } from './types';

const LIMIT = 8;
const KEY = 'root';

/** Simulates a device that is killed before a certain step, or has limited storage. */
const createDevice = (
  stored: Record<string, string> = {},
  { steps = Infinity, room = Infinity } = {},
) => {
  const values = new Map(Object.entries(stored));
  let left = steps;
  const step = async <Result>(work: () => Result): Promise<Result> => {
    left -= 1;
    // With `steps` at 3, three calls work and each later one fails, including those that tidy up,
    // as after a real kill.
    if (left < 0) throw new Error('dead');
    return work();
  };
  const device: AsyncStorage = {
    getItem: (key) => step(() => values.get(key) ?? null),
    setItem: (key, text) =>
      step(() => {
        // The entry being replaced doesn't count, because its room becomes free. Keys don't count
        // either.
        const used = [...values].reduce((sum, [k, v]) => sum + (k === key ? 0 : v.length), 0);
        if (used + text.length > room) throw new Error('full');
        values.set(key, text);
      }),
    removeItem: (key) => step(() => void values.delete(key)),
    getAllKeys: () => step(() => [...values.keys()]),
    clear: () => step(() => values.clear()),
  };
  return { storage: splitTexts(device, LIMIT), values };
};

/**
 * Has 31 UTF-16 units, as each headphone takes two, so it becomes four pieces of 8, 8, 8 and 7.
 */
const LONG = 'Grüße 🎧🎧🎧🎧🎧 aus dem Studio';

// The added `x` moves the first headphone across the limit, so the first piece has to grow to 9.
// The last text looks like a reference to pieces but must come back as text.
test.each(['', 'kurz', LONG, `x${LONG}`, 'pieces:1:2'])(
  '"%s" comes back as it was',
  async (text) => {
    const { storage, values } = createDevice({ other: 'kept' });
    // Leaves a set of seven pieces, which the next write has to remove.
    await storage.setItem(KEY, 'x'.repeat(50));
    await storage.setItem(KEY, text);
    expect(await storage.getItem(KEY)).toBe(text);
    expect(await storage.getAllKeys()).toEqual(['other', KEY]);
    for (const value of values.values()) {
      // The extra 4 leave space for a piece of 9 and for a reference such as "pieces:2:4", which
      // has 10.
      expect(value.length).toBeLessThanOrEqual(LIMIT + 4);
      expect(value.isWellFormed()).toBe(true);
    }
    await storage.removeItem(KEY);
    expect([...values]).toEqual([['other', 'kept']]);
  },
);

test('a long entry from before there were pieces is read, and written anew in pieces', async () => {
  const { storage, values } = createDevice({ [KEY]: LONG });
  expect(await storage.getItem(KEY)).toBe(LONG);
  await storage.setItem(KEY, `${LONG}!`);
  expect(await storage.getItem(KEY)).toBe(`${LONG}!`);
  expect(values.size).toBeGreaterThan(2);
});

test('wherever the app dies, one whole text is there, and nothing is left over after the next write', async () => {
  const first = createDevice();
  await first.storage.setItem(KEY, LONG);
  const before = Object.fromEntries(first.values);
  const next = 'ein ganz anderer, noch viel längerer Text als zuvor';
  const seen = new Set<string | null>();
  // The whole write takes 16 calls: two to tidy, seven for pieces, one for the entry, and six to
  // remove the old set. Up to 9 steps the old text is found, from 10 on the new one, so 40 covers
  // every point.
  for (let steps = 0; steps < 40; steps += 1) {
    const dying = createDevice(before, { steps });
    await dying.storage.setItem(KEY, next).catch(() => undefined);
    const { storage, values } = createDevice(Object.fromEntries(dying.values));
    const text = await storage.getItem(KEY);
    expect([LONG, next]).toContain(text);
    seen.add(text);
    await storage.setItem(KEY, 'kurz');
    expect([...values]).toEqual([[KEY, 'kurz']]);
  }
  expect(seen.size).toBe(2);
});

test('without room the old text stays, and the room of its half-written successor is free again', async () => {
  // The room is 61. The first text takes 31 plus 10 for its reference; two pieces of the next
  // bring that to 57, and the third no longer fits.
  const { storage, values } = createDevice({}, { room: LONG.length + 30 });
  await storage.setItem(KEY, LONG);
  const before = [...values];
  await expect(storage.setItem(KEY, LONG + LONG)).rejects.toThrow('full');
  expect([...values]).toEqual(before);
  expect(await storage.getItem(KEY)).toBe(LONG);
});

test('a reader meets the old or the new text while one is written', async () => {
  const { storage } = createDevice();
  await storage.setItem(KEY, LONG);
  // Not awaited, so that the read is requested while the write is still under way.
  const writing = storage.setItem(KEY, `${LONG}!`);
  expect([LONG, `${LONG}!`]).toContain(await storage.getItem(KEY));
  await writing;
});
