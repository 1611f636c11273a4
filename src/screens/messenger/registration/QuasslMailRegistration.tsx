import { useEffect } from 'react';
import { useStepFocus } from '@/components/a11y/useStepFocus';
import { noteOpening } from '@/components/controls/secondTap';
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

/** Registration without notifications: a code is sent to the listener's e-mail address. */
export const QuasslMailRegistration = () => {
  const registration = useMailRegistration();
  const Step = steps[registration.step];
  const headlineRef = useStepFocus(registration.step);
  const styles = useThemedStyles(createStyles);
  // Each step has a button where the listener has tapped to leave the one before.
  useEffect(noteOpening, [registration.step]);
  return (
    // The key makes each step begin at its top.
    <ProfilePage key={registration.step} style={styles.content} testID="messenger-registration">
      <Step {...registration} headlineRef={headlineRef} />
    </ProfilePage>
  );
};

const createStyles = createStationStyle(({ theme: { padding }, calcFS }) => ({
  default: {
    content: {
      gap: padding.medium,
      // Room for the notice about the sent e-mail, which stays while the listener reads the page.
      paddingTop: padding.xxlarge + 2 * calcFS(16),
    },
  },
}));
