/*
 * Stores the messenger account, the messages and the time of their last update. The setters
 * replace one field each, and `deleteQuasslUser` takes the slice back to its start.
 */
import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

/** The registered account of the messenger, as its service describes it. */
export type QuasslUserData = { user_name: string; user_id: string; [field: string]: unknown };

export type QuasslMessage = Record<string, unknown>;

type QuasslState = {
  /** The device id that was used for the registration. */
  salt?: string;
  quasslUserData?: QuasslUserData;
  messagesLastUpdate: number;
  messages: QuasslMessage[];
};

const initialState: QuasslState = { messagesLastUpdate: 0, messages: [] };

export const quasslSlice = createSlice({
  name: 'quassl',
  initialState,
  reducers: {
    setQuasslSalt: (state, { payload }: PayloadAction<string>) => {
      state.salt = payload;
    },
    setQuasslUserData: (state, { payload }: PayloadAction<QuasslUserData>) => {
      // Replaces the former account data instead of merging, so fields that the new payload lacks
      // disappear.
      state.quasslUserData = { ...payload };
    },
    setMessages: (state, { payload }: PayloadAction<QuasslMessage[]>) => {
      state.messages = payload;
    },
    setMessagesLastUpdate: (state, { payload }: PayloadAction<number>) => {
      state.messagesLastUpdate = payload;
    },
    // Drops the salt and the messages along with the account data, so nothing of the old account
    // stays in this slice.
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
