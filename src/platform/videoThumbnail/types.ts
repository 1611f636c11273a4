/** Creates a picture from a video, given as file or address. Rejects if that isn't possible. */
export type MakeThumbnail = (source: string) => Promise<string>;
