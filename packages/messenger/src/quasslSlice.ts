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
type Holder = { quassl: QuasslState };

export const sliceQuasslUserId = ({ quassl }: Holder) => quassl.quasslUserData?.user_id;
export const sliceQuasslUserName = ({ quassl }: Holder) => quassl.quasslUserData?.user_name;
export const isQuasslUserRegistered = (state: Holder): boolean =>
  Boolean(sliceQuasslUserName(state));
export const sliceMessages = ({ quassl }: Holder) => quassl.messages;
export const sliceMessagesCount = ({ quassl }: Holder): number => quassl.messages.length;
