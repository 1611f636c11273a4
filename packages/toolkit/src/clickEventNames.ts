/**
 * Holds the frozen names for clicks on internal and external links.
 */
export const CLICK_EVENT_NAME = Object.freeze({
  LINK_INTERN: 'Link - intern',
  LINK_EXTERN: 'Link - extern',
});
