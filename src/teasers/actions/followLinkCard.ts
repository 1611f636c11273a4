import { voidPromise } from '@radio/toolkit';
import { type CDSDocument } from '@/api/model';
import { openUrl } from '@/components/links/openUrl';
import { selectInAppLinkingConfiguration } from '@/config/selectors';
import { links } from '@/platform/links';
import { openLink } from '@/push/links';
import { LINK_PREFIX } from '@/push/pageAddresses';
import { store } from '@/store/store';
import { getLinkCardTarget, getWebTarget, type LinkCardTarget } from './linkCardTarget';
import { openMessengerForm } from './openMessengerForm';

/** Opens a target in the app or outside; false if the app has no such page. */
export const followTarget = (target: LinkCardTarget | undefined): boolean => {
  switch (target?.kind) {
    case 'form':
      voidPromise(openMessengerForm(target.id));
      return true;
    case 'page':
      return openLink(`${LINK_PREFIX}${target.path}`);
    case 'web':
      voidPromise(openUrl(target.url));
      return true;
    case 'phone':
      voidPromise(links.open(target.url), { topic: 'followLinkCard:phone' });
      return true;
    default:
      return true;
  }
};

/** Opens the target of a link card; if the app lacks the page, its web page. */
export const followLinkCard = (item: CDSDocument): void => {
  const appLinks = selectInAppLinkingConfiguration(store.getState());
  if (!followTarget(getLinkCardTarget(item, appLinks))) followTarget(getWebTarget(item));
};
