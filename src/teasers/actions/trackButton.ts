import { type CDSDocument } from '@/api/model';
import { trackTeaserClick } from '@/tracking/events';
import { TEASERCLICKACTION_TYPE } from '@/tracking/tables';

/** Counts a press on one of a card's own buttons. */
export const trackButton = (
  { uuid, title = '' }: CDSDocument,
  action: keyof typeof TEASERCLICKACTION_TYPE,
): void =>
  trackTeaserClick({
    trackingId: uuid,
    trackingTitle: title,
    clickAction: TEASERCLICKACTION_TYPE[action],
  });
