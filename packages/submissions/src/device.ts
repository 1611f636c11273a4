import { type UploadFile } from '@radio/toolkit/files';

export type SubmissionsDevice = {
  storage: {
    getItem: (key: string) => Promise<string | null>;
    setItem: (key: string, value: string) => Promise<void>;
    removeItem: (key: string) => Promise<void>;
  };
  fetch: typeof fetch;
  files: {
    /** Ends in "/". */
    documentsPath: string;
    exists: (path: string) => Promise<boolean>;
  };
  upload: UploadFile;
  /** A random UUID from the device's secure source. */
  createRandomId: () => string;
  /** The device's existing id at another service; a new client uses it too. */
  getKnownId: () => string | undefined;
};

let connect: (device: SubmissionsDevice) => void;

const connected = new Promise<SubmissionsDevice>((resolve) => {
  connect = resolve;
});

/** Called once by the app. Earlier calls to the client wait for it. */
export const connectDevice = (device: SubmissionsDevice): void => connect(device);

export const getDevice = (): Promise<SubmissionsDevice> => connected;
