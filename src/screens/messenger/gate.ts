import { isQuasslUserRegistered, type QuasslState } from '@radio/messenger/state';
import { type MessengerStackParams } from '@/signals/routes';
import { type RootState } from '@/store/store';

type GateState = Pick<RootState, 'messengerProfile'> & { quassl: QuasslState };

/**
 * The pages that the listener may see now; the first one is shown. The chat needs the listener's
 * consent and an account.
 */
export const selectAdmittedRoutes = (state: GateState): (keyof MessengerStackParams)[] => {
  const {
    isPrivacyChecked,
    isRegisterMethodEMailChecked: isByMail,
    isQuasslRegisteredViaMail: isConfirmed,
    isProfileUpdated,
  } = state.messengerProfile;
  if (!isPrivacyChecked) return ['QuasslPrivacy'];
  if (!isByMail) {
    return isQuasslUserRegistered(state)
      ? ['QuasslMessenger']
      : ['QuasslProfile', 'QuasslMailRegistration'];
  }
  if (!isConfirmed) return ['QuasslMailRegistration'];
  return [isProfileUpdated ? 'QuasslMessenger' : 'QuasslProfile'];
};
