import { handleError, voidPromise } from '@radio/toolkit';
import { deviceFacts } from '@/platform/deviceFacts';
import { dialogs } from '@/platform/dialogs';
import { type DialogButton } from '@/platform/dialogs/types';
import { links } from '@/platform/links';
import { asyncStorage } from '@/platform/storage';
import { getEbboConfig } from './getters';
import { placeholderTranslator } from './placeholders';
import { readDateText } from './stationTime';

const LAST_CHECK_KEY = 'lastAppUpdateCheck';

type Versions = Readonly<Partial<Record<string, readonly string[]>>>;

export const checkIfUpdateIsRequired = (
  versions: Versions | null | undefined,
  appVersion: string,
  buildNumber: string,
): boolean => {
  const builds = versions?.[appVersion] ?? [];
  return builds.includes(buildNumber) || builds.includes('*');
};

/** Prevents a second dialog while the first one is still open. */
let isDialogOpen = false;

/** On Android another alert or the end of the app's window closes the dialog without an answer. */
const closing = {
  onDismiss: (): void => {
    isDialogOpen = false;
  },
};

const wasPostponedToday = async (): Promise<boolean> => {
  const stamp = await asyncStorage.getItem(LAST_CHECK_KEY);
  return stamp !== null && new Date(stamp).toDateString() === new Date().toDateString();
};

const openStorePage = async (url: string): Promise<void> => {
  try {
    if (await links.canOpen(url)) await links.open(url);
  } catch (error) {
    handleError(error, { topic: 'configHelper:appUpdate' });
  }
};

const postpone = (): Promise<void> =>
  asyncStorage.setItem(LAST_CHECK_KEY, new Date().toISOString());

/** Marks the dialog as closed before it handles the answer. */
const button = (text: string, answer: () => Promise<void>, style?: 'cancel'): DialogButton => ({
  text,
  style,
  onPress: () => {
    isDialogOpen = false;
    voidPromise(answer(), { topic: 'configHelper:appUpdate' });
  },
});

/** Offers or requires an app update, if the station's configuration lists this version. */
export const checkAppUpdate = async (isOptionalShown: boolean): Promise<void> => {
  if (await wasPostponedToday()) return;

  const { platformConfiguration } = getEbboConfig();
  const platform = deviceFacts.os === 'ios' ? 'ios' : 'android';
  const { versions, metaInfo, updateUntilDate } = platformConfiguration[platform].forceClientUpdate;
  const { url, buttonText, buttonTextLater } = metaInfo;
  if (!checkIfUpdateIsRequired(versions, deviceFacts.appVersion, deviceFacts.buildNumber)) return;

  // A time without a zone is the phone's own.
  const isOptional = Date.parse(`${readDateText(updateUntilDate)}T00:00`) > Date.now();
  if (isDialogOpen || (isOptional && !isOptionalShown)) return;

  isDialogOpen = true;
  const updateButton = button(buttonText, () => openStorePage(url), 'cancel');
  if (isOptional) {
    const message = placeholderTranslator(metaInfo.messageUpdateUntil, { date: updateUntilDate });
    const laterButton = button(buttonTextLater, postpone);
    dialogs.alert(metaInfo.updateAppUntilTitle, message, [updateButton, laterButton], closing);
  } else {
    dialogs.alert(metaInfo.updateAppTitle, metaInfo.message, [updateButton], closing);
  }
};
