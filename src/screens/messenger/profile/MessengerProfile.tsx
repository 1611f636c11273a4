/*
 * Lets the listener edit the profile used for messages to the editors, and passes changes on to
 * the service. useProfileFields supplies the fields and the privacy toggle, and ProfilePage the
 * scrolling frame. The last button depends on the route: from the settings it opens the sheet for
 * deleting the profile, otherwise it leads on to the messenger with the given way back.
 */
import { voidPromise } from '@radio/toolkit';
import { useNavigation, useRoute } from '@react-navigation/native';
import { useEffect } from 'react';
import { initMessenger } from '@/api/submissions';
import { CtaButton } from '@/components/controls/CtaButton';
import { selectMessengerScreenTexts, selectMiniProfilScreenTexts } from '@/config/screenSelectors';
import { tellIfNotStored } from '@/library/announce';
import { getMessengerParams } from '@/library/messenger/getMessengerParams';
import { type RootStackParams } from '@/signals/routes';
import { useAppSelector } from '@/store/hooks';
import { selectMessengerProfile } from '@/store/slices/messengerProfileSlice';
import { forgetProfile } from './deleteProfile';
import { DeleteProfileSheet } from './DeleteProfileSheet';
import { InputProfileSwitch } from './inputs/InputProfileSwitch';
import { openMessenger } from './openMessenger';
import { OutlinedButton } from './OutlinedButton';
import { ProfileFields } from './ProfileFields';
import { ProfileHeadline, ProfilePage } from './ProfilePage';
import { speakLater } from './feedback';
import { useProfileFields } from './useProfileFields';
import { useSheet } from './useSheet';

type Params = NonNullable<RootStackParams['RootMiniProfil']>;

/** Keeps the listener's profile up to date at the editors' service. */
const useUpToDateSubmissions = (): void => {
  const profile = useAppSelector(selectMessengerProfile);
  // getMessengerParams takes no argument, so the profile is listed just to run this again after a
  // change. It also runs once when the page opens.
  useEffect(() => voidPromise(initMessenger(getMessengerParams())), [profile]);
};

/** The listener's profile, for messages to the editors without a messenger account. */
export const MessengerProfile = () => {
  useUpToDateSubmissions();
  const navigation = useNavigation();
  // A route opened without params gives an empty object, so isSettingsProfile is false and the
  // button to the messenger is shown.
  const { isSettingsProfile = false, backTo, backToParams } = (useRoute().params ?? {}) as Params;
  // The toggle is taken out for the switch further down, and the rest goes to ProfileFields as it
  // is.
  const { togglePrivacyChecked, ...fields } = useProfileFields({ isQuasslOnly: false });
  const texts = useAppSelector(selectMiniProfilScreenTexts);
  const { continueToProfile } = useAppSelector(selectMessengerScreenTexts);
  const deletion = useSheet();

  // The fields are cleared before the first await, so they don't wait for forgetProfile. If that
  // rejects, the lines after it don't run and no deletion is announced.
  const confirmDeletion = async (): Promise<void> => {
    fields.clearFields();
    await forgetProfile();
    if (await tellIfNotStored()) speakLater(texts.snackWasDeleted, 0);
  };

  return (
    <ProfilePage isBelowHeader testID="mini-profile">
      <ProfileFields {...fields} />
      <ProfileHeadline>{texts.trennerDatenschutz}</ProfileHeadline>
      <InputProfileSwitch onToggle={togglePrivacyChecked} />
      {isSettingsProfile ? (
        <OutlinedButton onPress={deletion.show} size="medium" style={{ alignSelf: 'center' }}>
          {texts.deleteButtonLabel}
        </OutlinedButton>
      ) : (
        <CtaButton
          onPress={() => openMessenger(navigation, backTo, backToParams)}
          size="medium"
          style={{ alignSelf: 'center' }}
        >
          {continueToProfile}
        </CtaButton>
      )}
      <DeleteProfileSheet onConfirm={() => voidPromise(confirmDeletion())} sheet={deletion} />
    </ProfilePage>
  );
};
