/*
 * Draws the traffic button of the header and decides where it leads. The stored area tells whether
 * there is a route, and the personal query tells whether there is a jam on it. Both the badge and
 * the spoken hint depend on that one result, so that eyes and ears get the same message.
 */
import { View } from 'react-native';
import { setNotAccessible } from '@/components/a11y/utils';
import { CustomTouchableOpacity } from '@/components/controls/CustomTouchableOpacity';
import { createHeaderButtonStyle } from '@/components/controls/headerButtonStyle';
import { BadgeIcon } from '@/components/icons/BadgeIcon';
import { IconFont } from '@/components/icons/IconFont';
import { ICON_FONT } from '@/components/icons/iconNames';
import { navigate } from '@/signals/navigation';
import { useAppSelector } from '@/store/hooks';
import { getTrafficArea } from '@/store/slices/trafficWeatherModuleSlice';
import { createStationStyle, useThemedStyles } from '@/theme/theme';
import { isRoute, useTrafficPersonalQuery } from './useTrafficQuery';

/** Opens the traffic pages; a dot marks a traffic jam on the listener's own route. */
export const TrafficHeaderComponent = ({ a11yIndexLabel = '' }: { a11yIndexLabel?: string }) => {
  const hasRoute = isRoute(useAppSelector(getTrafficArea));
  const { data } = useTrafficPersonalQuery();
  // Without a route no total counts, whatever the query holds. With one, a total of 4 shows the
  // badge, while 0 or a missing total doesn't.
  const hasJam = hasRoute && (data.dataTotal.totalTrafficJamsLength ?? 0) > 0;
  const styles = useThemedStyles(createStyles);
  // Without a route the personal page would have no messages to show, so the button leads to the
  // region.
  const open = (): void =>
    navigate('TrafficDetail', {
      screen: hasRoute ? 'TrafficPersonalizedDetailScreen' : 'TrafficDetailScreen',
    });
  return (
    <CustomTouchableOpacity
      accessible
      accessibilityHint={hasJam ? 'Stau auf ihrer persönlichen Route' : undefined}
      accessibilityLabel={`${a11yIndexLabel}Verkehr`}
      accessibilityRole="button"
      onPress={open}
      style={styles.button}
      testID="traffic-button"
    >
      <View {...setNotAccessible()}>
        <IconFont name={ICON_FONT.TRAFFIC_JAM} style={styles.icon} />
      </View>
      {hasJam ? <BadgeIcon containerStyle={styles.badge} hideBorder /> : null}
    </CustomTouchableOpacity>
  );
};

/**
 * The button, icon and badge styles all come from this shared factory, so a change there reaches
 * other users of it too.
 */
const createStyles = createStationStyle(createHeaderButtonStyle);
