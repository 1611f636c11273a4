import { type CDSDocument } from '@/api/model';
import { makeActionSet, type OpenRecord } from '@/components/a11y/actionSet';
import { type A11yActionSet } from '@/components/a11y/utils';
import { useDocumentActions } from './useDocumentActions';

const OPEN_TEASER: OpenRecord = { label: 'Beitrag öffnen' };

/**
 * Screen-reader actions of audio teasers; `hasProgrammeLink` offers the programme on every route.
 */
export const useA11yAudioTeaserActions = (
  item: CDSDocument,
  hasProgrammeLink: boolean,
  open: OpenRecord = OPEN_TEASER,
): A11yActionSet => {
  const actions = useDocumentActions('screenReader', item, { hasProgrammeLink });
  return makeActionSet(
    [...actions, { id: 'active', label: open.label, handle: open.action }],
    open.action,
  );
};

/** Screen-reader actions of teasers for temporary streams. */
export const useA11yTemporaryStreamTeaserActions = (
  item: CDSDocument,
  open: Pick<OpenRecord, 'action'>,
): A11yActionSet => makeActionSet(useDocumentActions('streamScreenReader', item), open.action);
