import { findChild, findChildren, readXml, type XmlElement } from '@radio/toolkit/xml';
import {
  type ChatMessage,
  type ChatUser,
  type MessengerProfile,
  type QuasslTagData,
} from './types';
import { writeElement } from './xml';

/** The part below a message's text that tells the editors who sent it, and from where. */
export const getQuasslTagFooter = (
  { nickname, place, phone }: MessengerProfile,
  tagData: QuasslTagData = {},
): string =>
  writeElement('quassl', {
    ...tagData,
    'quassl-user-name': nickname,
    'quassl-user-location': place,
    'quassl-user-telephone': phone ? `Tel: ${phone}` : undefined,
  });

export const withFooter = (text: string, footer: string): string => `${text}\n\n${footer}`;

const START = '<quassl>';
const FOOTER = /<quassl>[^]*<\/quassl\s*>?/i;

const readUser = (item: XmlElement): ChatUser => ({
  _id: 'fake-message-bot',
  ...Object.fromEntries(
    (findChild(item, 'user')?.children ?? []).map(({ name, text }) => [name, text]),
  ),
});

/** Newest first, as the footer lists them. */
const readParents = (text: string): XmlElement[] => {
  const footer = text.split(START)[1];
  if (footer === undefined) return [];
  const quassl = findChild(readXml(`${START}${footer.replace(/\n+/g, ' ')}`), 'quassl');
  return quassl ? findChildren(quassl, 'fake-parent-messages') : [];
};

/**
 * Separates a message from its footer. The footer also contains the questions that the message
 * answers. They become messages again, each one second older than the next.
 */
export const extractFakeParentMessages = (
  message: ChatMessage & { createdAt: number },
): { message: ChatMessage; fakeMessages?: ChatMessage[] } => {
  const { text, _id, createdAt } = message;
  if (!text) return { message };
  const parents = readParents(text).reverse();
  const fakeMessages = parents.map((item, index) => ({
    _id: `fake-parent-${_id}-${index}`,
    createdAt: createdAt - (1 + parents.length - index) * 1000,
    user: readUser(item),
    text: findChild(item, 'text')?.text ?? '',
    system: findChild(item, 'system')?.text === 'true',
    sent: false,
  }));
  return {
    message: { ...message, text: text.replace(FOOTER, '').trim() },
    ...(fakeMessages.length > 0 ? { fakeMessages } : {}),
  };
};
