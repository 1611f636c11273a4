/*
 * Builds three parts of a station profile from short lists: the side menu, the settings and the
 * tabs. The functions are pure and share no state, so a profile may call them in whatever order it
 * likes. Array order is kept throughout, so the caller's lists decide the order of entries and
 * tabs.
 */
import { SERVICES_URL } from '@/config/buildSettings';
import { type EbboConfig, type SettingsElement, type SideMenuItem } from '@/config/types';

/** The entries of the side menu, by group. */
export type SideMenuGroups = { top: string[]; settings: string[]; help: string[] };

/**
 * Returns new items in the order of the ids. An empty list gives no items, so its category does
 * not turn up in the menu data.
 */
const withCategory = (ids: string[], categoryId: string): SideMenuItem[] =>
  ids.map((id) => ({ id, categoryId }));

/**
 * Top entries get no categoryId, while the other two groups do. The result is one flat list in the
 * order top, settings, help.
 */
export const createSideMenu = (stationKey: string, groups: SideMenuGroups): SideMenuItem[] => {
  // Keyed by menu id. With the station key 'vivanto', 'hilfe' gives SERVICES_URL plus
  // '/website/vivanto/hilfe'; the other three addresses do not depend on the station.
  const pages: Record<string, string> = {
    hilfe: `${SERVICES_URL}/website/${stationKey}/hilfe`,
    barrierefreiheit: `${SERVICES_URL}/barrierefreiheit`,
    impressum: `${SERVICES_URL}/impressum`,
    dataProtection: `${SERVICES_URL}/datenschutz`,
  };
  // Only help entries are looked up in pages. There 'impressum' gains an externalLink, while
  // 'onboarding' has no page and stays as it is. The same id under top or settings would get no
  // link.
  return [
    ...groups.top.map((id) => ({ id })),
    ...withCategory(groups.settings, 'category_settings'),
    ...withCategory(groups.help, 'category_help_legal').map((item) =>
      pages[item.id] ? { ...item, externalLink: pages[item.id] } : item,
    ),
  ];
};

/**
 * The station's own elements are spread last, so one with a shared key such as TRACKING replaces
 * that whole element. Nothing is merged field by field, so sectionId and position have to be given
 * again.
 */
export const createSettings = (
  own: Record<string, SettingsElement>,
): EbboConfig['settingsConfiguration'] => ({
  settingsSections: ['livestream', 'personalize', 'streaming', 'general'],
  settingsElements: {
    DISABLEWIFIPLAYBACK: { sectionId: 'streaming', position: 10 },
    OFFLINEAUDIOWIFI: { sectionId: 'streaming', position: 20 },
    STREAMQUALITY: { sectionId: 'streaming', position: 30 },
    BATTERYMANAGEMENT: { sectionId: 'streaming', position: 35 },
    TRACKING: { sectionId: 'general', position: 20 },
    ...own,
  },
});

/** Route names with their labels, from left to right. */
export const createTabs = (tabs: [routeName: string, label: string][]) => ({
  tabs: tabs.map(([routeName, label]) => ({ routeName, visible: true, label, active: true })),
});
