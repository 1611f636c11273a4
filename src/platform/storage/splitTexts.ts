import type { AsyncStorage } from './types';

/**
 * Android reads back at most 2 MB of an entry, and a character takes up to three bytes. What was
 * written longer is on the device, but lost to the app.
 */
const PIECE_LENGTH = 500_000;

/** Stands in an entry in place of its text and names the pieces: "pieces:<set>:<count>". */
const NOTE = /^pieces:(\d+):(\d+)$/;

const PIECE_KEY = /^(.+)::(\d+)\.\d+$/s;

const pieceKey = (key: string, set: number, index: number): string => `${key}::${set}.${index}`;

/** Never between the halves of a character: each half alone would be stored as a question mark. */
const cut = (text: string, length: number): string[] => {
  const pieces: string[] = [];
  for (let start = 0; start < text.length;) {
    const last = text.charCodeAt(start + length - 1);
    const end = start + length + (last >= 0xd800 && last < 0xdc00 ? 1 : 0);
    pieces.push(text.slice(start, end));
    start = end;
  }
  return pieces;
};

/**
 * Keeps long texts in pieces. They are written as a new set beside the old one, and the entry
 * changes over to it in one step: an app that dies on the way finds its old text again.
 */
export const splitTexts = (storage: AsyncStorage, pieceLength = PIECE_LENGTH): AsyncStorage => {
  let last: Promise<unknown> = Promise.resolve();

  /** A reader must not meet a set that a writer is just taking away. */
  const inTurn = <Result>(work: () => Promise<Result>): Promise<Result> => {
    const result = last.then(work, work);
    last = result;
    return result;
  };

  const getSets = async (key: string): Promise<{ name: string; set: number }[]> =>
    (await storage.getAllKeys()).flatMap((name) => {
      const [, owner, set] = PIECE_KEY.exec(name) ?? [];
      return owner === key ? [{ name, set: Number(set) }] : [];
    });

  /** Removes the pieces that the entry doesn't name; answers with the number of its own set. */
  const tidy = async (key: string): Promise<number> => {
    const pieces = await getSets(key);
    if (pieces.length === 0) return 0;
    const used = Number(NOTE.exec((await storage.getItem(key)) ?? '')?.[1] ?? 0);
    for (const { name, set } of pieces) {
      if (set !== used) await storage.removeItem(name);
    }
    return used;
  };

  /** What stays behind takes room, but does no harm, and the next write tries again. */
  const tidyLater = (key: string): Promise<unknown> => tidy(key).catch(() => undefined);

  const write = async (key: string, text: string): Promise<void> => {
    // First of all: remains of a dead app may hold the room that this text needs.
    const set = (await tidy(key)) + 1;
    if (text.length <= pieceLength && !NOTE.test(text)) {
      await storage.setItem(key, text);
      return;
    }
    const pieces = cut(text, pieceLength);
    for (const [index, piece] of pieces.entries()) {
      await storage.setItem(pieceKey(key, set, index), piece);
    }
    await storage.setItem(key, `pieces:${set}:${pieces.length}`);
  };

  const read = async (key: string): Promise<string | null> => {
    const text = await storage.getItem(key);
    const [, set, count] = NOTE.exec(text ?? '') ?? [];
    if (count === undefined) return text;
    const pieces: string[] = [];
    for (let index = 0; index < Number(count); index += 1) {
      const piece = await storage.getItem(pieceKey(key, Number(set), index));
      if (piece === null) throw new Error('A piece of a stored text is missing');
      pieces.push(piece);
    }
    return pieces.join('');
  };

  return {
    getItem: (key) => inTurn(() => read(key)),
    setItem: (key, text) =>
      inTurn(async () => {
        try {
          await write(key, text);
        } finally {
          await tidyLater(key);
        }
      }),
    removeItem: (key) =>
      inTurn(async () => {
        await storage.removeItem(key);
        await tidyLater(key);
      }),
    getAllKeys: () =>
      inTurn(async () => (await storage.getAllKeys()).filter((name) => !PIECE_KEY.test(name))),
    clear: () => inTurn(() => storage.clear()),
  };
};
