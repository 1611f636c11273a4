import { type CDSDocument } from '@/api/model';
import { createStoriesNavigationParams } from '@/api/storySlides';
import { forgetWindows } from '@/platform/shared/systemWindows';
import { navigate } from '@/signals/navigation';

/** Opens a story. Some lists hold only its headline, so the viewer loads the rest. */
export const openStory = (item: CDSDocument): void => {
  forgetWindows();
  navigate('Stories', {
    stories: item.galleryBody && createStoriesNavigationParams(item),
    itemUUID: item.uuid,
  });
};
