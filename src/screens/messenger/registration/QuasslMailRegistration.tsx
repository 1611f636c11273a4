import { type ComponentRef, useEffect, useRef } from 'react';
import { type View } from 'react-native';
import { setAccessibilityFocus } from '@/components/a11y/utils';
import { keyboard } from '@/platform/keyboard';
import { createStationStyle, useThemedStyles } from '@/theme/theme';
import { ProfilePage } from '../profile/ProfilePage';
import { CodeStep } from './CodeStep';
import { MailStep } from './MailStep';
import { NewRequestStep } from './NewRequestStep';
import { type StepProps } from './types';
import { useMailRegistration } from './useMailRegistration';

const steps = { mail: MailStep, code: CodeStep, newRequest: NewRequestStep } satisfies Record<
  string,
  (props: StepProps) => React.ReactNode
>;

/** What was pressed has gone with its step: keyboard and screen reader begin the new one. */
const useStepFocus = (step: string) => {
  const headline = useRef<ComponentRef<typeof View>>(null);
  const known = useRef(step);
  useEffect(() => {
    if (known.current !== step && !keyboard.isTyping()) setAccessibilityFocus(headline.current);
    known.current = step;
  }, [step]);
  return headline;
};

/** The way to an account without notifications: an address, and the code that is sent there. */
export const QuasslMailRegistration = () => {
  const registration = useMailRegistration();
  const Step = steps[registration.step];
  const headlineRef = useStepFocus(registration.step);
  const styles = useThemedStyles(createStyles);
  return (
    <ProfilePage style={styles.content} testID="messenger-registration">
      <Step {...registration} headlineRef={headlineRef} />
    </ProfilePage>
  );
};

const createStyles = createStationStyle(({ theme: { padding }, calcFS }) => ({
  default: {
    content: {
      gap: padding.medium,
      // Tells that the mail is on its way for as long as one reads what to do with it.
      paddingTop: padding.xxlarge + 2 * calcFS(16),
    },
  },
}));
