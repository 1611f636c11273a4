import { stations } from './content/stations';

/** "[du|Sie]" in a shared text becomes the form that a station addresses its listeners with. */
export const wordingOf =
  (station: string) =>
  (text: string): string =>
    text.replace(/\[([^|\]]*)\|([^\]]*)\]/g, (_choice, informal: string, formal: string) =>
      stations[station]?.isFormal ? formal : informal,
    );
