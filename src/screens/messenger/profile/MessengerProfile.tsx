import { voidPromise } from '@radio/toolkit';
import { useNavigation, useRoute } from '@react-navigation/native';
import { useEffect } from 'react';
import { initMessenger } from '@/api/submissions';
import { CtaButton } from '@/components/controls/CtaButton';
import { selectMessengerScreenTexts, selectMiniProfilScreenTexts } from '@/config/screenSelectors';
import { getMessengerParams } from '@/library/messenger/getMessengerParams';
import { useAppSelector } from '@/store/hooks';
import { selectMessengerProfile } from '@/store/slices/messengerProfileSlice';
import { forgetProfile } from './deleteProfile';
import { DeleteProfileSheet } from './DeleteProfileSheet';
import { InputProfile } from './inputs/InputProfile';
import { InputProfileAvatar } from './inputs/InputProfileAvatar';
import { PrivacySwitch } from './inputs/PrivacySwitch';
import { openMessenger } from './openMessenger';
import { OutlinedButton } from './OutlinedButton';
import { findAvatarField, selectProfileListItems } from './profileFields';
import { ProfileHeadline, ProfilePage } from './ProfilePage';
import { speakLater } from './speak';
import { useProfileFields } from './useProfileFields';
import { useSheet } from './useSheet';

type Params = { isSettingsProfile?: boolean; backTo?: string; backToParams?: object } | undefined;

/** Keeps the listener's profile up to date at the editors' service. */
const useUpToDateSubmissions = (): void => {
  const profile = useAppSelector(selectMessengerProfile);
  useEffect(() => voidPromise(initMessenger(getMessengerParams())), [profile]);
};

/** The listener's profile, for messages to the editors without a messenger account. */
export const MessengerProfile = () => {
  useUpToDateSubmissions();
  const navigation = useNavigation();
  const { isSettingsProfile = false, backTo, backToParams } = (useRoute().params as Params) ?? {};
  const fields = useAppSelector(selectProfileListItems);
  const avatar = findAvatarField(fields);
  const { inputs, blurAllTextInput, togglePrivacyChecked } = useProfileFields(
    fields.filter(({ type }) => type !== 'hidden'),
  );
  const texts = useAppSelector(selectMiniProfilScreenTexts);
  const { continueToProfile } = useAppSelector(selectMessengerScreenTexts);
  const deletion = useSheet();

  const confirmDeletion = async (): Promise<void> => {
    await forgetProfile();
    speakLater(texts.snackWasDeleted, 0);
  };

  return (
    <ProfilePage isBelowHeader testID="mini-profile">
      <ProfileHeadline>{texts.trennerProfile}</ProfileHeadline>
      {avatar ? <InputProfileAvatar label={avatar.label} onPress={blurAllTextInput} /> : null}
      {inputs.map((input) => (
        <InputProfile key={input.name} {...input} />
      ))}
      <ProfileHeadline>{texts.trennerDatenschutz}</ProfileHeadline>
      <PrivacySwitch onToggle={togglePrivacyChecked} />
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
