import { type CDSDocument } from '@/api/model';
import { trackTeaserClick } from '@/tracking/events';
import { TEASERCLICKACTION_TYPE } from '@/tracking/tables';

/** Counts a press on a card or one of its buttons. */
export const trackButton = (
  { uuid, title = '' }: CDSDocument,
  action: keyof typeof TEASERCLICKACTION_TYPE,
): void =>
  trackTeaserClick({
    trackingId: uuid,
    trackingTitle: title,
    clickAction: TEASERCLICKACTION_TYPE[action],
  });
