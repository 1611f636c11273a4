import { useMemo } from 'react';
import { RichText, type TextLook } from './RichText';
import { getTextRuns } from './runs';

/** A plain text whose web addresses, e-mail addresses and phone numbers can be pressed. */
export const LinkedText = ({ children = '', ...look }: TextLook & { children?: string }) => (
  <RichText {...look} runs={useMemo(() => getTextRuns(children), [children])} />
);
