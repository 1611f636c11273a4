/** The text without its markup; a tag that doesn't end takes the rest along. */
export const stripTags = (text: string): string => text.replace(/<[^>]*(>|$)/g, '');
