import { isQuasslUserRegistered } from '@radio/messenger/state';
import { voidPromise } from '@radio/toolkit';
import { useNavigation, useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { deviceFacts } from '@/platform/deviceFacts';
import { handlePushPermissionsIssue, usePushPermission } from '@/push/permission';
import { type MessengerStackParams, type RootStackParams } from '@/signals/routes';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import {
  selectMessengerProfile,
  updateProfileUpdated,
  updateRegisterMethodEMailChecked,
} from '@/store/slices/messengerProfileSlice';
import {
  selectSubscriptions,
  updatePushForMessengerState,
  updatePushForMultiState,
  updatePushSettingsInitialized,
} from '@/store/slices/subscriptionsSlice';
import { openMessenger } from './openMessenger';
import { QuasslProfileScreenTemplate } from './QuasslProfileScreenTemplate';
import { useMigrationMessage } from './useMigrationMessage';
import { useRegistration } from './useRegistration';
import { useSheet } from './useSheet';

type Params = NonNullable<
  RootStackParams['RootMiniProfil'] & MessengerStackParams['QuasslProfile']
>;

/** Whether a code sent as a notification would arrive. */
const useIsPushReady = (): boolean => {
  const { pushForMessengerActive, pushForMultiActive } = useAppSelector(selectSubscriptions);
  const isPermitted = usePushPermission();
  return (
    pushForMessengerActive && pushForMultiActive && (isPermitted || deviceFacts.os === 'android')
  );
};

/** The listener's profile, with the registration before the first message. */
export const QuasslProfile = () => {
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const { isSettingsProfile = false, ...params } = (useRoute().params ?? {}) as Params;
  const { isQuasslRegisteredViaMail, profileItems } = useAppSelector(selectMessengerProfile);
  const isRegistered = useAppSelector(isQuasslUserRegistered);
  const isPushReady = useIsPushReady();
  const sheet = useSheet();
  // True if the listener has entered data before, which they can now check.
  const [isReturning] = useState(() => Object.values(profileItems).some(Boolean));
  const showMigrationHint = params.showMigrationHint === true && isReturning;
  useMigrationMessage(showMigrationHint);

  const onPressMail = (): void => {
    dispatch(updateProfileUpdated(isQuasslRegisteredViaMail));
    dispatch(updateRegisterMethodEMailChecked(true));
  };

  const { requestPin, ...registration } = useRegistration(onPressMail);

  const register = async (isRenewed: boolean): Promise<void> => {
    if (isQuasslRegisteredViaMail) dispatch(updateProfileUpdated(true));
    else if (await handlePushPermissionsIssue()) await requestPin(isRenewed);
  };

  const onPressPush = async (): Promise<void> => {
    if (!(await handlePushPermissionsIssue())) return;
    dispatch(updatePushSettingsInitialized(true));
    dispatch(updatePushForMessengerState(true));
    dispatch(updatePushForMultiState(true));
    await register(true);
    if (isRegistered) openMessenger(navigation, params.backTo, params.backToParams);
  };

  return (
    <QuasslProfileScreenTemplate
      {...registration}
      isRegistered={isRegistered}
      isSettingsProfile={isSettingsProfile}
      onPressMail={onPressMail}
      onPressPush={() => voidPromise(onPressPush())}
      registerQuassl={() => (isPushReady ? voidPromise(register(false)) : sheet.show())}
      registrationSheet={sheet}
      showMigrationHint={showMigrationHint}
    />
  );
};
