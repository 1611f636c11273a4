import { type ComponentType } from 'react';
import { ActivityIndicator } from 'react-native';
import { useTheme } from '@/theme/theme';

type ActivityProps = { animating: boolean; size?: 'small' | 'large' };

/** While something loads: the station's activity indicator. Takes no space otherwise. */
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
    <ActivityIndicator animating color={activityColor} size={size} style={{ marginVertical: 10 }} />
  ) : null;
};
