import { decodeCharacters } from '@radio/toolkit';
import { countQuestions } from '../data/content/forms';
import { sumOf } from '../data/sumOf';
import { wordingOf } from '../data/wording';
import { aboutFiles, aboutForm, aboutProgramme, topics } from './wording';

export interface Message {
  /** Includes the footer that the app adds. */
  text: string;
  kind?: keyof typeof aboutFiles;
}

const readField = (text: string, name: string): string =>
  decodeCharacters(new RegExp(`<${name}>([^<]*)</${name}>`).exec(text)?.[1] ?? '');

/** "Musikwunsch -  1 von 4": a form with unanswered questions. */
const isAmidForm = (title: string, station: string): boolean => {
  const [, topic = '', question, steps] = /^(.*) - {2}(\d+) von (\d+)$/.exec(title) ?? [];
  // Most forms end with a text, which is a step of its own.
  return Number(question) < (countQuestions(station, topic) ?? Number(steps) - 1);
};

const chooseAnswers = ({ kind, text }: Message, title: string): readonly string[] => {
  if (kind) return aboutFiles[kind];
  if (/\d+ von \d+$/.test(title)) return aboutForm;
  if (title) return aboutProgramme;
  const [words = ''] = text.split('<quassl>');
  return topics.find(({ pattern }) => pattern.test(words.trim()))?.answers ?? [];
};

/** The studio's answer, or null while the app still asks the questions of a form. */
export const compose = (message: Message, station: string, count: number): string | null => {
  const title = readField(message.text, 'quassl-fake-parent-title');
  if (isAmidForm(title, station)) return null;
  const answers = chooseAnswers(message, title);
  const answer = answers[(sumOf(message.text) + count) % answers.length] ?? '';
  const name = readField(message.text, 'quassl-user-name');
  return wordingOf(station)(answer)
    .replace('{name}', () => (name ? ` ${name}` : ''))
    .replace('{title}', () => title.replace(/^\w+: /, ''));
};
