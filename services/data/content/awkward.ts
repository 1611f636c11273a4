/*
 * Derives awkward demo documents from ordinary audios: an archive with expired entries, and finds
 * that lack data or carry odd texts. Both builders first copy an audio under a new id and then
 * change the copy, so the audios passed in stay as they are.
 */
import type { CDSDocument } from '../../../src/api/model';
import { pictureUrl } from '../../pictures/url';
import { idOf } from '../ids';
import { FIVE_DAYS, DAY, type Setting } from './setting';
import { curiosities } from './extras';

/**
 * Sets the expiry on the media entry stored under the document's own uuid. Without a uuid or such
 * an entry, the document comes back unchanged.
 */
const withValidity = (document: CDSDocument, validTo: number): CDSDocument => {
  const media = document.uuid ? document.containsMedia?.[document.uuid] : undefined;
  return document.uuid && media
    ? {
        ...document,
        containsMedia: { ...document.containsMedia, [document.uuid]: { ...media, validTo } },
      }
    : document;
};

/**
 * The document's own media entry moves to the new uuid, where withValidity looks for it; other
 * media are left out. The name goes into the id, so that the archive and the finds can copy the
 * same audio.
 */
const copyOf = (document: CDSDocument, name: string): CDSDocument => {
  const uuid = idOf(document.uuid ?? '', name);
  const own = document.uuid ? document.containsMedia?.[document.uuid] : undefined;
  return { ...document, uuid, containsMedia: own ? { [uuid]: own } : {} };
};

/** Seven older audios, of which the first two have expired. */
export const buildArchive = ({ now }: Setting, audios: readonly CDSDocument[]): CDSDocument[] =>
  audios
    .slice(0, 7)
    .map((audio, position) =>
      withValidity(
        copyOf(audio, 'archive'),
        position < 2 ? now - DAY : now + (position + 20) * DAY,
      ),
    );

/** Audios with missing data, or with texts that look like markup or templates. */
export const buildFinds = (
  { now, station, baseUrl }: Setting,
  audios: readonly CDSDocument[],
  withoutAddress: string,
): CDSDocument[] => {
  const texts = curiosities.map(([title, text], position): CDSDocument => {
    const audio = copyOf(audios[position] ?? {}, 'curiosity');
    return { ...audio, title, audioTitle: title, teaserText: [text] };
  });
  // Continues after the audios used for the texts: with three texts, it takes positions 3 to 7. If
  // fewer are left, the missing ones are undefined, which the spreads and fallbacks below accept.
  const [lastChance, noPicture, noAddress, noProgramme, noLink] = audios
    .slice(texts.length, texts.length + 5)
    .map((audio) => copyOf(audio, 'find'));
  // Replaces the copied media entry under the same key, so that only the given address remains.
  const silent: CDSDocument = {
    ...noAddress,
    teaserImage: { url: pictureUrl(baseUrl, 'missing-picture') },
    containsMedia: {
      [noAddress?.uuid ?? station]: {
        mediaType: 'audio',
        url: withoutAddress,
        mediaDuration: '00:04:00',
      },
    },
  };
  return [
    withValidity(lastChance ?? {}, now + FIVE_DAYS),
    ...texts,
    { ...noPicture, teaserImage: undefined },
    silent,
    {
      ...noProgramme,
      programme: undefined,
      programmeName: undefined,
      labeledFilterUuid: undefined,
      labeledFilterTitle: undefined,
      labeledFilterDocumentsUuid: undefined,
      sophoraSendereiheUuid: undefined,
      isSubscribable: false,
    },
    { ...noLink, shareLink: undefined },
  ];
};
