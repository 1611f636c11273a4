/*
 * Opens the side menu and closes pages. The burger stores the tab state before it navigates, so
 * that the page left behind is on record. The close button chooses between the caller's handler,
 * closing the side menu and emptying the stack, and offers itself for focus when its page gains
 * focus.
 */
import { StackActions, useFocusEffect, useNavigation, useRoute } from '@react-navigation/native';
import { type ComponentRef, useCallback, useRef } from 'react';
import { View } from 'react-native';
import { offerFocus, setNotAccessible } from '@/components/a11y/utils';
import { CustomTouchableOpacity } from '@/components/controls/CustomTouchableOpacity';
import { IconFont } from '@/components/icons/IconFont';
import { ICON_FONT } from '@/components/icons/iconNames';
import { OwnPicture } from '@/components/images/OwnPicture';
import {
  selectDiscoverScreenA11yTexts,
  selectSettingsScreenA11yTexts,
} from '@/config/screenSelectors';
import { navigate } from '@/signals/navigation';
import { OnboardingObservable } from '@/signals/onboarding';
import { getTabState } from '@/signals/pages';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { saveLastStateBeforeSideMenu } from '@/store/slices/tempSlice';
import { closeSideMenu } from './tabState';

/**
 * Half of it is the corner radius, 19, which makes the button a circle.
 */
const SIZE = 38;

/** Opens the side menu, and remembers the current page. */
export const Burger = ({ a11yIndexLabel = '' }: { a11yIndexLabel?: string }) => {
  const dispatch = useAppDispatch();
  // The state has to be read before navigating; afterwards it could already describe the side
  // menu.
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
      style={{ width: SIZE, height: SIZE, borderRadius: SIZE / 2 }}
      onPress={openMenu}
    >
      <OwnPicture glyphSize={25} size={SIZE} />
    </CustomTouchableOpacity>
  );
};

type CloseButtonProps = { closeSideMenu?: boolean; onPress?: () => void };

/**
 * The first match wins: a handler from the caller replaces the other two ways entirely. The prop
 * is renamed here because it would otherwise hide the imported `closeSideMenu` function.
 */
const useClose = ({ closeSideMenu: isSideMenu, onPress }: CloseButtonProps): (() => void) => {
  const navigation = useNavigation();
  return () => {
    if (onPress) {
      onPress();
    } else if (isSideMenu) {
      closeSideMenu();
    } else if (navigation.canGoBack()) {
      // Leaves all pages above the first one of the stack at once, not just the current page.
      navigation.dispatch(StackActions.popToTop());
    }
  };
};

export const NavigationCloseButton = (props: CloseButtonProps) => {
  const handlePress = useClose(props);
  const buttonRef = useRef<ComponentRef<typeof View>>(null);
  // Matches the start of the name only: "Settings" gets the settings label, while
  // "WeatherSettings" gets the general one.
  const isSettings = useRoute().name.startsWith('Settings');
  const { closeSettings } = useAppSelector(selectSettingsScreenA11yTexts);
  const { close } = useAppSelector(selectDiscoverScreenA11yTexts);

  // The callback must keep its identity, or the effect would run again on each render and offer
  // the focus again. The button is passed as a function so that the ref can be read late. The
  // result of `offerFocus` serves as the effect's cleanup.
  useFocusEffect(
    useCallback(() => {
      // Read at the moment the page gains focus; a later change of the value doesn't run the
      // effect again.
      if (OnboardingObservable.value) return undefined;
      // A text field at the start of a page keeps the focus, and so does the control that a
      // listener comes back to.
      return offerFocus(() => buttonRef.current);
    }, []),
  );

  return (
    <CustomTouchableOpacity
      ref={buttonRef}
      accessibilityRole="button"
      accessibilityLabel={isSettings ? closeSettings : close}
      style={{ width: 40, height: 40, alignItems: 'center', justifyContent: 'center' }}
      onPress={handlePress}
    >
      <View {...setNotAccessible()}>
        <IconFont name={ICON_FONT.CLOSE} style={{ fontSize: 26 }} />
      </View>
    </CustomTouchableOpacity>
  );
};
