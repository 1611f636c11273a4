import { type ComponentType, type ReactNode } from 'react';
import { ActivityIndicator } from 'react-native';
import { useTheme } from '@/theme/theme';
import { useIsLate } from './useIsLate';

type ActivityProps = {
  animating: boolean;
  size?: 'small' | 'large';
  /** Shown in its place until loading takes long. */
  children?: ReactNode;
};

/**
 * The station's loading indicator. Takes no space when nothing loads, and is invisible at first.
 */
export const Activity = ({
  animating,
  size = 'large',
  children,
  template: Template = ActivityTemplate,
}: ActivityProps & { template?: ComponentType<ActivityProps> }) => (
  <Template animating={animating} size={size}>
    {children}
  </Template>
);

export const ActivityTemplate = ({ animating, size, children }: ActivityProps) =>
  animating ? <Turning size={size}>{children}</Turning> : children;

const Turning = ({ size, children }: Omit<ActivityProps, 'animating'>) => {
  const { activityColor } = useTheme().colors;
  const isLate = useIsLate();
  if (children && !isLate) return children;
  return (
    <ActivityIndicator
      accessibilityLabel="Wird geladen"
      animating
      color={activityColor}
      size={size}
      style={{ marginVertical: 10, opacity: isLate ? 1 : 0 }}
    />
  );
};
