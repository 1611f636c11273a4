import { bubbleError } from '@radio/toolkit';
import { findClientId, getClientId, inClientTurn } from './clientId';
import { defaultStorageId, migrateStore } from './migrateStore';
import { isMiniProfileChanged } from './profileChange';
import { getEntry, isProfileChangePending, store, updatePeningMiniProfileChange } from './store';
import { _conversations, _initParams } from './subjects';
import { transformConversations } from './transformConversations';
import { type MessengerInitParams, type SubmissionChatMessage } from './types';
import { updateConversations } from './updateConversations';
import { welcome } from './welcome';

/** True if there are stored conversations that the service may have updated. */
const prepare = async (params: MessengerInitParams): Promise<boolean> => {
  await migrateStore(params.storageId);
  const storageId = params.storageId ?? defaultStorageId;
  const entry = getEntry(storageId);
  const miniProfileChanged = isProfileChangePending() || isMiniProfileChanged(params, entry);
  // Stored, because the next refresh replaces the profile that the new one is compared with.
  store.dispatch(updatePeningMiniProfileChange(miniProfileChanged));
  const clientId = params.forceClientId ?? (await findClientId(storageId));
  _initParams.next({ ..._initParams.value, ...params, storageId, clientId, miniProfileChanged });
  if (Array.isArray(entry?.conversations)) {
    _conversations.next(entry.conversations);
    return true;
  }
  welcome(storageId, clientId, params);
  return false;
};

/**
 * Sets the client's parameters; call it again when they change. Stored conversations are available
 * at once, even if the service can't be reached.
 */
export const initMessenger = async (
  params: MessengerInitParams,
): Promise<{ clientId: string | undefined; messages: SubmissionChatMessage[] }> => {
  try {
    if (await inClientTurn(() => prepare(params))) await updateConversations();
    return { clientId: getClientId(), messages: transformConversations(_conversations.value) };
  } catch (error) {
    return bubbleError(error, { extra: { location: 'initMessenger', file: 'initMessenger' } });
  }
};
