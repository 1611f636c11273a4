/*
 * Draws the configured header buttons in the order of the `header` list, followed by the burger
 * and its indicator. The list holds only names; a map turns them into components, with undefined
 * for a button that is switched off. Such a name and one that the map doesn't know both render
 * nothing.
 */
import { type ComponentType } from 'react';
import { View } from 'react-native';
import { selectDiscoverScreenConfiguration } from '@/config/screenSelectors';
import { useAppSelector } from '@/store/hooks';
import { isTrafficSettingActive, isWeatherSettingActive } from '@/store/slices/appSettingsSlice';
import { createStationStyle, useThemedStyles } from '@/theme/theme';
import { Burger } from './HeaderButtons';
import { useScreenTable } from './screenTable';
import { UpdatedProgrammesListIndicator } from './UpdatedProgrammesListIndicator';

type HeaderButton = ComponentType<{ a11yIndexLabel?: string }>;

/** The buttons that the listener hasn't switched off, by their names in the configuration. */
const useButtons = (): Map<string, HeaderButton | undefined> => {
  // The components come from the screen table, so this module needs no import of the weather and
  // traffic buttons.
  const { TrafficHeaderComponent, WeatherHeaderComponent } = useScreenTable();
  const isWeatherOn = useAppSelector(isWeatherSettingActive);
  const isTrafficOn = useAppSelector(isTrafficSettingActive);
  return new Map([
    ['weather', isWeatherOn ? WeatherHeaderComponent : undefined],
    ['traffic', isTrafficOn ? TrafficHeaderComponent : undefined],
  ]);
};

/** The home page's header: the station's buttons and the side menu. */
export const DiscoverScreenHeader = () => {
  const { header } = useAppSelector(selectDiscoverScreenConfiguration);
  const buttons = useButtons();
  const styles = useThemedStyles(createStyles);
  // A hidden button still counts in the numbering.
  const getIndexLabel = (index: number): string =>
    `Element ${index + 1} von ${header.length + 1} - `;
  // With two configured names and the first one hidden, the second still reads "Element 2 von 3"
  // and the burger, given index 2, "Element 3 von 3".
  return (
    <View style={styles.row}>
      {header.map((name, index) => {
        const Button = buttons.get(name);
        return Button ? <Button key={name} a11yIndexLabel={getIndexLabel(index)} /> : null;
      })}
      <View>
        <Burger a11yIndexLabel={getIndexLabel(header.length)} />
        <UpdatedProgrammesListIndicator />
      </View>
    </View>
  );
};

const createStyles = createStationStyle(({ theme }) => ({
  default: { row: { flexDirection: 'row', alignItems: 'center', gap: theme.padding.small } },
}));
