import { connectDevice } from '@radio/submissions';
import { files } from '@/platform/files';
import { createRandomId } from '@/platform/randomId';
import { asyncStorage, fastStorage } from '@/platform/storage';
import { getHTTPS } from './https';

/**
 * The client of the submissions service with this device behind it. It has a store of its own and
 * is not needed before the first page: import it when there is something to do.
 */
export { getClientId, initClientId, initMessenger, updateConversations } from '@radio/submissions';

connectDevice({
  storage: asyncStorage,
  fetch: (address, init) => fetch(getHTTPS(String(address)), init),
  files,
  upload: (file) => files.upload({ ...file, url: getHTTPS(file.url) }),
  createRandomId,
  // Made by versions that had an id for notifications only. The push service knows it.
  getKnownId: () => fastStorage.getString('pushDeviceId'),
});
