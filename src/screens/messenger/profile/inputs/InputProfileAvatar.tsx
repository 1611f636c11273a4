import { handleError } from '@radio/toolkit';
import { View } from 'react-native';
import { useScreenReader } from '@/components/a11y/screenReader';
import { getA11yHiddenProps } from '@/components/a11y/utils';
import { ICON_FONT } from '@/components/icons/iconNames';
import { OwnPicture } from '@/components/images/OwnPicture';
import { NewActionSheet } from '@/components/sheets/ActionSheet';
import { selectMiniProfilScreenTexts } from '@/config/screenSelectors';
import { tellIfNotStored } from '@/library/announce';
import { mediaPicker } from '@/platform/mediaPicker';
import { showSnackbar } from '@/signals/snackbar';
import { useAppSelector } from '@/store/hooks';
import { selectMessengerProfile } from '@/store/slices/messengerProfileSlice';
import { createStationStyle, useThemedStyles } from '@/theme/theme';
import { OutlinedButton } from '../OutlinedButton';
import { showInputError } from '../feedback';
import { useSheet } from '../useSheet';
import { CANCELLED, describePickerError, getErrorCode } from './pickerErrors';
import { setAvatarToProfile } from './setAvatarToProfile';

/** The phone's own picker opens only after the page has stopped moving. */
const CALM_MS = 100;
const REMOVE_AFTER_MS = 300;
const SHOWN_MS = 3000;

const showPickerError = (error: unknown): void => {
  const text = describePickerError(error);
  if (getErrorCode(error) === CANCELLED) {
    showSnackbar(text, { duration: SHOWN_MS });
    return;
  }
  showInputError(text);
  handleError(error, { topic: 'InputProfileAvatar:change' });
};

const changePicture = async (run: () => Promise<void>, success: string): Promise<void> => {
  try {
    await run();
    showSnackbar(success, { intent: 'success', duration: SHOWN_MS });
    await tellIfNotStored();
  } catch (error) {
    showPickerError(error);
  }
};

type InputProfileAvatarProps = { label?: string; onPress: () => void };

/** The listener's picture, and the options to change it. */
export const InputProfileAvatar = ({ label = '', onPress }: InputProfileAvatarProps) => {
  const texts = useAppSelector(selectMiniProfilScreenTexts);
  const hasPicture = Boolean(useAppSelector(selectMessengerProfile).profileItems.avatar);
  const sheet = useSheet();
  const isScreenReaderOn = useScreenReader();
  const styles = useThemedStyles(createStyles);

  const changeLater =
    (run: () => Promise<void>, success: string, delay = CALM_MS) =>
    () =>
      sheet.choose(() => void setTimeout(() => void changePicture(run, success), delay));
  const pick = (from: 'camera' | 'library') => async () =>
    setAvatarToProfile(await mediaPicker.pickPortrait(from));

  const actions = [
    {
      id: 'image',
      label: texts.selectImage,
      icon: ICON_FONT.FOLDER,
      handle: changeLater(pick('library'), texts.snackBarImageLoadedFromPicker),
    },
    {
      id: 'camera',
      label: texts.takePhoto,
      icon: ICON_FONT.CAMERA,
      handle: changeLater(pick('camera'), texts.snackBarImageLoadedFromCamera),
    },
    {
      id: 'clean',
      label: texts.removeImage,
      icon: ICON_FONT.BIN,
      handle: changeLater(() => setAvatarToProfile(), texts.snackBarImageCleaned, REMOVE_AFTER_MS),
    },
  ];

  return (
    <View {...getA11yHiddenProps(isScreenReaderOn)} style={styles.field}>
      <OwnPicture glyphSize={80} size={120} />
      <OutlinedButton
        focusable={!isScreenReaderOn}
        onPress={() => {
          onPress();
          sheet.show();
        }}
        size="medium"
      >
        {label}
      </OutlinedButton>
      <NewActionSheet
        {...sheet.props}
        actionGroups={{ actions: hasPicture ? actions : actions.slice(0, 2) }}
      />
    </View>
  );
};

const createStyles = createStationStyle(({ theme: { padding } }) => ({
  default: { field: { alignItems: 'center', gap: padding.medium } },
}));
