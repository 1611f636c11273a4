/*
 * Draws one button for each key of `stations.json`. A press hands that key to `setTheme`, and the
 * button whose key equals the id of the current theme is marked as active.
 */
import { Button } from '@/components/controls/Button';
import { setTheme } from '@/theme/currentTheme';
import { useTheme } from '@/theme/theme';
import stations from '../../../stations.json';
import { Section } from './DeveloperPage';

/** Shows the app in another station's theme until it is closed. */
export const ThemeSwitcher = () => {
  const { id } = useTheme();
  return (
    <Section title="Theme switch DEV">
      {Object.keys(stations).map((station) => (
        <Button key={station} active={station === id} onPress={() => setTheme(station)}>
          {station}
        </Button>
      ))}
    </Section>
  );
};
