/*
 * Finds a medium of one kind in a document; getMediaOwner first picks the record that holds the
 * media, and findMedia searches it.
 */
import {
  type CDSContainsMediaTypeEnum,
  type CDSDocument,
  CDSMediaTypeEnum,
  type ContainedMedia,
} from './model';

type MediaOwner = Pick<CDSDocument, 'containsMedia'> | null | undefined;

/** An article keeps its media in its teaser. */
export const getMediaOwner = (document?: CDSDocument | null): MediaOwner =>
  document?.mediaType === CDSMediaTypeEnum.Beitrag ? document.teaser : document;

/**
 * The first match wins; without an owner or media the result is undefined.
 */
export const findMedia = (
  owner: MediaOwner,
  kind: CDSContainsMediaTypeEnum,
): ContainedMedia | undefined =>
  Object.values(owner?.containsMedia ?? {}).find(({ mediaType }) => mediaType === kind);
