import { toDocument } from '@radio/toolkit/files';
import { StackActions, useFocusEffect, useNavigation, useRoute } from '@react-navigation/native';
import { skipToken, useQuery } from '@tanstack/react-query';
import { type ComponentRef, useCallback, useRef } from 'react';
import { View } from 'react-native';
import { focusSoon, setNotAccessible } from '@/components/a11y/utils';
import { CustomTouchableOpacity } from '@/components/controls/CustomTouchableOpacity';
import { onSingleTap } from '@/components/controls/secondTap';
import { IconFont } from '@/components/icons/IconFont';
import { ICON_FONT } from '@/components/icons/iconNames';
import {
  selectDiscoverScreenA11yTexts,
  selectSettingsScreenA11yTexts,
} from '@/config/screenSelectors';
import { files } from '@/platform/files';
import { Image } from '@/platform/image';
import { keyboard } from '@/platform/keyboard';
import { navigate } from '@/signals/navigation';
import { OnboardingObservable } from '@/signals/onboarding';
import { getTabState } from '@/signals/pages';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { selectMessengerProfile } from '@/store/slices/messengerProfileSlice';
import { saveLastStateBeforeSideMenu } from '@/store/slices/tempSlice';
import { createStationStyle, useThemedStyles } from '@/theme/theme';
import { closeSideMenu } from './tabState';
import { isFocusKept } from './useKeptFocus';

/** Only the app's own pictures are allowed, never an external address. */
export const useAvatar = (): string | undefined => {
  const { avatar } = useAppSelector(selectMessengerProfile).profileItems;
  const path = typeof avatar === 'string' ? toDocument(avatar, files.documentsPath) : undefined;
  // A phone's backup brings the profile to the next phone, but not always its picture. Asked once,
  // because each message in the chat shows it.
  const { data: isThere } = useQuery({
    queryKey: ['avatarIsThere', path],
    queryFn: path ? () => files.exists(path) : skipToken,
    staleTime: Infinity,
  });
  return isThere === false ? undefined : path;
};

/** Opens the side menu, and remembers the current page. */
export const Burger = ({ a11yIndexLabel = '' }: { a11yIndexLabel?: string }) => {
  const dispatch = useAppDispatch();
  const avatar = useAvatar();
  const styles = useThemedStyles(createStyles);
  const openMenu = (): void => {
    dispatch(saveLastStateBeforeSideMenu(getTabState()));
    navigate('Home', {
      screen: 'SideMenuTab',
      // Closes the pages of an earlier visit, or "back" would lead through them.
      params: { screen: 'SideMenuStacked', pop: true },
    });
  };
  return (
    <CustomTouchableOpacity
      accessible
      accessibilityRole="button"
      accessibilityLabel={`${a11yIndexLabel}Menü`}
      accessibilityHint="Einstellungen, Hilfe und Impressum"
      testID="burger-icon"
      style={styles.burger}
      // A second press would take the menu itself for the page to come back to.
      onPress={onSingleTap(openMenu)}
    >
      <View {...setNotAccessible()}>
        {avatar ? (
          <Image alt="" source={avatar} style={styles.avatar} />
        ) : (
          <IconFont name={ICON_FONT.USER_2} style={{ fontSize: 25 }} />
        )}
      </View>
    </CustomTouchableOpacity>
  );
};

type CloseButtonProps = { closeSideMenu?: boolean; onPress?: () => void };

const useClose = ({ closeSideMenu: isSideMenu, onPress }: CloseButtonProps): (() => void) => {
  const navigation = useNavigation();
  return () => {
    if (onPress) {
      onPress();
    } else if (isSideMenu) {
      closeSideMenu();
    } else if (navigation.canGoBack()) {
      navigation.dispatch(StackActions.popToTop());
    }
  };
};

export const NavigationCloseButton = (props: CloseButtonProps) => {
  const handlePress = useClose(props);
  const buttonRef = useRef<ComponentRef<typeof View>>(null);
  const isSettings = useRoute().name.startsWith('Settings');
  const { closeSettings } = useAppSelector(selectSettingsScreenA11yTexts);
  const { close } = useAppSelector(selectDiscoverScreenA11yTexts);
  const styles = useThemedStyles(createStyles);

  useFocusEffect(
    useCallback(() => {
      if (OnboardingObservable.value) return undefined;
      // A text field at the start of a page keeps the focus, and so does the control that a
      // listener comes back to or has been quick to press.
      return focusSoon(() => (keyboard.isTyping() || isFocusKept() ? null : buttonRef.current));
    }, []),
  );

  return (
    <CustomTouchableOpacity
      ref={buttonRef}
      accessibilityRole="button"
      accessibilityLabel={isSettings ? closeSettings : close}
      style={styles.close}
      onPress={onSingleTap(handlePress)}
    >
      <View {...setNotAccessible()}>
        <IconFont name={ICON_FONT.CLOSE} style={{ fontSize: 26 }} />
      </View>
    </CustomTouchableOpacity>
  );
};

const createStyles = createStationStyle(({ theme }) => ({
  default: {
    burger: {
      width: 38,
      height: 38,
      borderRadius: 19,
      alignItems: 'center',
      justifyContent: 'center',
      overflow: 'hidden',
      backgroundColor: theme.colors.headerButtonBackground ?? theme.colors.buttonBackground,
    },
    avatar: { width: 38, height: 38, borderRadius: 19 },
    close: { width: 40, height: 40, alignItems: 'center', justifyContent: 'center' },
  },
}));
