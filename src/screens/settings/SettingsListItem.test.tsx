import { render, screen } from '@testing-library/react';
import { Frame } from '@/api/testing/Frame';
import { SettingsListItem } from './SettingsListItem';
import { type SettingsType } from './settingsConfigStatic';

test('a setting whose type only a later version knows shows its text, but no switch', () => {
  const item = { id: 'TRACKING', displayName: 'Nutzungsdaten', infoMessage: 'Mehr dazu' };
  const { rerender } = render(<SettingsListItem item={{ ...item, type: 'toggle' }} />, {
    wrapper: Frame,
  });
  expect(screen.queryAllByRole('switch')).toHaveLength(1);
  rerender(<SettingsListItem item={{ ...item, type: 'slider' as SettingsType }} />);
  expect(screen.queryAllByRole('switch')).toHaveLength(0);
  expect(screen.queryByText('Mehr dazu')).not.toBeNull();
});
