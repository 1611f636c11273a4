import { type ReactNode } from 'react';
import { Pressable, View } from 'react-native';
import { Activity } from '@/components/controls/Activity';
import { CtaButton } from '@/components/controls/CtaButton';
import { useSingleTap } from '@/components/controls/secondTap';
import { IconFont } from '@/components/icons/IconFont';
import { CustomText } from '@/components/text/CustomText';
import { createStationStyle, useThemedStyles } from '@/theme/theme';
import { OutlinedButton } from '../profile/OutlinedButton';
import { type StepProps } from './types';

type StepHeadlineProps = Pick<StepProps, 'headlineRef'> & { title: string; text: string };

/** What the listener has to do in this step, and why. */
export const StepHeadline = ({ headlineRef, title, text }: StepHeadlineProps) => {
  const styles = useThemedStyles(createStyles);
  return (
    <>
      <View ref={headlineRef} accessible accessibilityRole="header">
        <CustomText.Bold style={styles.title}>{title}</CustomText.Bold>
      </View>
      <CustomText style={styles.text}>{text}</CustomText>
    </>
  );
};

type StepButtonProps = {
  children: string;
  disabled?: boolean;
  isBusy: boolean;
  isSecondary?: boolean;
  onPress: () => void;
};

/**
 * While a request is running, the button is pale and ignores presses. It isn't disabled, because
 * that would remove the keyboard's focus, which is needed again if the request fails.
 */
export const StepButton = (props: StepButtonProps) => {
  const { children, disabled = false, isBusy, isSecondary = false, onPress } = props;
  const styles = useThemedStyles(createStyles);
  const Button = isSecondary ? OutlinedButton : CtaButton;
  return (
    <Button
      aria-busy={isBusy}
      disabled={disabled}
      onPress={() => {
        if (!isBusy) onPress();
      }}
      style={[styles.button, isBusy ? styles.busy : null]}
    >
      {children}
    </Button>
  );
};

/** Always has the same height, so that the buttons don't move. */
export const StepActivity = ({ isBusy }: { isBusy: boolean }) => {
  const styles = useThemedStyles(createStyles);
  return (
    <View style={styles.activity}>
      <Activity animating={isBusy} size="small" />
    </View>
  );
};

/** A line of small text with an icon. */
export const StepInfo = ({ icon, children }: { icon: string; children: ReactNode }) => {
  const styles = useThemedStyles(createStyles);
  return (
    <View style={styles.info}>
      <IconFont name={icon} style={styles.infoIcon} />
      <CustomText style={styles.infoText}>{children}</CustomText>
    </View>
  );
};

type StepLinkProps = { icon: string; children: string; onPress: () => void };

/** An alternative if the usual step doesn't work. */
export const StepLink = ({ icon, children, onPress }: StepLinkProps) => (
  <Pressable accessibilityRole="button" onPress={useSingleTap(onPress)}>
    <StepInfo icon={icon}>
      <CustomText style={{ textDecorationLine: 'underline' }}>{children}</CustomText>
    </StepInfo>
  </Pressable>
);

const createStyles = createStationStyle(({ theme, calcFS }) => {
  const { colors, fonts, padding } = theme;
  const textSize = calcFS(fonts.sizes.baseplus);
  const infoSize = calcFS(fonts.sizes.base);
  return {
    default: {
      title: { color: colors.mainText, fontSize: calcFS(fonts.sizes.large) },
      text: { color: colors.subText, fontSize: textSize, lineHeight: 1.4 * textSize },
      button: { borderRadius: 7 },
      busy: { opacity: 0.5 },
      activity: { height: 24, justifyContent: 'center' },
      info: { flexDirection: 'row', alignItems: 'center', gap: padding.main, minHeight: 44 },
      // The text scale would make this large icon smaller.
      infoIcon: { fontSize: 34 },
      infoText: { flex: 1, color: colors.subText, fontSize: infoSize, lineHeight: 1.4 * infoSize },
    },
    vivanto: { button: { borderRadius: 0 } },
  };
});
