import { CustomError, handleData, handleError, isRecord } from '@radio/toolkit';
import { fetchWrapper } from '@/api/request';
import { store } from '@/store/store';
import { S_EBBO_LOCAL, S_EBBO_SKIP_UPDATE, S_EBBO_URL, storage } from './developerSwitches';
import { completeConfig } from './completeConfig';
import { getDefaultEbboConfigPath } from './documentAddress';
import { updateEbboConfig } from './ebboConfigSlice';
import { type EbboConfig } from './types';
import { showErrorAlert } from './userMessages';

const FILE = 'ebboConfigUpdate';

const START_FAILURE = { title: 'App start', message: 'The App could not be started!' };

export const resetEbboUrlStorage = (): void => {
  storage.set(S_EBBO_URL, getDefaultEbboConfigPath());
  storage.set(S_EBBO_SKIP_UPDATE, false);
  storage.set(S_EBBO_LOCAL, false);
};

export const fetchEbboConfig = async (address: string): Promise<Partial<EbboConfig>> => {
  const extra = { file: FILE, location: 'fetchEbboConfig' };
  try {
    const { data } = await fetchWrapper<unknown>(address);
    if (isRecord(data)) return data;
    throw new CustomError('Ebbo config from server is corrupt', {
      level: 'fatal',
      tags: { backend: 'ebbo' },
      extra,
    });
  } catch (error) {
    throw new CustomError(error, handleData(error, { extra }));
  }
};

const findFault = (document: unknown): string | undefined => {
  if (!isRecord(document)) return 'No ebbo config persisted';
  const { endpointConfiguration: services } = document;
  return isRecord(services) && Object.keys(services).length > 0 ? undefined : 'EbboConfig invalid';
};

const invalidDocument = (message: string, location: string): CustomError =>
  new CustomError(message, {
    level: 'fatal',
    userMessage: START_FAILURE,
    skip: { snackBar: false },
    tags: { backend: 'ebbo' },
    extra: { file: FILE, location },
  });

/** Shows an error at once if the endpoints are missing, because the app can't work without them. */
export const checkEbboConfig = (document: unknown): void => {
  const fault = findFault(document);
  if (!fault) return;
  showErrorAlert(START_FAILURE.title, START_FAILURE.message);
  throw invalidDocument(fault, 'checkEbboConfig');
};

const load = async (address: string, isChecked: boolean): Promise<Partial<EbboConfig>> => {
  try {
    if (!address) throw new CustomError('No ebbo location given');
    const document = await fetchEbboConfig(address);
    // A document without services can't be a station's configuration, so it is rejected.
    const fault = isChecked
      ? findFault({ ...store.getState().ebboConfig, ...document })
      : undefined;
    if (fault) throw invalidDocument(fault, 'setEbboConfig');
    store.dispatch(updateEbboConfig(completeConfig(document)));
    return document;
  } catch (error) {
    throw new CustomError(error, {
      extra: { file: FILE, location: 'setEbboConfig', ebboUpdate: address },
    });
  }
};

/** Fetches a configuration document and merges it into the current one. */
export const setEbboConfig = (address: string): Promise<Partial<EbboConfig>> => load(address, true);

const reportLoad = (error: unknown): void =>
  handleError(error, {
    topic: 'ebboConfigUpdate:loadEbboConfig',
    extra: { location: 'loadEbboConfig' },
  });

/**
 * Updates the station's configuration, and returns the document as it was sent. If the download
 * fails, the error is reported and the current configuration stays in use.
 */
export const loadEbboConfig = async (): Promise<Partial<EbboConfig> | undefined> => {
  if (storage.getBoolean(S_EBBO_SKIP_UPDATE) === true) {
    await load(storage.getString(S_EBBO_URL) ?? getDefaultEbboConfigPath(), false);
    // Nothing in a test document may end the start, or the developer couldn't switch it off.
    return undefined;
  }
  try {
    resetEbboUrlStorage();
  } catch (error) {
    // If the storage is full, the switches stay unchanged, but the configuration is still loaded.
    reportLoad(error);
  }
  let document: Partial<EbboConfig> | undefined;
  try {
    document = await setEbboConfig(getDefaultEbboConfigPath());
  } catch (error) {
    reportLoad(error);
  }
  checkEbboConfig(store.getState().ebboConfig);
  return document;
};

export const forceEbboUpdate = (): Promise<unknown> => loadEbboConfig();
