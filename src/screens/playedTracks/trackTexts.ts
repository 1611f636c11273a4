import { type PlaylistTrack, type TextOrTexts } from '@/player/types';

/** Said of a title that comes next. */
export const AHEAD = 'Gleich';

/** Joins a list of texts; a single one comes back as it is. */
export const soats = (value: TextOrTexts = '', separator = ''): string =>
  typeof value === 'string' ? value : value.join(separator);

/** Of a work of classical music, in the order in which it is told. */
const works = ['composer', 'title', 'solist', 'ensemble', 'dirigent', 'interpret'] as const;

type WorkField = (typeof works)[number];
type WorkTexts = Partial<Pick<PlaylistTrack, WorkField>>;

const copyLabels: Readonly<Record<WorkField, string>> = {
  composer: 'Komponist:in',
  title: 'Titel',
  solist: 'Solist:in',
  ensemble: 'Orchester',
  dirigent: 'Dirigent:in',
  interpret: 'Interpret:in',
};

/** What is known of a work. Its interpret only repeats who has been named already. */
export const getWorkFields = (work: WorkTexts): { name: WorkField; value: TextOrTexts }[] => {
  const hasPlayers = [work.solist, work.ensemble, work.dirigent].some((value) => value?.length);
  return works.flatMap((name) => {
    const value = work[name];
    return value?.length && !(name === 'interpret' && hasPlayers) ? [{ name, value }] : [];
  });
};

export const getWorkToCopy = (work: WorkTexts): string =>
  getWorkFields(work)
    .map(({ name, value }) => `${copyLabels[name]}: ${soats(value, ' / ')}`)
    .join(' - ');
