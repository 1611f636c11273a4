import { openUrl } from '@/components/links/openUrl';
import { selectInAppLinkingConfiguration } from '@/config/selectors';
import { openLink } from '@/push/links';
import { LINK_PREFIX } from '@/push/pageAddresses';
import { store } from '@/store/store';

/** Opens what a setting's text links to: a page of the app by its configured name, or a web page. */
export const handleLinkPress = async (target: string): Promise<void> => {
  if (!target.startsWith(LINK_PREFIX)) return openUrl(target);
  const paths = selectInAppLinkingConfiguration(store.getState());
  const key = target.slice(LINK_PREFIX.length);
  const path = Object.hasOwn(paths, key) ? paths[key] : undefined;
  if (path) openLink(`${LINK_PREFIX}${path}`);
};
