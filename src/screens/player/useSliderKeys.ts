import { useState } from 'react';
import { Platform } from 'react-native';

type Options = {
  /** 0 to 1. */
  value: number;
  step: number;
  label: string;
  valueText: string;
  disabled: boolean;
  jump: (value: number) => void;
};

/** Makes a view a slider for a browser's keys and screen readers; phones have actions for that. */
export const useSliderKeys = ({ value, step, label, valueText, disabled, jump }: Options) => {
  const now = { percent: Math.round(value * 100), valueText };
  /**
   * Screen readers read out each change of a slider that has the focus, which would be every few
   * seconds while an audio plays. So it tells them only where the listener has moved it.
   */
  const [told, setTold] = useState<typeof now | 'next'>();
  const tellNow = (): void => setTold(now);
  const tellAll = (): void => setTold(undefined);
  /** For the end of a drag, whose last value is yet to be drawn. */
  const tellNext = (): void => setTold('next');
  if (told === 'next') setTold(now);
  if (Platform.OS !== 'web') return { sliderProps: null, tellAll, tellNext };

  const keyWays: Partial<Record<string, number>> = {
    ArrowRight: value + step,
    ArrowUp: value + step,
    ArrowLeft: value - step,
    ArrowDown: value - step,
    PageUp: value + 5 * step,
    PageDown: value - 5 * step,
    Home: 0,
    End: 1,
  };
  const onKeyDown = (event: { key: string; preventDefault: () => void }): void => {
    const next = keyWays[event.key];
    if (next === undefined) return;
    event.preventDefault();
    tellAll();
    jump(next);
  };
  const shown = told && told !== 'next' ? told : now;
  const sliderProps: object = {
    role: 'slider',
    tabIndex: disabled ? -1 : 0,
    'aria-label': label,
    'aria-valuemin': 0,
    'aria-valuemax': 100,
    'aria-valuenow': shown.percent,
    'aria-valuetext': shown.valueText,
    'aria-disabled': disabled,
    onFocus: tellNow,
    onBlur: tellAll,
    onKeyDown,
    onKeyUp: tellNow,
  };
  return { sliderProps, tellAll, tellNext };
};
