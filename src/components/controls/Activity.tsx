import { type ComponentType } from 'react';
import { ActivityIndicator } from 'react-native';
import { useTheme } from '@/theme/theme';
import { useIsLate } from './useIsLate';

type ActivityProps = { animating: boolean; size?: 'small' | 'large' };

/**
 * The station's loading indicator. Takes no space when nothing loads, and is invisible at first.
 */
export const Activity = ({
  animating,
  size = 'large',
  template: Template = ActivityTemplate,
}: ActivityProps & { template?: ComponentType<ActivityProps> }) => (
  <Template animating={animating} size={size} />
);

export const ActivityTemplate = ({ animating, size }: ActivityProps) =>
  animating ? <Turning size={size} /> : null;

const Turning = ({ size }: Pick<ActivityProps, 'size'>) => {
  const { activityColor } = useTheme().colors;
  return (
    <ActivityIndicator
      accessibilityLabel="Wird geladen"
      animating
      color={activityColor}
      size={size}
      style={{ marginVertical: 10, opacity: useIsLate() ? 1 : 0 }}
    />
  );
};
