import { store, updatePeningMiniProfileChange } from './store';
import { type ClientStorageEntry, type MessengerInitParams } from './types';

type Texts = Readonly<Record<string, string>>;

const isSame = (a: Texts, b: Texts): boolean =>
  Object.keys({ ...a, ...b }).every((name) => a[name] === b[name]);

/** Whether the listener's profile differs from the one that the service has. */
export const isMiniProfileChanged = (
  params: MessengerInitParams,
  { nickname, formParams, formTags }: Partial<ClientStorageEntry> = {},
): boolean => {
  if (nickname === undefined || !formParams || formTags === undefined) return false;
  const isChanged =
    params.nickname !== nickname ||
    params.formTags !== formTags ||
    !isSame(params.formParams, formParams);
  store.dispatch(updatePeningMiniProfileChange(isChanged));
  return isChanged;
};
