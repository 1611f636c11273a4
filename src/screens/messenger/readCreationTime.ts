import { type ChatMessage } from '@radio/messenger';

/** Milliseconds since the epoch; undefined without a message or a valid time. */
export const readCreationTime = (message?: ChatMessage): number | undefined => {
  const moment = message?.createdAt ?? Number.NaN;
  const isCount = typeof moment === 'string' && /^-?\d+$/.test(moment);
  const time = new Date(isCount ? Number(moment) : moment).getTime();
  return Number.isNaN(time) ? undefined : time;
};
