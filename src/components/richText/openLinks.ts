/*
 * Opens what the links of a text point to: phone numbers, web addresses, and documents with a page
 * in the app or on the web. Drawn links can use openAddress and useOpenDocument directly, while
 * useOpenRun serves screen reader actions, which know only the run and have to load its document
 * first.
 */
import { handleError, voidPromise } from '@radio/toolkit';
import { NavigationContext, StackActions } from '@react-navigation/native';
import { use } from 'react';
import { fetchDocumentByUUIDQuery } from '@/api/documents';
import { type CDSDocument, CDSMediaTypeEnum } from '@/api/model';
import { aTagLinkClicked, handlePressLink, openTelLink } from '@/components/links/links';
import { watchPage } from '@/signals/navigation';
import { type DetailParams } from '@/signals/routes';
import { type Run } from './runs';
import { type PressTimeLink } from './TimeLink';

const TEL = 'tel:';

/**
 * The scheme is matched in any case and cut off by its length, so "TEL:0221" dials "0221".
 */
export const openAddress = (address: string): void =>
  voidPromise(
    address.toLowerCase().startsWith(TEL)
      ? openTelLink(address.slice(TEL.length))
      : handlePressLink(address),
  );

const pages: Partial<Record<string, keyof DetailParams>> = {
  [CDSMediaTypeEnum.LabeledFilter]: 'SendungDetail',
  [CDSMediaTypeEnum.SendereihenDoc]: 'SendungDetail',
  [CDSMediaTypeEnum.Audio]: 'AudioDetail',
  [CDSMediaTypeEnum.Video]: 'VideoDetail',
};

/**
 * The type admits undefined so that includes accepts a document without a media type.
 */
const webTypes: (string | undefined)[] = [CDSMediaTypeEnum.Link, CDSMediaTypeEnum.Beitrag];

/** True if a document has a page in the app or a web address. */
export const leadsSomewhere = ({ mediaType, shareLink, teaser }: CDSDocument): boolean => {
  // A Beitrag is judged by its teaser's address; its own shareLink is ignored here.
  const address = mediaType === CDSMediaTypeEnum.Beitrag ? teaser?.shareLink : shareLink;
  return pages[mediaType ?? ''] !== undefined || (webTypes.includes(mediaType) && !!address);
};

/** Opens a document's page on top of the current one. */
export const useOpenDocument = (): ((document: CDSDocument) => void) => {
  // Reading the context directly yields undefined outside a navigator, where useNavigation would
  // throw. Pushing a page then does nothing.
  const navigation = use(NavigationContext);
  return (document) => {
    const page = pages[document.mediaType ?? ''];
    const open = (): void => {
      if (page) navigation?.dispatch(StackActions.push(page, { itemUUID: document.uuid }));
    };
    if (leadsSomewhere(document)) voidPromise(aTagLinkClicked(document, open));
  };
};

/** Opens a link by a screen reader's action; its document is loaded only then. */
export const useOpenRun = (onPressTimeLink?: PressTimeLink): ((run: Run) => Promise<void>) => {
  const openDocument = useOpenDocument();
  return async ({ text, link }) => {
    if (link?.kind === 'time') onPressTimeLink?.(link.seconds, text);
    if (link?.kind === 'address') openAddress(link.address);
    if (link?.kind !== 'document') return;
    // Has to be taken before the request starts, so that it remembers the page on which the link
    // was pressed.
    const isSamePage = watchPage();
    try {
      const document = await fetchDocumentByUUIDQuery(link.uuid);
      // A slow answer must not take a listener along who has gone on.
      if (isSamePage()) openDocument(document);
    } catch (error) {
      // A document that can't be loaded falls back to the link's own address, again only on the
      // same page. The error is handled only if there is no such address.
      if (!link.address) {
        handleError(error, { topic: 'richText:openDocument', skip: { capture: true } });
      } else if (isSamePage()) {
        openAddress(link.address);
      }
    }
  };
};
