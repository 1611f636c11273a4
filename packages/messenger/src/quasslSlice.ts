/*
 * Keeps the device's registration and its chat in one Redux slice. The reducers store what they
 * are given without checking it: messageList.ts sorts the list, and registerHelper.ts decides
 * whether an answer still counts, before they dispatch. The selectors read a state that holds the
 * slice as `quassl`, and without an account the user id and name are undefined.
 */
import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { type ChatMessage, type MessengerAccount } from './types';

export type QuasslState = {
  /** The device id that was used for the registration. */
  salt?: string;
  quasslUserData?: MessengerAccount;
  messagesLastUpdate: number;
  messages: ChatMessage[];
};

const initialState: QuasslState = { messagesLastUpdate: 0, messages: [] };

export const quasslSlice = createSlice({
  name: 'quassl',
  initialState,
  reducers: {
    setQuasslSalt: (state, { payload }: PayloadAction<string>) => {
      state.salt = payload;
    },
    setQuasslUserData: (state, { payload }: PayloadAction<MessengerAccount>) => {
      state.quasslUserData = { ...payload };
    },
    setMessages: (state, { payload }: PayloadAction<ChatMessage[]>) => {
      state.messages = payload;
    },
    setMessagesLastUpdate: (state, { payload }: PayloadAction<number>) => {
      state.messagesLastUpdate = payload;
    },
    // Drops salt, account and messages in one step. `checkPin` recognises a deletion during its
    // request by the missing salt, and the subscriber in ownFiles.ts deletes the files of the
    // messages that are gone.
    deleteQuasslUser: () => initialState,
  },
});

export const {
  setQuasslSalt,
  setQuasslUserData,
  setMessages,
  setMessagesLastUpdate,
  deleteQuasslUser,
} = quasslSlice.actions;

/** Any state that holds the slice under its name. */
export type QuasslHolder = { quassl: QuasslState };

export const sliceQuasslUserData = ({ quassl }: QuasslHolder) => quassl.quasslUserData;
export const sliceQuasslUserId = ({ quassl }: QuasslHolder) => quassl.quasslUserData?.user_id;
export const sliceQuasslUserName = ({ quassl }: QuasslHolder) => quassl.quasslUserData?.user_name;
/**
 * A salt without a user name doesn't count, so another PIN can still be requested.
 */
export const isQuasslUserRegistered = (state: QuasslHolder): boolean =>
  Boolean(sliceQuasslUserName(state));
export const sliceSalt = ({ quassl }: QuasslHolder) => quassl.salt;
export const sliceMessages = ({ quassl }: QuasslHolder) => quassl.messages;
export const sliceMessagesCount = ({ quassl }: QuasslHolder): number => quassl.messages.length;
export const sliceMessagesLastUpdate = ({ quassl }: QuasslHolder) => quassl.messagesLastUpdate;
