/** One picture of a film, given as file or address. Rejects when there is none to be had. */
export type MakeThumbnail = (source: string) => Promise<string>;
