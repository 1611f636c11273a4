import { voidPromise } from '@radio/toolkit';
import { type CDSDocument } from '@/api/model';
import { openUrl } from '@/components/links/openUrl';
import { getWebTarget } from './linkCardTarget';

/** Shows a story: on its web page, as long as the app has no viewer of its own. */
export const openStory = (item: CDSDocument): void => {
  const target = getWebTarget(item);
  if (target?.kind === 'web') voidPromise(openUrl(target.url));
};
