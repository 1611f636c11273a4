/*
 * Finds out where a slide's link leads and returns a function that goes there. The slide names a
 * document by its id, which is loaded first; its type and the slide's app address then decide
 * between a target in the app, a web address and the document's own page.
 */
import { useDocumentsByUUIDsQuery } from '@/api/documents';
import { type CDSDocument, CDSMediaTypeEnum, type CDSParagraph } from '@/api/model';
import { handlePressLink } from '@/components/links/links';
import { useOpenDocument } from '@/components/richText/openLinks';
import { selectInAppLinkingConfiguration } from '@/config/selectors';
import { LINK_PREFIX } from '@/push/pageAddresses';
import { useAppSelector } from '@/store/hooks';
import { followTarget } from '@/teasers/actions/followLinkCard';
import { getLinkCardTarget } from '@/teasers/actions/linkCardTarget';

type CDSLink = {
  handleClick: () => Promise<void>;
  /** Undefined until it has loaded. */
  teaser?: CDSDocument;
};

/** The target of a slide's link: a page of the app, a form of the messenger, or a web page. */
export const useCDSLink = (cta?: CDSParagraph): CDSLink | undefined => {
  // A missing value becomes an empty string, which keeps the query switched off.
  const uuid = String(cta?.paragraphValue ?? '');
  const { data } = useDocumentsByUUIDsQuery([uuid], { enabled: uuid !== '' });
  const teaser = data?.pages[0]?.data?.[0];
  const appLinks = useAppSelector(selectInAppLinkingConfiguration);
  const openDocument = useOpenDocument();
  // Must stay below the hooks, which have to run on each render, with or without a link.
  if (!cta) return undefined;

  const handleClick = async (): Promise<void> => {
    // A press before the document has arrived does nothing.
    if (!teaser) return;
    const { appLinkUrl = '' } = cta.paragraphAttributes ?? {};
    const isLink = teaser.mediaType === CDSMediaTypeEnum.Link;
    if (isLink && appLinkUrl.startsWith(LINK_PREFIX)) {
      followTarget(getLinkCardTarget({ appLinkUrl }, appLinks));
    } else if (isLink || teaser.mediaType === CDSMediaTypeEnum.Beitrag) {
      // An article brings its address in the teaser nested inside it, a link in itself. Without an
      // address nothing opens.
      const address = isLink ? teaser.shareLink : teaser.teaser?.shareLink;
      if (address) await handlePressLink(address);
    } else {
      openDocument(teaser);
    }
  };
  return { handleClick, teaser };
};
