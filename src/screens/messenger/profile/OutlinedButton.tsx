import { CtaButton, type CtaButtonProps } from '@/components/controls/CtaButton';
import { useTheme } from '@/theme/theme';

/** For what the page offers beside the one thing that leads on. */
export const OutlinedButton = ({ style, ...props }: CtaButtonProps) => (
  <CtaButton
    {...props}
    style={[{ borderWidth: 1, borderColor: useTheme().colors.foreground }, style]}
    variant="secondary"
  />
);
