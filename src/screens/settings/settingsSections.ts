/*
 * Turns the station's settings document into the sections that the screen draws. Each element is
 * first merged with the app's static entry and its texts, then the items are shared out to the
 * sections in the station's order. What the app doesn't know, what the device doesn't need and
 * sections left empty are dropped on the way.
 */
import { type EbboConfig, type SettingsElementTexts } from '@/config/types';
import { deviceFacts } from '@/platform/deviceFacts';
import { settingsConfigStatic, type SettingsType } from './settingsConfigStatic';

/** A switch within another setting. */
export type SettingsChild = NonNullable<SettingsElementTexts['items']>[number] & {
  /** The value of a switch that the app doesn't know. */
  value?: boolean;
};

export type SettingsItem = { id: string } & Partial<
  Omit<SettingsElementTexts, 'items'> & {
    type: SettingsType;
    icon: string;
    sectionId: string;
    position: number;
    items: SettingsChild[];
  }
>;

export type SettingsSection = { id: string; displayName?: string; elements: SettingsItem[] };

type Texts = Pick<
  EbboConfig['screenConfiguration']['settingsScreen'],
  'settingsSectionsTexts' | 'settingsElementsTexts'
>;

/** iOS handles both by itself. */
const NOT_ON_IOS: readonly string[] = ['BATTERYMANAGEMENT', 'DISABLEANIMATIONS'];

const isOnDevice = ({ id }: SettingsItem): boolean =>
  deviceFacts.os !== 'ios' || !NOT_ON_IOS.includes(id);

/**
 * Positions 9 and 20 give -11, so 9 comes first. A missing position counts as the highest number
 * and goes last. Two missing ones give 0 and keep their order; with `Infinity` the result would be
 * NaN.
 */
const byPosition = (a: SettingsItem, b: SettingsItem): number =>
  (a.position ?? Number.MAX_VALUE) - (b.position ?? Number.MAX_VALUE);

/** Combines the app's settings with the station's order and texts. */
export const buildSettingsSections = (
  { settingsSections, settingsElements }: EbboConfig['settingsConfiguration'],
  { settingsSectionsTexts, settingsElementsTexts }: Texts,
): SettingsSection[] => {
  const items = Object.entries(settingsElements).flatMap(([id, element]): SettingsItem[] => {
    // Without the check for an own key, an id such as 'constructor' would find an inherited
    // function and pass as known.
    const known = Object.hasOwn(settingsConfigStatic, id) ? settingsConfigStatic[id] : undefined;
    return known ? [{ id, ...known, ...element, ...settingsElementsTexts[id] }] : [];
  });
  // `filter` makes a new array for each section, so sorting in place leaves `items` untouched.
  return settingsSections
    .map((id) => ({
      id,
      ...settingsSectionsTexts[id],
      elements: items.filter((item) => item.sectionId === id && isOnDevice(item)).sort(byPosition),
    }))
    .filter(({ elements }) => elements.length > 0);
};
