import { parseRecord } from '@radio/toolkit';

type LicenceEntry = {
  licenses?: string;
  /** Address of the source code. */
  repository?: string;
  licenseUrl?: string;
  parents?: string;
};

export type LicenceRow = { name: string; version: string; licenseSpecs: LicenceEntry };

/** The publisher's own packages aren't listed. */
const OWN = 'talvoramedia';

const toRow = ([key, licenseSpecs]: [string, LicenceEntry]): LicenceRow => {
  const end = key.lastIndexOf('@');
  return { name: key.slice(0, end).replaceAll('@', ''), version: key.slice(end + 1), licenseSpecs };
};

const byCharacterCode = (a: LicenceRow, b: LicenceRow): number => {
  if (a.name === b.name) return 0;
  return a.name < b.name ? -1 : 1;
};

export const toLicenceRows = (table: Record<string, LicenceEntry>): LicenceRow[] =>
  Object.entries(table)
    .map(toRow)
    .filter(({ name }) => !name.startsWith(OWN))
    .sort(byCharacterCode);

/** Without a build the text is only a placeholder. */
const readTable = (text: string): Record<string, LicenceEntry> =>
  (parseRecord(text) ?? {}) as Record<string, LicenceEntry>;

/** The packages in the app. Their table loads when it is first needed. */
export const parseLicenses = async (): Promise<LicenceRow[]> => {
  const { licencesText } = await import('./licences');
  return toLicenceRows(readTable(licencesText));
};
