import { initMessenger } from '@radio/messenger';
import { compressFile } from '@/platform/compressor';
import { files } from '@/platform/files';
import { store } from '@/store/store';

/**
 * The client of the messenger with the app's store and this device behind it. It is not needed
 * before the first page: import it when there is something to do.
 */
export * from '@radio/messenger';

/** What the client works with; handed over as soon as this module is there. */
export const getQuasslParams = () => ({
  store,
  device: {
    documentsPath: files.documentsPath,
    deleteFile: files.remove,
    compress: compressFile,
    upload: files.upload,
  },
});

initMessenger(getQuasslParams());
