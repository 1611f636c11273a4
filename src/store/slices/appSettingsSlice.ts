import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { type RootState } from '../store';

type AppSetting = { active: boolean };

/** The switches of the settings screen, which adds more ids when the listener uses them. */
type AppSettingsState = Partial<Record<string, AppSetting>>;

const initialState: AppSettingsState = {
  TRAFFIC: { active: true },
  WEATHER: { active: true },
  /** Usage analytics may be sent. */
  TRACKING: { active: true },
  /** Only downloads can be played over a cellular connection. */
  DISABLEWIFIPLAYBACK: { active: false },
  /** Downloads wait for Wi-Fi. */
  OFFLINEAUDIOWIFI: { active: false },
  STREAMQUALITY: { active: true },
  /** Crash reports may be sent. */
  SENTRY: { active: true },
};

export const appSettingsSlice = createSlice({
  name: 'appSettings',
  initialState,
  reducers: {
    updateSettingsState: (
      state,
      { payload: { property, value } }: PayloadAction<{ property: string; value: boolean }>,
    ) => {
      state[property] = { active: value };
    },
  },
});

export const { updateSettingsState } = appSettingsSlice.actions;

export const selectSettings = (state: RootState) => state.appSettings;

const isActive = (id: string) => (state: RootState) => selectSettings(state)[id]?.active ?? false;

export const isWeatherSettingActive = isActive('WEATHER');

export const isTrafficSettingActive = isActive('TRAFFIC');

export const isStreamQualityHigh = isActive('STREAMQUALITY');
