import { initMessenger } from '@radio/messenger';
import { compressFile } from '@/platform/compressor';
import { files } from '@/platform/files';
import { store } from '@/store/store';

/**
 * The messenger's client, connected to the app's store and this device. Import it only when it is
 * needed, so that it doesn't delay the first page.
 */
export * from '@radio/messenger';

/** The store and the device functions that the client needs. */
const getQuasslParams = () => ({
  store,
  device: {
    documentsPath: files.documentsPath,
    deleteFile: files.remove,
    compress: compressFile,
    upload: files.upload,
    noteUpload: files.noteUpload,
    isUploading: files.isUploading,
  },
});

initMessenger(getQuasslParams());
