import { SERVICES_URL } from '../../src/config/buildSettings';
import { findProfile } from '../configuration';
import { sendTo } from '../push/lines';
import { onReset } from '../state';
import { compose, type Message } from './compose';
import { answer, type Listener } from './listeners';

/** Simulates the time that an editor needs to read and answer. */
const ANSWER_AFTER_MS = 3500;
/** The app must receive the response to its request before the PIN arrives. */
const PIN_AFTER_MS = 400;
const TRIES = 20;

interface Mail {
  to: string;
  code: string;
  at: string;
}

let isAutomatic = true;
let mails: Mail[] = [];
const waiting = new Map<string, NodeJS.Timeout>();

onReset(() => {
  isAutomatic = true;
  mails = [];
  waiting.forEach(clearTimeout);
  waiting.clear();
});

export const setAutomatic = (isOn: boolean): void => {
  isAutomatic = isOn;
};

export const listMails = (): Mail[] => mails;

export const sendMail = (to: string, code: string): void => {
  mails = [...mails, { to, code, at: new Date().toISOString() }];
};

/** Runs an action after a delay; a new action replaces a waiting one with the same key. */
const later = (key: string, act: () => void, delay: number): void => {
  clearTimeout(waiting.get(key));
  const run = (): void => {
    waiting.delete(key);
    act();
  };
  waiting.set(key, setTimeout(run, delay).unref());
};

/** Retries, because a page with a new token may not have opened its connection yet. */
export const sendPin = (token: string, pin: string, tries = TRIES): void =>
  later(
    `pin ${token}`,
    () => {
      const message = 'Hier tippen, um die Anmeldung im Messenger abzuschließen.';
      const isThere = sendTo(token, {
        notification: { message, data: { kategorie: 'quassl', pin } },
      });
      if (!isThere && tries > 1) sendPin(token, pin, tries - 1);
    },
    PIN_AFTER_MS,
  );

/** Sends an editor's message; without a name the sender is the studio. */
export const write = (listener: Listener, text: string, baseUrl: string, name?: string): void => {
  const studio = findProfile(listener.station)?.endpointConfiguration.vlkMessengerService.emptyRoom;
  answer(listener, {
    text,
    avatar: studio?.avatarUrl.replace(SERVICES_URL, baseUrl) ?? '',
    avatarName: name || studio?.nickname || 'Studio',
  });
  const data = { kategorie: 'quassl' };
  if (listener.deviceId) sendTo(listener.deviceId, { notification: { message: text, data } });
};

/** Several messages in a row get one answer. */
export const answerSoon = (listener: Listener, message: Message, baseUrl: string): void => {
  const text = isAutomatic ? compose(message, listener.station, listener.answers.length) : null;
  if (!text) return;
  later(`answer ${listener.id}`, () => write(listener, text, baseUrl), ANSWER_AFTER_MS);
};
