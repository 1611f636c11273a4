import { useMemo } from 'react';
import { type AccessibilityActionEvent, Platform } from 'react-native';
import { placeholderTranslator, type PlaceholderValues } from '@/config/placeholders';
import { selectScreenConfiguration } from '@/config/screenSelectors';
import { accessibility } from '@/platform/accessibility';
import { useAppSelector } from '@/store/hooks';
import { store } from '@/store/store';
import { type Instant, toDateText } from '@/config/stationTime';

/** Hides a view and its children from screen readers; each platform reads its own property. */
export type A11yHiddenProps = {
  accessibilityElementsHidden?: boolean;
  importantForAccessibility?: 'yes' | 'no-hide-descendants';
  'aria-hidden'?: boolean;
};

/** Custom screen-reader actions of one element, to be spread onto it. */
export type A11yActionSet = {
  accessibilityActions: { name: string; label: string }[];
  onAccessibilityAction: (event: A11yActionEvent) => void;
  onAccessibilityTap?: () => void;
};

type A11yActionEvent = Pick<AccessibilityActionEvent, 'nativeEvent'>;

/** The element that a reference to a view, text or list holds. */
export type A11yElement = object;

const MISSING_TEXT = 'Beschreibung fehlt';

/** For plain code and callbacks: reads the configuration as it is at the time of the call. */
export const getA11yText = ({
  screenName,
  name,
  data,
}: {
  screenName: string;
  name: string;
  data?: PlaceholderValues;
}): string => {
  const screens: ScreenTexts = selectScreenConfiguration(store.getState());
  const text = screens[screenName]?.accessibility?.[name] ?? MISSING_TEXT;
  return data ? placeholderTranslator(text, data) : text;
};

type ScreenTexts = Readonly<
  Record<string, { accessibility?: Readonly<Record<string, string>> } | undefined>
>;

type A11yTextEntry = { name: string; data?: PlaceholderValues };

/** All screen-reader texts of a screen, those named in `entries` filled with their data. */
export const useScreenA11yTexts = (
  screenName: string,
  entries?: readonly A11yTextEntry[],
): Record<string, string> => {
  const screens: ScreenTexts = useAppSelector(selectScreenConfiguration);
  return useMemo(() => {
    const texts = { ...screens[screenName]?.accessibility };
    for (const { name, data } of entries ?? []) {
      const text = texts[name];
      if (data && typeof text === 'string') texts[name] = placeholderTranslator(text, data);
    }
    return texts;
  }, [screens, screenName, entries]);
};

/** "14:05" in the form that a screen reader pronounces correctly: "14 Uhr 05". */
export const readTime = (time: string): string => {
  const [hours, minutes] = time.split(':');
  return `${hours} Uhr ${minutes}`;
};

/** VoiceOver recognises a date only with spaces between its parts. */
export const readDate = (date: Instant): string => {
  const text = toDateText(date);
  return Platform.OS === 'ios' ? text.replace(/^(..)\.(..)\.(.+)$/, '$1. $2.  $3.') : text;
};

const durationUnits = [
  { size: 3600, one: 'Stunde', many: 'Stunden' },
  { size: 60, one: 'Minute', many: 'Minuten' },
  { size: 1, one: 'Sekunde', many: 'Sekunden' },
];

/** "1 Stunde, 5 Minuten", built by hand because not every phone's engine has German units. */
export const readDurationHumanize = (milliseconds: number): string => {
  let rest = Math.max(0, Math.round(milliseconds / 1000));
  const parts: string[] = [];
  for (const { size, one, many } of durationUnits) {
    const count = Math.floor(rest / size);
    rest -= count * size;
    if (count > 0) parts.push(`${count} ${count === 1 ? one : many}`);
  }
  return parts.join(', ') || '0 Sekunden';
};

export const escapeQuotes = (text: string): string => text.replace('&quot;', '');

/** The props that hide a view or, with `hidden` false, show it again. */
export const getA11yHiddenProps = (hidden: boolean): A11yHiddenProps => ({
  accessibilityElementsHidden: hidden,
  importantForAccessibility: hidden ? 'no-hide-descendants' : 'yes',
  // React Native for the web supports only this property.
  ...(Platform.OS === 'web' ? { 'aria-hidden': hidden } : null),
});

const HIDDEN: A11yHiddenProps = Platform.select<A11yHiddenProps>({
  ios: { accessibilityElementsHidden: true },
  web: { importantForAccessibility: 'no-hide-descendants', 'aria-hidden': true },
  default: { importantForAccessibility: 'no-hide-descendants' },
});

export const setNotAccessible = (): A11yHiddenProps => HIDDEN;

/** Moves the screen-reader focus; false when there is nothing to move it to. */
export const setAccessibilityFocus = (
  element: A11yElement | null | undefined,
  options?: FocusOptions,
): boolean => {
  try {
    return element != null && accessibility.setFocus({ current: element }, options);
  } catch {
    return false;
  }
};

/** Moves the screen-reader focus once the screen has settled. The returned function cancels this. */
export const focusSoon = (
  getElement: () => A11yElement | null | undefined,
  delayMs = 300,
  options?: FocusOptions,
): (() => void) => {
  const timer = setTimeout(() => setAccessibilityFocus(getElement(), options), delayMs);
  return () => clearTimeout(timer);
};

let withdrawOffer = (): void => undefined;

/**
 * Like `focusSoon`, but the listener may have moved the focus meanwhile, and then keeps it. Only the
 * latest offer counts: a page that has just opened makes way for what has been chosen on it.
 */
export const offerFocus = (getElement: () => A11yElement | null): (() => void) => {
  withdrawOffer();
  withdrawOffer = focusSoon(() => (accessibility.isFocusFree() ? getElement() : null));
  return withdrawOffer;
};
