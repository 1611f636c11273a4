import { combineReducers, configureStore } from '@reduxjs/toolkit';
import { initMessenger } from '../initMessenger';
import { quasslSlice, type QuasslState, setQuasslUserData } from '../quasslSlice';
import { type MessengerDevice } from '../types';

export const DOCUMENTS = 'file:///documents/';
export const USER_ID = '0f8fad5b-d9cb-469f-a165-70867728950e';

const upload: MessengerDevice['upload'] = async ({ url, field, mimeType, fields, onProgress }) => {
  const form = new FormData();
  for (const [name, value] of Object.entries(fields)) form.append(name, value);
  form.append(field, new File(['0123'], 'file', { type: mimeType }) as never);
  // The total matches the four bytes of '0123'; progress is told once, before the request starts.
  onProgress?.(4, 4);
  const answer = await fetch(url, { method: 'POST', body: form });
  return { status: answer.status, body: await answer.text() };
};

/** A newly started app, with the state that an earlier run has stored. */
export const startApp = (stored?: QuasslState) => {
  const store = configureStore({
    reducer: combineReducers({ quassl: quasslSlice.reducer }),
    preloadedState: stored && { quassl: stored },
  });
  // The mocked compress returns the path it was given, so uploadSmallerCopy deletes nothing here.
  const device = {
    documentsPath: DOCUMENTS,
    deleteFile: jest.fn(async (_path: string) => undefined),
    compress: jest.fn(async (_type: string, path: string) => path),
    upload: jest.fn(upload),
    noteUpload: () => undefined,
    isUploading: async () => false,
  };
  initMessenger({ store, device });
  return {
    store,
    device,
    register: () => store.dispatch(setQuasslUserData({ user_id: USER_ID, user_name: 'User-1' })),
    getState: () => store.getState().quassl,
    getMessages: () => store.getState().quassl.messages,
  };
};
