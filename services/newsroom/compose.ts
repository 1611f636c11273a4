import { sumOf } from '../data/sumOf';
import { wordingOf } from '../data/wording';
import { aboutFiles, aboutForm, aboutProgramme, topics } from './wording';

export interface Message {
  /** Includes the footer that the app adds. */
  text: string;
  kind?: keyof typeof aboutFiles;
}

const entities: Readonly<Record<string, string>> = { '&lt;': '<', '&gt;': '>', '&amp;': '&' };

const readField = (text: string, name: string): string =>
  (new RegExp(`<${name}>([^<]*)</${name}>`).exec(text)?.[1] ?? '').replace(
    /&(lt|gt|amp);/g,
    (entity) => entities[entity] ?? entity,
  );

/** "Musikwunsch -  1 von 3": a form with unanswered questions. */
const isAmidForm = (title: string): boolean => {
  const [, step, steps] = /(\d+) von (\d+)$/.exec(title) ?? [];
  return step !== undefined && Number(step) < Number(steps) - 1;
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
  if (isAmidForm(title)) return null;
  const answers = chooseAnswers(message, title);
  const answer = answers[(sumOf(message.text) + count) % answers.length] ?? '';
  const name = readField(message.text, 'quassl-user-name');
  return wordingOf(station)(answer)
    .replace('{name}', () => (name ? ` ${name}` : ''))
    .replace('{title}', () => title.replace(/^\w+: /, ''));
};
