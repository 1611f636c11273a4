import { buildCatalogue } from '../services/data/content/catalogue';
import { SAMPLES } from '../services/data/content/samples';
import { stationPages } from '../src/config/profiles/shared/stationPages';
import type { Services } from './fixtures';

/** A station's content, as the services send it. */
export const catalogueOf = ({ url }: Pick<Services, 'url'>, station = 'orbela') =>
  buildCatalogue({ station, baseUrl: url, now: Date.now() });

/** The station's documents. Their ids and titles don't depend on the services' address. */
export const { documents, shelf } = catalogueOf({ url: 'http://localhost' });

/** The id of an audio. */
export const episode = shelf.programmes[0]?.episodes[0]?.uuid ?? '';

const DOCUMENT = '/ContentDeliveryServicev2/getDocumentByUuid';

/** Where the app asks for the rows of its first page. */
export const discoverPath = `${DOCUMENT}/${stationPages.orbela.discover}`;

/** The address of a page with a card of each kind in each layout. */
export const getCardsAddress = ({ url }: Services, tab = '/home'): string =>
  `${tab}/uebersicht?apiUrl=${encodeURIComponent(`${url}${DOCUMENT}/${SAMPLES}?app=orbela`)}`;
