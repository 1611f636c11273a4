import { type PlaylistTrack, type TextOrTexts } from '@/player/types';

/** The label of a track that is about to play. */
export const AHEAD = 'Gleich';

/** Joins a list of texts; returns a single text unchanged. */
export const soats = (value: TextOrTexts = '', separator = ''): string =>
  typeof value === 'string' ? value : value.join(separator);

/** The fields of a classical work, in the order in which they are shown. */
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

/** The known fields of a work. `interpret` is left out if it only repeats the other performers. */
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
