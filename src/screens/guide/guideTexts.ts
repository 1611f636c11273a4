import { parseRichText } from '@/components/richText/parse';
import { toPlainLine } from '@/components/richText/writtenMarkup';
import { readStationTime, toClock, toDateText } from '@/config/stationTime';
import { type EpgEntry } from '@/player/types';

export const getStartTime = ({ startTime }: EpgEntry): string =>
  toClock(readStationTime(startTime));

/** "05.02.2025 - 21:00" */
export const getRepeats = ({ wiederholungen = [] }: EpgEntry): string[] =>
  wiederholungen.flatMap(({ startTime }) => {
    const time = readStationTime(startTime);
    return Number.isNaN(time) ? [] : `${toDateText(time)} - ${toClock(time)}`;
  });

/** Without markup: they belong to a button, which can hold no links. */
export const getSubtitles = ({ untertitel = [] }: EpgEntry): string[] =>
  untertitel.map(toPlainLine);

/** The guide's text about a programme, with markup. */
export const getCopyTexts = ({ programmGuide }: EpgEntry): string[] =>
  programmGuide?.copytext?.flatMap(({ text }) => text || []) ?? [];

const toPlainText = (html = ''): string =>
  parseRichText(html)
    .map(({ text }) => text)
    .join('');

/** The full text of a row for screen readers, including its expandable part. */
export const getEntryLabel = (entry: EpgEntry, isOnAir: boolean): string =>
  [
    `${isOnAir ? 'Live' : ''} ${getStartTime(entry)} ${entry.sendetitel ?? ''}`,
    entry.moderatorenhinweis,
    getSubtitles(entry).join(' '),
    entry.autorenhinweis,
    getRepeats(entry).join(' '),
    toPlainText(entry.kurztext),
    getCopyTexts(entry).map(toPlainText).join(' '),
  ]
    .flatMap((line) => line?.trim() || [])
    .join('\n');
