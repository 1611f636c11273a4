import { isRecord } from '@radio/toolkit';
import { fail } from './fail';
import { getStore } from './held';
import { creatMessageFromQuasslMessage } from './messageList';
import { sliceQuasslUserId } from './quasslSlice';
import { getWithQuery, headerConfigMessages, parseBody } from './request';
import { type ChatMessage, type QuasslHistoryItem } from './types';

const isItem = (item: unknown): item is QuasslHistoryItem =>
  isRecord(item) &&
  ['number', 'string'].includes(typeof item.id) &&
  Number(item.posted) > 0 &&
  typeof item.text === 'string' &&
  // Without a text there would be an empty bubble.
  item.text.trim() !== '';

const toText = (value: unknown): string => (typeof value === 'string' ? value : '');

/** Messages are stored for weeks, so an invalid field would break the page again and again. */
const withProperFields = (item: QuasslHistoryItem): QuasslHistoryItem => ({
  ...item,
  // The service writes some of its times as texts.
  posted: Number(item.posted),
  avatar: toText(item.avatar),
  avatarName: toText(item.avatarName),
});

const readItems = (body: unknown): QuasslHistoryItem[] => {
  const history = isRecord(body) ? body.history : undefined;
  const data = isRecord(history) ? history.data : undefined;
  if (!Array.isArray(data)) throw new Error('The messenger answered without a history');
  return data.filter(isItem).map(withProperFields);
};

/** The editors' messages to the listener. */
export const getMessages = async (address = ''): Promise<ChatMessage[]> => {
  const userIdString = sliceQuasslUserId(getStore().getState());
  if (!userIdString || !address) return [];
  try {
    const { status, text } = await getWithQuery(address, { userIdString }, headerConfigMessages);
    if (status !== 200) return [];
    const items = readItems(parseBody(text));
    // If the profile was deleted during the request, its messages must not come back.
    const isStill = sliceQuasslUserId(getStore().getState()) === userIdString;
    return isStill ? items.map(creatMessageFromQuasslMessage) : [];
  } catch (error) {
    return fail(error, 'getMessagesHelper', 'getMessages');
  }
};
