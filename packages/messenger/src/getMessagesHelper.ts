import { clean, isRecord, type Kind } from '@radio/toolkit';
import { fail } from './fail';
import { getStore } from './held';
import { creatMessageFromQuasslMessage } from './messageList';
import { sliceQuasslUserId } from './quasslSlice';
import { getWithQuery, headerConfigMessages, parseBody } from './request';
import { type ChatMessage, type QuasslHistoryItem } from './types';

/** Messages are stored for weeks, so an invalid field would break the page again and again. */
const itemFields: Kind = {
  id: 'text',
  posted: 'number',
  text: 'text',
  avatar: 'text',
  avatarName: 'text',
};

/** Without a text there would be an empty bubble. */
const isShown = ({ id, posted = 0, text = '' }: Partial<QuasslHistoryItem>): boolean =>
  id !== undefined && posted > 0 && text.trim() !== '';

const readItems = (body: unknown): QuasslHistoryItem[] => {
  const history = isRecord(body) ? body.history : undefined;
  const data = isRecord(history) ? history.data : undefined;
  if (!Array.isArray(data)) throw new Error('The messenger answered without a history');
  return (clean(data, [itemFields]) as QuasslHistoryItem[])
    .filter(isShown)
    .map((item) => ({ ...item, avatar: item.avatar ?? '', avatarName: item.avatarName ?? '' }));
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
