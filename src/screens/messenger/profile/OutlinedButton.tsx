import { CtaButton, type CtaButtonProps } from '@/components/controls/CtaButton';
import { useTheme } from '@/theme/theme';

/** For actions that are less important than the page's main one. */
export const OutlinedButton = ({ style, ...props }: CtaButtonProps) => (
  <CtaButton
    {...props}
    style={[{ borderWidth: 1, borderColor: useTheme().colors.foreground }, style]}
    variant="secondary"
  />
);
