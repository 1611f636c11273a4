import { type ComponentType } from 'react';
import { ActivityIndicator } from 'react-native';
import { useTheme } from '@/theme/theme';

type ActivityProps = { animating: boolean; size?: 'small' | 'large' };

/** The station's loading indicator. Takes no space when nothing loads. */
export const Activity = ({
  animating,
  size = 'large',
  template: Template = ActivityTemplate,
}: ActivityProps & { template?: ComponentType<ActivityProps> }) => (
  <Template animating={animating} size={size} />
);

export const ActivityTemplate = ({ animating, size }: ActivityProps) => {
  const { activityColor } = useTheme().colors;
  return animating ? (
    <ActivityIndicator
      accessibilityLabel="Wird geladen"
      animating
      color={activityColor}
      size={size}
      style={{ marginVertical: 10 }}
    />
  ) : null;
};
