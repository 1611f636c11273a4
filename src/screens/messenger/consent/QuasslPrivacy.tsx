/*
 * Asks for the listener's consent below an example conversation. Turning the switch changes the
 * page's own state and leaves the store alone; the button, which is enabled while the switch is
 * on, dispatches the choice. Once consent is stored, selectAdmittedRoutes no longer lists
 * QuasslPrivacy, so the listener moves on to the profile, the registration or the chat. A choice
 * that wasn't confirmed is dropped when the page gains focus again.
 */
import { useFocusEffect } from '@react-navigation/native';
import { type ComponentRef, useCallback, useRef, useState } from 'react';
import { ScrollView, View } from 'react-native';
import { useAnimations } from '@/components/a11y/screenReader';
import { CtaButton } from '@/components/controls/CtaButton';
import { Page } from '@/components/layout/Page';
import { useHeaderInsets } from '@/components/layout/headerInsets';
import { CustomText } from '@/components/text/CustomText';
import { keepNumbers } from '@/components/text/keepNumbers';
import {
  selectMessengerScreenA11yTexts,
  selectMessengerScreenTexts,
} from '@/config/screenSelectors';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { selectIsPrivacyChecked, updatePrivacyChecked } from '@/store/slices/messengerProfileSlice';
import { getColumn } from '@/theme/column';
import { createStationStyle, useThemedStyles } from '@/theme/theme';
import { fillPrivacyText } from '../profile/privacyText';
import { ExampleConversation } from './ExampleConversation';
import { SwitchRow } from './SwitchRow';

/** When the listener returns to the page, the switch shows the stored value again. */
const useConsentSwitch = () => {
  const isStored = useAppSelector(selectIsPrivacyChecked);
  // Undefined means that the switch hasn't been touched since the page last gained focus.
  const [chosen, setChosen] = useState<boolean>();
  // useCallback keeps the function the same between renders. With a new one each time, the effect
  // would run again after the render that follows a choice and take the choice back at once.
  useFocusEffect(useCallback(() => setChosen(undefined), []));
  // The ?? passes over undefined but not over false, so a switch that was turned off stays off
  // even if true is stored.
  return [chosen ?? isStored, setChosen] as const;
};

/** The messenger's first page: nothing is sent before the listener has accepted the rules. */
export const QuasslPrivacy = () => {
  const dispatch = useAppDispatch();
  const [isPrivacyChecked, setPrivacyChecked] = useConsentSwitch();
  const scrollRef = useRef<ComponentRef<typeof ScrollView>>(null);
  const animated = useAnimations();
  const texts = useAppSelector(selectMessengerScreenTexts);
  const { privacyActive, privacyInactive } = useAppSelector(selectMessengerScreenA11yTexts);
  const styles = useThemedStyles(createStyles);
  const { scrollViewProps } = useHeaderInsets({ contentContainerStyle: styles.content });

  // Turning the switch off doesn't scroll, and the optional chaining skips the scroll while the
  // list isn't mounted.
  const handleSwitch = (isOn: boolean): void => {
    // The next step is at the end of the page.
    if (isOn) scrollRef.current?.scrollToEnd({ animated });
    setPrivacyChecked(isOn);
  };

  return (
    <Page>
      <ScrollView {...scrollViewProps} ref={scrollRef} testID="messenger-consent">
        <ExampleConversation />
        <View style={styles.line} />
        <CustomText.Bold accessibilityRole="header" style={styles.explanation}>
          {keepNumbers(texts.messengerExplanation)}
        </CustomText.Bold>
        <SwitchRow
          accessibilityLabel={isPrivacyChecked ? privacyActive : privacyInactive}
          description={fillPrivacyText(texts.privacyExplanation, texts.dataProtectionRegulations)}
          onValueChange={handleSwitch}
          value={isPrivacyChecked}
        />
        <CtaButton
          disabled={!isPrivacyChecked}
          onPress={() => dispatch(updatePrivacyChecked(isPrivacyChecked))}
          style={styles.button}
        >
          {texts.registerQuassl}
        </CtaButton>
      </ScrollView>
    </Page>
  );
};

/**
 * The paddings of content stand after getColumn's values, so they win where both name the same
 * one.
 */
const createStyles = createStationStyle(({ theme, calcFS }) => {
  const { colors, fonts, layout, padding } = theme;
  const fontSize = calcFS(fonts.sizes.baseplus);
  return {
    default: {
      content: {
        ...getColumn(layout),
        gap: padding.xlarge,
        paddingTop: padding.xlarge,
        paddingHorizontal: padding.medium,
      },
      line: {
        height: 1,
        marginHorizontal: padding.medium,
        backgroundColor: colors.teaserSeparator,
      },
      explanation: { color: colors.mainText, fontSize, lineHeight: 1.4 * fontSize },
      button: { alignSelf: 'center' },
    },
  };
});
