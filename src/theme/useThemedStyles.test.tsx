/*
 * Draws a component through the real store and theme subject, to show that a change in either
 * reaches what is already mounted. Theme and text size are global and stay set from one test to
 * the next.
 */
import { act, render } from '@testing-library/react';
import { Text } from 'react-native';
import { Frame } from '@/api/testing/Frame';
import { store } from '@/store/store';
import { setTextFactor } from '@/store/slices/globalSettingsSlice';
import { getCurrentThemeName, getTheme, setTheme } from './currentTheme';
import { type TemplateMap, useTemplate } from './templates';
import { createStationStyle, type StyleFactoryParams, useThemedStyles } from './theme';

const getStyles = createStationStyle(
  ({ calcFS, theme, isLandscape, gap }: StyleFactoryParams & { gap: number }) => ({
    default: { text: { fontSize: calcFS(14), color: theme.colors.foreground, margin: gap } },
    vivanto: { text: { margin: isLandscape ? 1 : 2 } },
  }),
);

const templates: TemplateMap<string> = { base: 'base', vivanto: 'vivanto' };

const Sample = () => {
  // Extras are spread over the look, so this `isLandscape` replaces the window's and vivanto's
  // margin is 1 in any window.
  const { text } = useThemedStyles(getStyles, { gap: 5, isLandscape: true });
  return <Text>{[useTemplate(templates), ...Object.values(text)].join(' ')}</Text>;
};

it('redraws mounted components for another theme and text size', () => {
  // This theme has no entry in the styles or templates above, so both use their defaults.
  act(() => setTheme('qrx3'));
  const { container } = render(<Sample />, { wrapper: Frame });
  expect(container.textContent).toBe('base 14 rgb(0, 0, 0) 5');
  act(() => {
    setTheme('vivanto');
    store.dispatch(setTextFactor(2));
  });
  // 14 at factor 2 is 22 in the table of fixed sizes.
  expect(container.textContent).toBe('vivanto 22 rgb(248, 248, 248) 1');
});

it('falls back to the base theme for an unknown id', () => {
  act(() => setTheme('tivvo'));
  expect([getTheme(), getCurrentThemeName()]).toEqual(['base', 'tivvo']);
});
