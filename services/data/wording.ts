import { stations } from './content/stations';

/** Replaces "[du|Sie]" in a shared text by the station's form of address. */
export const wordingOf =
  (station: string) =>
  (text: string): string =>
    text.replace(/\[([^|\]]*)\|([^\]]*)\]/g, (_choice, informal: string, formal: string) =>
      stations[station]?.isFormal ? formal : informal,
    );
