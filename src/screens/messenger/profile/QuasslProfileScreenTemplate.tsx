import { voidPromise } from '@radio/toolkit';
import { View } from 'react-native';
import { Activity } from '@/components/controls/Activity';
import { CtaButton } from '@/components/controls/CtaButton';
import { CustomText } from '@/components/text/CustomText';
import { selectMessengerScreenTexts, selectMiniProfilScreenTexts } from '@/config/screenSelectors';
import { tellIfNotStored } from '@/library/announce';
import { useAppSelector } from '@/store/hooks';
import { selectMessengerProfile } from '@/store/slices/messengerProfileSlice';
import { createStationStyle, useThemedStyles } from '@/theme/theme';
import { deleteProfile } from './deleteProfile';
import { DeleteProfileSheet } from './DeleteProfileSheet';
import { InputProfileSwitch } from './inputs/InputProfileSwitch';
import { NewActionSheetMessengerMailReg } from './NewActionSheetMessengerMailReg';
import { OutlinedButton } from './OutlinedButton';
import { ProfileFields } from './ProfileFields';
import { ProfileHeadline, ProfilePage } from './ProfilePage';
import { showSuccess, speakLater } from './feedback';
import { useProfileFields } from './useProfileFields';
import { useSheet } from './useSheet';

type TemplateProps = {
  isRegistered: boolean;
  isSettingsProfile: boolean;
  showMigrationHint: boolean;
  isRegistrationLoading: boolean;
  missedError: string;
  registrationSheet: ReturnType<typeof useSheet>;
  registerQuassl: () => void;
  onPressPush: () => void;
  onPressMail: () => void;
};

/** The sections of the page depend on the progress of the registration. */
const useSections = ({ isRegistered, isSettingsProfile }: TemplateProps) => {
  const profile = useAppSelector(selectMessengerProfile);
  const { isRegisterMethodEMailChecked, isQuasslRegisteredViaMail, isProfileUpdated } = profile;
  if (isRegisterMethodEMailChecked) {
    return {
      hasPrivacy: isQuasslRegisteredViaMail && isProfileUpdated,
      hasRegistration: isQuasslRegisteredViaMail && !isProfileUpdated,
    };
  }
  return {
    hasPrivacy: isRegistered || isSettingsProfile,
    hasRegistration: !isRegistered && !isSettingsProfile,
  };
};

/** The section that leads to the chat. */
const Registration = (props: TemplateProps & { onPress: () => void }) => {
  const { isRegistrationLoading, missedError, onPress } = props;
  const { registerQuassl } = useAppSelector(selectMessengerScreenTexts);
  const { isPrivacyChecked } = useAppSelector(selectMessengerProfile);
  const styles = useThemedStyles(createStyles);
  if (isRegistrationLoading) return <Activity animating />;
  return (
    <>
      {missedError ? (
        <CustomText accessibilityRole="alert" style={styles.text}>
          {missedError}
        </CustomText>
      ) : null}
      <CtaButton disabled={!isPrivacyChecked} onPress={onPress} style={styles.button}>
        {registerQuassl}
      </CtaButton>
    </>
  );
};

export const QuasslProfileScreenTemplate = (props: TemplateProps) => {
  const { isRegistered, isSettingsProfile, showMigrationHint, registrationSheet } = props;
  const { hasPrivacy, hasRegistration } = useSections(props);
  const { togglePrivacyChecked, ...fields } = useProfileFields({ isQuasslOnly: true });
  const texts = useAppSelector(selectMiniProfilScreenTexts);
  const deletion = useSheet();
  const styles = useThemedStyles(createStyles);

  const confirmDeletion = async (): Promise<void> => {
    fields.clearFields();
    await deleteProfile();
    if (!(await tellIfNotStored())) return;
    showSuccess(texts.snackWasDeleted);
    speakLater(texts.snackWasDeleted, 0);
  };

  return (
    <ProfilePage testID="messenger-profile">
      {showMigrationHint ? (
        <CustomText.Bold style={styles.text}>{texts.migrationHint}</CustomText.Bold>
      ) : null}
      <ProfileFields {...fields} />
      {hasPrivacy && isRegistered ? (
        <>
          <ProfileHeadline>{texts.trennerDatenschutz}</ProfileHeadline>
          <InputProfileSwitch onToggle={togglePrivacyChecked} />
        </>
      ) : null}
      {hasPrivacy && isSettingsProfile ? (
        <OutlinedButton onPress={deletion.show} style={styles.button}>
          {texts.deleteButtonLabel}
        </OutlinedButton>
      ) : null}
      {hasRegistration ? (
        <View style={styles.registration}>
          <Registration
            {...props}
            onPress={() => {
              // Saves the text of a field that still has the focus.
              fields.blurAllTextInput();
              props.registerQuassl();
            }}
          />
        </View>
      ) : null}
      <DeleteProfileSheet onConfirm={() => voidPromise(confirmDeletion())} sheet={deletion} />
      <NewActionSheetMessengerMailReg
        onPressMail={props.onPressMail}
        onPressPush={props.onPressPush}
        sheet={registrationSheet}
      />
    </ProfilePage>
  );
};

const createStyles = createStationStyle(({ theme: { colors, fonts, padding }, calcFS }) => {
  const fontSize = calcFS(fonts.sizes.baseplus);
  return {
    default: {
      text: { color: colors.mainText, fontSize, lineHeight: 1.4 * fontSize },
      registration: { gap: padding.medium },
      button: { alignSelf: 'center' },
    },
  };
});
