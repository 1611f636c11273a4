/** Preserves the lists, scroll positions and pictures of pages that are covered by another page. */
export type KeepHiddenPages = () => void;
