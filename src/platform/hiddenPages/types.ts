/** Keeps a page that another one covers as it is: its lists, their places, its pictures. */
export type KeepHiddenPages = () => void;
