import { CDSContainsMediaTypeEnum } from '@/api/model';
import { type StorySlide } from '@/api/storySlides';

export const PICTURE_MS = 15_000;

const SECOND = 1000;
const MINUTE = 60 * SECOND;
const HOUR = 60 * MINUTE;
const DAY = 24 * HOUR;

const units: Partial<Record<number, readonly number[]>> = {
  2: [MINUTE, SECOND],
  3: [HOUR, MINUTE, SECOND],
  4: [DAY, HOUR, MINUTE, SECOND],
};

/** "1:30" in milliseconds; for other formats, the duration of a picture. */
export const getMillisecondsDuration = (text = ''): number => {
  const parts = text.split(':').map(Number);
  const sizes = units[parts.length];
  return sizes
    ? parts.reduce((sum, part, index) => sum + part * (sizes[index] ?? 0), 0)
    : PICTURE_MS;
};

/** May be no valid number: then the slide takes as long as the one before it. */
export const getSlideDuration = ({ media }: StorySlide): number =>
  media.mediaType === CDSContainsMediaTypeEnum.Image
    ? PICTURE_MS
    : getMillisecondsDuration(media.mediaDuration);
