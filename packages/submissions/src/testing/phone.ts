/*
 * Simulates the device with maps in memory, while requests go through the global fetch to the
 * address they are given. The maps live outside the app's modules, so start can load those modules
 * afresh, connect the same device and let the new client find what the previous one stored.
 * createParams builds parameters whose two services share one base address.
 */
import { randomUUID } from 'node:crypto';
import { type SubmissionsDevice } from '../device';
import { type MessengerInitParams } from '../types';

/** A simulated phone that keeps its data when the app restarts. Tests replace single functions. */
export const createPhone = () => {
  const entries = new Map<string, string>();
  const files = new Map<string, string>();
  // Entries look like "GET /submissions/health", without host or query. Uploads call the global
  // fetch directly and don't appear here.
  const requests: string[] = [];

  const upload: SubmissionsDevice['upload'] = async ({
    url,
    path,
    field,
    mimeType,
    onProgress,
  }) => {
    const form = new FormData();
    // A path that isn't in files is sent as an empty file; only exists tells the two cases apart.
    const file = new File([files.get(path) ?? ''], field, { type: mimeType });
    form.append(field, file as never);
    // Progress runs through 1, 2 and 3 of 3 before the request is sent, whatever the file's size.
    for (const written of [1, 2, 3]) onProgress?.(written, 3);
    const answer = await fetch(url, { method: 'POST', body: form });
    return { status: answer.status, body: await answer.text() };
  };

  const device: SubmissionsDevice = {
    storage: {
      getItem: async (key) => entries.get(key) ?? null,
      setItem: async (key, value) => void entries.set(key, value),
      removeItem: async (key) => void entries.delete(key),
    },
    fetch: (address, init) => {
      requests.push(`${init?.method ?? 'GET'} ${new URL(String(address)).pathname}`);
      return fetch(address, init);
    },
    files: { documentsPath: 'file:///documents/', exists: async (path) => files.has(path) },
    upload,
    createRandomId: randomUUID,
    getKnownId: () => undefined,
  };

  /** Restarts the app: only the phone's stored data remains. */
  const start = async () => {
    // Must come before the import, which would otherwise return the loaded modules with their old
    // state in memory.
    jest.resetModules();
    const client = await import('..');
    client.connectDevice(device);
    return client;
  };

  return { device, entries, files, requests, start };
};

export const createParams = (servicesUrl: string): MessengerInitParams => {
  const domain = `${servicesUrl}/submissions`;
  return {
    endpoints: {
      conversations: { domain, conversations: 'conversations', health: 'health' },
      submissions: { domain, submitMetadata: 'submissions/submitMetadata', health: 'health' },
    },
    appId: 'app',
    formId: '1',
    formTags: '7,8',
    nickname: 'Ada',
    formParams: { Mail: 'ada@funk.example', Ort: 'Aachen' },
    avatarUrl: '',
    emptyRoom: { message: 'Willkommen!', nickname: 'Studio' },
    submissionSource: 2,
    push: false,
  };
};
