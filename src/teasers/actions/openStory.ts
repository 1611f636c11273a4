import { type CDSDocument } from '@/api/model';
import { createStoriesNavigationParams } from '@/api/storySlides';
import { navigate } from '@/signals/navigation';

/** Shows a story. Some lists hold only its headline: the viewer fetches the rest then. */
export const openStory = (item: CDSDocument): void =>
  navigate('Stories', {
    stories: item.galleryBody && createStoriesNavigationParams(item),
    itemUUID: item.uuid,
  });
