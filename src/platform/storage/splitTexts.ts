import { inTurn } from '@radio/toolkit';
import type { AsyncStorage } from './types';

/**
 * Android can write longer entries, but only read entries of up to 2 MB. A character takes up to
 * three bytes.
 */
const PIECE_LENGTH = 500_000;

/** The entry of a long text contains only a reference to its pieces: "pieces:<set>:<count>". */
const NOTE = /^pieces:(\d+):(\d+)$/;

const PIECE_KEY = /^(.+)::(\d+)\.\d+$/s;

const pieceKey = (key: string, set: number, index: number): string => `${key}::${set}.${index}`;

/** Never splits a surrogate pair, because each half alone would be stored as a question mark. */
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
 * Stores long texts in pieces. A new text is written as a new set of pieces, and then the entry is
 * changed to refer to it. If the app is killed in between, the old text is still complete.
 */
export const splitTexts = (storage: AsyncStorage, pieceLength = PIECE_LENGTH): AsyncStorage => {
  /** One operation at a time, so that no pieces are deleted while they are being read. */
  const alone = <Result>(work: () => Promise<Result>): Promise<Result> =>
    inTurn('splitTexts', work);

  const getSets = async (key: string): Promise<{ name: string; set: number }[]> =>
    (await storage.getAllKeys()).flatMap((name) => {
      const [, owner, set] = PIECE_KEY.exec(name) ?? [];
      return owner === key ? [{ name, set: Number(set) }] : [];
    });

  /** Removes pieces that the entry doesn't refer to. Returns the number of the current set. */
  const tidy = async (key: string): Promise<number> => {
    const pieces = await getSets(key);
    if (pieces.length === 0) return 0;
    const used = Number(NOTE.exec((await storage.getItem(key)) ?? '')?.[1] ?? 0);
    for (const { name, set } of pieces) {
      if (set !== used) await storage.removeItem(name);
    }
    return used;
  };

  /** If this fails, the old pieces only take up space, and the next write removes them. */
  const tidyLater = (key: string): Promise<unknown> => tidy(key).catch(() => undefined);

  const write = async (key: string, text: string): Promise<void> => {
    // Comes first, because pieces of an interrupted write may take up the space for this text.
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
    getItem: (key) => alone(() => read(key)),
    setItem: (key, text) =>
      alone(async () => {
        try {
          await write(key, text);
        } finally {
          await tidyLater(key);
        }
      }),
    removeItem: (key) =>
      alone(async () => {
        await storage.removeItem(key);
        await tidyLater(key);
      }),
    getAllKeys: () =>
      alone(async () => (await storage.getAllKeys()).filter((name) => !PIECE_KEY.test(name))),
    clear: () => alone(() => storage.clear()),
  };
};
