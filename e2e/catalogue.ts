import { buildCatalogue } from '../services/data/content/catalogue';

/** The station's documents. Their ids and titles don't depend on the services' address. */
export const { documents, shelf } = buildCatalogue({
  station: 'orbela',
  baseUrl: 'http://localhost',
  now: Date.now(),
});

/** The id of an audio. */
export const episode = shelf.programmes[0]?.episodes[0]?.uuid ?? '';
