/** The address of a generated picture, with a placeholder for the image variant. */
export const pictureUrl = (baseUrl: string, key: string): string =>
  `${baseUrl}/pictures/${encodeURIComponent(key)}/%%FORMAT%%`;
