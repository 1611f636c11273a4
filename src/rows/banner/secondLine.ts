import { type CDSDocument, CDSStreamTypeEnum } from '@/api/model';
import { joinTrackParts } from '@/components/player/metaLines';
import { toPlainLine } from '@/components/richText/writtenMarkup';
import { type PlaylistTrack } from '@/player/types';

type SecondLineSources = {
  teaser: CDSDocument;
  /** The stream tells what it plays. */
  hasRadioText: boolean;
  track?: PlaylistTrack | null;
  /** Fields of a track that make its title, in their order. */
  trackParts: readonly string[];
  /** Only set if the station shows it instead of the song. */
  radioText?: string;
};

export const getSecondLine = (sources: SecondLineSources): string => {
  const { teaser, hasRadioText, track, trackParts, radioText } = sources;
  const teaserText = (teaser.teaserText ?? []).map(toPlainLine).join(',');
  if (teaser.streamType === CDSStreamTypeEnum.Loop) return teaserText;
  if (teaser.streamType !== CDSStreamTypeEnum.Live) return '';
  if (!hasRadioText) return teaserText;
  if (track) return joinTrackParts(track, trackParts);
  return radioText || teaserText;
};
