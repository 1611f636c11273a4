import { Button } from '@/components/controls/Button';
import { setTheme } from '@/theme/currentTheme';
import { useTheme } from '@/theme/theme';
import { Section } from './DeveloperPage';

const stations = ['vivanto', 'qrx2', 'qrx3', 'qrx4', 'qrx5', 'orbela', 'devazevu'];

/** Shows the app in another station's theme until it is closed. */
export const ThemeSwitcher = () => {
  const { id } = useTheme();
  return (
    <Section title="Theme switch DEV">
      {stations.map((station) => (
        <Button key={station} active={station === id} onPress={() => setTheme(station)}>
          {station}
        </Button>
      ))}
    </Section>
  );
};
