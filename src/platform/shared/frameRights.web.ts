/**
 * What a page from elsewhere may do in a frame. Sites that it opens in a new tab have all rights
 * again, because many of them fail without their storage.
 */
export const FRAME_RIGHTS = 'allow-scripts allow-forms allow-popups allow-popups-to-escape-sandbox';
