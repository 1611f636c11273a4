/** Every live playlist lists some past segments. Only a longer window counts as time shift. */
export const LEAST_WINDOW = 60;

export const isHls = (url: string, type?: string): boolean =>
  type?.toLowerCase() === 'hls' || /\.m3u8$/i.test(url.split(/[?#]/)[0] ?? '');
