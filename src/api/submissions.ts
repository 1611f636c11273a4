import { connectDevice } from '@radio/submissions';
import { files } from '@/platform/files';
import { createRandomId } from '@/platform/randomId';
import { asyncStorage, fastStorage } from '@/platform/storage';
import { getHTTPS } from './https';

/**
 * The client of the submissions service, connected to this device. It has its own store. Import it
 * only when it is needed, so that it doesn't delay the first page.
 */
export { getClientId, initClientId, initMessenger, updateConversations } from '@radio/submissions';

connectDevice({
  storage: asyncStorage,
  fetch: (address, init) => fetch(getHTTPS(String(address)), init),
  files,
  upload: (file) => files.upload({ ...file, url: getHTTPS(file.url) }),
  createRandomId,
  // Older versions created this id for push messages, and the push service still knows it.
  getKnownId: () => fastStorage.getString('pushDeviceId'),
});
