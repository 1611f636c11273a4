/*
 * Shows the side menu and the pages opened from it as one native stack, inside a view that fades
 * and slides in. The slide follows the focus of the screen that holds this stack: gaining focus
 * starts it, losing focus puts the view back to its starting place. Moves between pages within the
 * stack use the stack's own animation instead. Components come from the screen table, and the
 * titles of the favourites and the profile from the configuration.
 */
import { useFocusEffect } from '@react-navigation/native';
import {
  createNativeStackNavigator,
  type NativeStackNavigationOptions,
} from '@react-navigation/native-stack';
import { useCallback } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { useAnimations } from '@/components/a11y/screenReader';
import { selectSideMenuScreenConfiguration } from '@/config/screenSelectors';
import { Animated, Easing, useAnimatedStyle, useSharedValue, withTiming } from '@/platform/motion';
import { useAppSelector } from '@/store/hooks';
import { useTheme } from '@/theme/theme';
import { renderDetailScreens } from './detailScreens';
import { Header } from './Header';
import { NavigationCloseButton } from './HeaderButtons';
import { useScreenTable } from './screenTable';
import { tabStackOptions } from './stackOptions';

const Stack = createNativeStackNavigator<Record<string, object | undefined>>();

/**
 * Shared by the menu's own slide and, on iOS, by the push from page to page, so both take equally
 * long.
 */
const SLIDE_MS = 200;
/**
 * How far to the right of its place the menu starts, in layout points.
 */
const SLIDE_WAY = 100;

/**
 * The keys after the spread win over those of tabStackOptions. Outside iOS, pages inside the stack
 * change without any animation.
 */
const options: NativeStackNavigationOptions = {
  ...tabStackOptions,
  headerRight: () => <NavigationCloseButton closeSideMenu />,
  ...(Platform.OS === 'ios'
    ? { animation: 'simple_push', animationDuration: SLIDE_MS }
    : { animation: 'none' }),
};

/** The menu comes in from the side each time it is opened. */
const useSlideIn = () => {
  // 1 is shifted aside and fully transparent, 0 is in place. Starting at 1 keeps the menu from
  // flashing up in place before its first slide.
  const away = useSharedValue(1);
  const isMoving = useAnimations();
  // Called outside the inner navigator, so opening a page from the menu doesn't run it again. The
  // callback must stay memoised, or each render while focused would restart the slide.
  useFocusEffect(
    useCallback(() => {
      // With animations off, the menu still has to reach 0 to become visible, just without taking
      // time.
      const duration = isMoving ? SLIDE_MS : 0;
      away.set(withTiming(0, { duration, easing: Easing.in(Easing.quad) }));
      // Set without a transition, so that the next opening starts from the side again.
      return () => away.set(1);
    }, [away, isMoving]),
  );
  // The quadratic easing starts slowly: after 100 of 200 ms a quarter of the way is done, so away
  // is 0.75, the opacity 0.25 and the shift 75.
  return useAnimatedStyle(() => ({
    opacity: 1 - away.get(),
    transform: [{ translateX: SLIDE_WAY * away.get() }],
  }));
};

/** The side menu, and the pages that open from it. */
export const SideMenuStackNavigator = () => {
  const screens = useScreenTable();
  const { sideMenuLabels } = useAppSelector(selectSideMenuScreenConfiguration);
  const { appBackground } = useTheme().colors;
  const style = useSlideIn();
  return (
    <View style={styles.frame}>
      <Animated.View style={[styles.stack, style]}>
        <Stack.Navigator screenOptions={options}>
          <Stack.Screen
            name="SideMenuStacked"
            component={screens.SideMenuStacked}
            options={{
              title: 'Menü',
              // The page shows a greeting instead.
              headerTitle: '',
              header: (props) => <Header {...props} backgroundColor={appBackground} />,
            }}
          />
          <Stack.Group screenOptions={{ headerBackVisible: true }}>
            <Stack.Screen
              name="AudioFav"
              component={screens.AudioFav}
              options={{
                title: sideMenuLabels.favAudios,
                header: (props) => (
                  <Header {...props} isBlur={false} backgroundColor={appBackground} />
                ),
              }}
            />
            <Stack.Screen
              name="SendungenFav"
              component={screens.SendungenFav}
              options={{ title: sideMenuLabels.favSendungen }}
            />
            <Stack.Screen
              name="QuasslProfile"
              component={screens.QuasslProfile}
              // Also for links, which can't name it.
              initialParams={{ isSettingsProfile: true }}
              options={{ title: sideMenuLabels.profile }}
            />
          </Stack.Group>
          {renderDetailScreens(Stack, screens)}
        </Stack.Navigator>
      </Animated.View>
    </View>
  );
};

/**
 * The frame stands still and cuts off the stack, which would otherwise stick out on the right
 * while it is shifted.
 */
const styles = StyleSheet.create({
  frame: { flex: 1, overflow: 'hidden' },
  stack: { flex: 1 },
});
