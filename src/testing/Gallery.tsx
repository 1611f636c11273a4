/*
 * Renders the shared controls with the app's own store and takes their look from the page address.
 * The setup runs first and the content mounts only when it has finished, so fonts, theme and text
 * size are in place before anything is drawn. The address then decides between the page of
 * controls and the page of teasers. The overlays on the page of controls get no content from it:
 * they wait for shared state, which the buttons in its sections change.
 */
import { type ReactNode, useEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { SetupScreenReaderComponent } from '@/components/a11y/screenReader';
import { AlertActionSheet } from '@/components/sheets/AlertActionSheet';
import { Background } from '@/components/layout/Background';
import { NewActionSheetCopyContext } from '@/components/sheets/CopyActionSheet';
import { CustomText } from '@/components/text/CustomText';
import { SetupInsetsComponent } from '@/components/layout/layout';
import { Onboarding } from '@/components/introduction/Onboarding';
import { getVisibleSlides } from '@/components/introduction/onboardingSlides';
import { SnackBar } from '@/components/notices/SnackBar';
import { updateEbboConfig } from '@/config/ebboConfigSlice';
import { selectEbboConfig } from '@/config/selectors';
import { persistor, store } from '@/store/store';
import { setOnboardingSlides, setTextFactor } from '@/store/slices/globalSettingsSlice';
import { setTheme } from '@/theme/currentTheme';
import { loadFonts } from '@/theme/fonts';
import { fontSizeMap } from '@/theme/fontSizeMap';
import { createStationStyle, useThemedStyles } from '@/theme/theme';
import { Buttons, Pictures, Tickers, Typography } from './GalleryControls';
import { Sheets } from './GallerySheets';
import { GalleryTeasers } from './GalleryTeasers';

/**
 * Read once when the module loads. Where `location` doesn't exist, the optional chaining gives an
 * empty set, so every parameter counts as absent.
 */
const parameters = new URLSearchParams(globalThis.location?.search);

/**
 * Shows every shared control on one page, for tests and developers; not part of the product.
 * `?theme=qrx2&size=XL` chooses the look. `&onboarding=1` also shows the introduction, and
 * `&teasers=1` shows the teasers instead.
 */
export const Gallery = () => {
  const isReady = useSetup();
  return (
    <SafeAreaProvider>
      <Provider store={store}>
        <SetupInsetsComponent />
        <SetupScreenReaderComponent />
        {isReady ? <Content /> : null}
      </Provider>
    </SafeAreaProvider>
  );
};

const getSlides = () =>
  getVisibleSlides(selectEbboConfig(store.getState()).onboardingConfiguration);

/** One of the configured slides is switched off, as an editor would do it. */
const hideSecondSlide = (): void => {
  // Only the slide at index 1 gets `visible: false`; the others are set to true explicitly. With a
  // single slide nothing is hidden.
  const tour = getSlides().map((slide, index) => ({ ...slide, visible: index !== 1 }));
  store.dispatch(updateEbboConfig({ onboardingConfiguration: { tour } }));
};

/**
 * The teasers replace the whole page, overlays included, which is why `GalleryTeasers` mounts a
 * snack bar and a copy sheet of its own.
 */
const Content = () => (parameters.has('teasers') ? <GalleryTeasers /> : <Page />);

/** The stored state is restored first, so that the address can override it. */
const useSetup = (): boolean => {
  const [isReady, setReady] = useState(false);
  useEffect(() => {
    const apply = async (): Promise<void> => {
      await persistor.whenRestored();
      await loadFonts();
      const theme = parameters.get('theme');
      // Without this parameter the current theme stays, whereas the size below falls back to M and
      // so replaces the stored factor even if the address names none.
      if (theme) setTheme(theme);
      const size = (parameters.get('size') ?? 'M') as keyof typeof fontSizeMap;
      store.dispatch(setTextFactor(fontSizeMap[size]));
      // Only the parameter's presence counts, so `&onboarding=0` shows the introduction too.
      // Otherwise the visible slides go into the settings, which keeps it off the page.
      if (parameters.has('onboarding')) hideSecondSlide();
      else store.dispatch(setOnboardingSlides(getSlides()));
      setReady(true);
    };
    // An effect can't be async itself, because React expects a cleanup function or nothing from
    // it.
    void apply();
  }, []);
  return isReady;
};

/**
 * The overlays are siblings after the scroll view, so that they don't scroll along with its
 * content.
 */
const Page = () => {
  const styles = useThemedStyles(pageStyles);
  return (
    <View style={StyleSheet.absoluteFill}>
      <Background />
      <ScrollView contentContainerStyle={styles.page}>
        <Section title="Schrift">
          <Typography />
        </Section>
        <Section title="Knöpfe">
          <Buttons />
        </Section>
        <Section title="Laufzeilen">
          <Tickers />
        </Section>
        <Section title="Bilder">
          <Pictures />
        </Section>
        <Section title="Hinweise und Menüs">
          <Sheets />
        </Section>
      </ScrollView>
      <Onboarding />
      <SnackBar duration={2000} />
      <AlertActionSheet />
      <NewActionSheetCopyContext />
    </View>
  );
};

const Section = ({ title, children }: { title: string; children: ReactNode }) => {
  const styles = useThemedStyles(pageStyles);
  return (
    <View style={styles.section}>
      <CustomText.Bold style={styles.title}>{title}</CustomText.Bold>
      {children}
    </View>
  );
};

const pageStyles = createStationStyle(({ theme, calcFS }) => ({
  default: {
    page: { padding: theme.padding.main, gap: theme.padding.xxlarge },
    section: { gap: theme.padding.main },
    title: { color: theme.colors.foreground, fontSize: calcFS(theme.fonts.sizes.large) },
  },
}));
