import { handleError } from '@radio/toolkit';
import { getSettingsScreenTexts } from '@/config/getters';
import { battery } from '@/platform/battery';
import { deviceFacts } from '@/platform/deviceFacts';
import { dialogs } from '@/platform/dialogs';
import { setAkkuOpt } from '@/store/slices/globalSettingsSlice';
import { store } from '@/store/store';

export const showAlreadyOptDeaktiviert = (): void =>
  dialogs.alert(
    'Akku-Einstellungen der App',
    getSettingsScreenTexts().androidBatteryOptAlreadyDeactivated,
    [{ text: 'Ok', style: 'default' }],
    { cancelable: true },
  );

/**
 * Android may stop an app in the background to save power, so the app asks once per version for an
 * exemption. The button in the settings sets `forced`, and always shows a dialog.
 */
export const requestAndroidBatteryOptimization = async (forced = false): Promise<void> => {
  const { storedAppVersion, isBatteryOptShowed } = store.getState().globalSettings.akkuOpt;
  const { appVersion } = deviceFacts;
  const note = (isShown: boolean): void => {
    store.dispatch(setAkkuOpt({ storedAppVersion: appVersion, isBatteryOptShowed: isShown }));
  };
  if (storedAppVersion !== appVersion) note(false);
  if (!battery.supported || (isBatteryOptShowed && !forced)) return;
  try {
    if (await battery.isOptimizationEnabled()) {
      note(true);
      await battery.openOptimizationDialog();
    } else if (forced) {
      showAlreadyOptDeaktiviert();
    }
  } catch (error) {
    handleError(error, { topic: 'batteryPrompt:requestAndroidBatteryOptimization' });
  }
};
