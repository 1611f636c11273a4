/**
 * Runs in the browser's page as a separate script while the app's code loads. It requests the data
 * of the first page early, and the app uses these answers. If the configuration has changed the
 * addresses, the app sends its own requests.
 */
import { getEndpointUrl } from '@/api/addresses';
import { askEarly, isAnswerWaiting } from '@/api/earlyAnswers';
import { getHTTPS } from '@/api/https';
import { type OverviewDocument } from '@/api/model';
import { FIRST_PAGE_SIZE, getPageAddress } from '@/api/sectionAddress';
import { station } from '@/config/buildConstants';
import { getDefaultEbboConfigPath } from '@/config/documentAddress';
import { createContentService, radioAPI } from '@/config/profiles/shared/contentServices';
import { stationPages } from '@/config/profiles/shared/stationPages';
import { toDay } from '@/config/stationTime';

const askForRows = async (): Promise<void> => {
  const { url, endpoints } = createContentService(stationPages[station]);
  const address = getHTTPS(getEndpointUrl(url, endpoints.getDiscoverNG?.path));
  const answer = await askEarly(address);
  const { data = [] } = (await answer.clone().json()) as OverviewDocument;
  // If the answer was taken already, the app runs from the cache and requests the rows itself.
  if (!isAnswerWaiting(address)) return;
  for (const { apiUrl } of data) {
    if (apiUrl) void askEarly(getHTTPS(getPageAddress(apiUrl, 1, FIRST_PAGE_SIZE, true)));
  }
};

const askForStreams = (): Promise<unknown> => {
  const path = radioAPI.endpoints.livestreams?.path.replace('{station}', station);
  return askEarly(getHTTPS(getEndpointUrl(radioAPI.url, path, [], {}, {})));
};

void askEarly(getHTTPS(getDefaultEbboConfigPath()));
// The app asks for what is missing, and reports it.
askForRows().catch(() => undefined);
askForStreams().catch(() => undefined);

// The first use of a time zone blocks a slow phone for up to a fifth of a second, so it waits until
// the station's logo is visible.
requestAnimationFrame(() => setTimeout(() => toDay(Date.now())));
