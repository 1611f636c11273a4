import { openUrl } from '@/components/links/openUrl';
import { type SideMenuItem } from '@/config/types';
import { type LocalEntry, type SideMenuEntry, type SideMenuNavigation } from './sideMenuConfig';

type Labels = Readonly<Record<string, string | undefined>>;

/** A page of the app is preferred to the same page on the station's site. */
const makePress = (entry: SideMenuEntry) => {
  const { navigateto, params, externalLink, onPress } = entry;
  if (navigateto) return ({ navigate }: SideMenuNavigation) => navigate(navigateto, params);
  if (externalLink) return () => openUrl(externalLink);
  return onPress;
};

/** The configured rows in their order, without those that the app doesn't know. */
export const buildSideMenu = (
  configured: readonly SideMenuItem[],
  known: readonly LocalEntry[],
  labels: Labels,
): SideMenuEntry[] =>
  configured.flatMap(({ id }) => {
    // A row that the station lists twice is the same row both times.
    const remote = configured.find((item) => item.id === id);
    const local = known.find((item) => item.id === id);
    if (!local) return [];
    const entry = { displayText: id, ...remote, ...local };
    return [{ ...entry, displayText: labels[id] || entry.displayText, onPress: makePress(entry) }];
  });

const getCategory = ({ categoryId, categoryLabel }: SideMenuEntry): string | undefined =>
  categoryId ?? categoryLabel;

type SideMenuGroup = { heading?: string; entries: SideMenuEntry[]; firstIndex: number };

/** Groups the rows by category, each below its heading; the first ones may have none. */
export const groupEntries = (
  entries: readonly SideMenuEntry[],
  labels: Labels,
): SideMenuGroup[] => {
  const groups: SideMenuGroup[] = [];
  entries.forEach((entry, index) => {
    const category = getCategory(entry);
    const previous = entries[index - 1];
    if (previous && getCategory(previous) === category) {
      groups.at(-1)?.entries.push(entry);
      return;
    }
    // The station can hide a heading with an empty text.
    const heading = labels[category ?? ''] ?? entry.categoryLabel ?? category;
    groups.push({ heading, entries: [entry], firstIndex: index });
  });
  return groups;
};
