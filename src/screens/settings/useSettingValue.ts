/*
 * Finds a setting's value in the store, in the subscriptions for the three push switches and in
 * the app settings for the rest. The chain uses `??`, so a stored `false` counts and isn't
 * replaced by `standIn`.
 */
import { useAppSelector } from '@/store/hooks';
import { selectSettings } from '@/store/slices/appSettingsSlice';
import {
  isPushForAbosActive,
  isPushForMessengerActive,
  isPushForMultiActive,
} from '@/store/slices/subscriptionsSlice';
import { type RootState } from '@/store/store';

const pushSwitches: Readonly<Partial<Record<string, (state: RootState) => boolean>>> = {
  PUSHMULTI: isPushForMultiActive,
  PUSH: isPushForMessengerActive,
  PUSHABO: isPushForAbosActive,
};

/** Whether a setting is on. If it was never stored, `standIn` applies. */
export const useSettingValue = (id: string, standIn = false): boolean =>
  useAppSelector(
    (state) => pushSwitches[id]?.(state) ?? selectSettings(state)[id]?.active ?? standIn,
  );
