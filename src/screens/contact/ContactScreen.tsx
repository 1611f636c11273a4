/*
 * Lays out the contact page: headline, introduction, fields and send button, or after sending a
 * thank-you text, the locked fields and a button for a new message. useContact supplies the form
 * and its sending state; the screen hands it two callbacks, to scroll to the top and to focus a
 * field. In return, a focused input reports its offset, and useScrolling adds the measured top of
 * the fields to find where to scroll. The space at the bottom follows the keyboard, so that the
 * last controls can be scrolled above it.
 */
import { type ComponentRef, useRef } from 'react';
import { Platform, ScrollView, useWindowDimensions, View } from 'react-native';
import { useAnimations } from '@/components/a11y/screenReader';
import { useStepFocus } from '@/components/a11y/useStepFocus';
import { Activity } from '@/components/controls/Activity';
import { CtaButton } from '@/components/controls/CtaButton';
import { Page } from '@/components/layout/Page';
import { useHeaderInsets } from '@/components/layout/headerInsets';
import { useKeyboard } from '@/components/layout/layout';
import { useFailureTexts } from '@/components/notices/useFailureTexts';
import { CustomText } from '@/components/text/CustomText';
import { selectContactScreenA11yTexts, selectContactScreenTexts } from '@/config/screenSelectors';
import { useCollapsibleHeader } from '@/navigation/CollapsibleHeader';
import { useNavigationTabTrigger } from '@/navigation/useNavigationTabTrigger';
import { useAppSelector } from '@/store/hooks';
import { getColumn } from '@/theme/column';
import { createStationStyle, useTheme, useThemedStyles } from '@/theme/theme';
import { ContactFields, type ContactFieldsHandle } from './ContactFields';
import { ContactIntro } from './ContactIntro';
import { PrivacyLine } from './PrivacyLine';
import { useContact } from './useContact';

/**
 * The focused field is scrolled to this share of the window's height or higher, above the keyboard.
 */
const MOST_ABOVE = 0.3;

/** Room for the bars below the page, or for the keyboard that covers them. */
const useSpaceBelow = (): number => {
  const { visible, height } = useKeyboard();
  const { layout, padding } = useTheme();
  const { safeAreaInsets } = useHeaderInsets();
  if (visible) return height;
  // With bars of 50, 60 and 34 and a padding of 16, the result is 160 on iOS and 260 elsewhere.
  const bars = layout.mainTabBarHeight + layout.miniPlayerHeight + safeAreaInsets.bottom;
  return bars + padding.main + (Platform.OS === 'ios' ? 0 : 100);
};

/** Scrolls to the top, or to the field that the listener is editing. */
const useScrolling = () => {
  const scrollRef = useRef<ComponentRef<typeof ScrollView>>(null);
  // A ref, as a new layout needs no render: the value is read only when a field asks to be
  // scrolled to. Until the first layout it is 0.
  const fieldsTop = useRef(0);
  const animated = useAnimations();
  const { height } = useWindowDimensions();
  const { headerInset, scrollViewProps } = useHeaderInsets({
    scrollViewOnScroll: useCollapsibleHeader(),
  });
  // The list begins below the header.
  const mostAbove = Math.max(0, MOST_ABOVE * height - headerInset);
  // Offsets are relative to the starting position in scrollViewProps, so that 0 means the top of
  // the page.
  const scrollTo = (offset: number): void =>
    scrollRef.current?.scrollTo({ y: scrollViewProps.contentOffset.y + offset, animated });
  const scrollToTop = (): void => scrollTo(0);
  // With a window height of 800, a header inset of 60 and fields that begin at 300, mostAbove is
  // 240 - 60 = 180. A field at offset 120 is scrolled by 120 + 120 = 240, which puts it 180 below
  // the header. If the fields begin above 180, the difference is cut to 0 and the field lands
  // higher.
  const scrollToField = (offset: number): void =>
    scrollTo(offset + Math.max(0, fieldsTop.current - mostAbove));
  return { scrollRef, fieldsTop, scrollViewProps, scrollToTop, scrollToField };
};

/** Stays until the next attempt, because the notice disappears before everyone has read it. */
const Failure = () => {
  const { title, message } = useFailureTexts();
  const styles = useThemedStyles(createStyles);
  return (
    <View accessibilityRole="alert">
      <CustomText.Bold style={styles.text}>{title}</CustomText.Bold>
      <CustomText style={styles.text}>{message}</CustomText>
    </View>
  );
};

/** The page for writing to the station. */
export const ContactScreen = () => {
  const { scrollRef, fieldsTop, scrollViewProps, scrollToTop, scrollToField } = useScrolling();
  const fieldsRef = useRef<ContactFieldsHandle>(null);
  // fieldsRef is read only when the hook asks for focus, because it is filled after ContactFields
  // has mounted.
  const contact = useContact(scrollToTop, (field) => fieldsRef.current?.focus(field));
  const { isSend, isSending, hasFailed } = contact;
  const texts = useAppSelector(selectContactScreenTexts);
  const spoken = useAppSelector(selectContactScreenA11yTexts);
  const paddingBottom = useSpaceBelow();
  const styles = useThemedStyles(createStyles);
  useNavigationTabTrigger(scrollToTop, 0, 'Contact');
  const headlineRef = useStepFocus(isSend);

  // The fields keep their place between the two conditional parts, so React keeps the same inputs
  // when isSend changes; they only become uneditable.
  return (
    <Page>
      <ScrollView
        {...scrollViewProps}
        ref={scrollRef}
        contentContainerStyle={[styles.content, { paddingBottom }]}
        keyboardShouldPersistTaps="handled"
        testID="contact"
      >
        <View ref={headlineRef} accessible accessibilityRole="header" aria-level={2}>
          <CustomText.Bold style={styles.headline}>
            {isSend ? texts.headlineKontaktDanke : texts.headlineKontakt}
          </CustomText.Bold>
        </View>
        {isSend ? (
          <>
            <CustomText style={styles.text}>{texts.descriptionKontaktSend}</CustomText>
            <CustomText.Bold style={styles.text}>{texts.messageIsSend}</CustomText.Bold>
          </>
        ) : (
          <ContactIntro />
        )}
        <View
          onLayout={({ nativeEvent }) => {
            // Runs again when the part above changes height, for instance when the thank-you text
            // replaces the introduction.
            fieldsTop.current = nativeEvent.layout.y;
          }}
        >
          <ContactFields
            {...contact}
            ref={fieldsRef}
            editable={!isSend}
            onFieldFocus={({ offset }) => scrollToField(offset)}
          />
        </View>
        {isSend ? (
          <CtaButton
            accessibilityLabel={spoken.resetContactForm}
            onPress={contact.handleResetForm}
            style={styles.button}
          >
            {texts.newMessage}
          </CtaButton>
        ) : (
          <>
            <PrivacyLine />
            {hasFailed ? <Failure /> : null}
            <CtaButton
              accessibilityLabel={spoken.sendContactForm}
              accessibilityState={{ busy: isSending }}
              onPress={contact.handlePress}
              style={styles.button}
            >
              {texts.send}
            </CtaButton>
            <Activity animating={isSending} />
          </>
        )}
      </ScrollView>
    </Page>
  );
};

const createStyles = createStationStyle(({ theme, calcFS }) => {
  const { colors, fonts, layout, padding } = theme;
  const fontSize = calcFS(fonts.sizes.baseplus);
  // getColumn comes first, so the gap and paddings below win over equal keys. The bottom padding
  // is set in the component, as it changes with the keyboard.
  return {
    default: {
      content: {
        ...getColumn(layout),
        gap: padding.xlarge,
        paddingTop: padding.main,
        paddingHorizontal: padding.medium,
      },
      headline: { color: colors.mainText, fontSize: calcFS(fonts.sizes.xlarge) },
      text: { color: colors.text, fontSize, lineHeight: 1.4 * fontSize },
      button: { alignSelf: 'center' },
    },
  };
});
