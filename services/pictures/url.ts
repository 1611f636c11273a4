/** The address of a drawn picture, with the place for the variant's name. */
export const pictureUrl = (baseUrl: string, key: string): string =>
  `${baseUrl}/pictures/${encodeURIComponent(key)}/%%FORMAT%%`;
