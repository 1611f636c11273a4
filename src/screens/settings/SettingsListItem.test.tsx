/*
 * Renders settings inside Frame and checks what remains of one whose type is unknown, and that a
 * station's name can't be split at the end of a line.
 */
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

test('the name of a station such as "QRX 2" isn’t broken into two lines', () => {
  const messages = { optInMessage: 'Ja, von QRX 2.', optOutMessage: 'Nein, nicht von QRX 2.' };
  render(<SettingsListItem item={{ id: 'TRACKING', type: 'toggle', ...messages }} />, {
    wrapper: Frame,
  });
  expect(screen.getByText(/QRX 2/).textContent).toContain('QRX\u00a02');
});
