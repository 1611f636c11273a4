import { mkdirSync, rmSync, statSync, writeFileSync } from 'node:fs';
import { setTimeout as wait } from 'node:timers/promises';

const folder = '.cache';
const file = `${folder}/installing`;

/** The file of a start that was killed remains, but is no longer renewed. */
const RENEWAL_MS = 1_000;
const LONGEST_AGE_MS = 10_000;

const createFile = () => {
  mkdirSync(folder, { recursive: true });
  try {
    writeFileSync(file, '', { flag: 'wx' });
    return true;
  } catch (error) {
    if (error.code === 'EEXIST') return false;
    throw error;
  }
};

/**
 * Waits until no other start installs packages in this folder, because two at once would delete
 * each other's files. The turn ends with this program.
 */
export const takeTurn = async () => {
  for (let isFirst = true; !createFile(); isFirst = false) {
    if (isFirst) console.log('Waiting for another start that installs the packages …');
    await wait(300);
    const renewed = statSync(file, { throwIfNoEntry: false })?.mtimeMs;
    if (renewed < Date.now() - LONGEST_AGE_MS) rmSync(file, { force: true });
  }
  setInterval(() => writeFileSync(file, ''), RENEWAL_MS).unref();
  process.on('exit', () => rmSync(file, { force: true }));
};
