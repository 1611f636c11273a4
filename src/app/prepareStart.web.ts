/**
 * Runs in the browser's page as a script of its own, and uses the time until the app's code has
 * come. What the first page shows is fetched beside the code: the app takes what it then asks for;
 * where the station's document has other addresses by now, it asks there itself.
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
  // Code that the browser has kept is here first, and asks for the rows itself.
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

// The station's mark is to be seen first. The first use of a calendar takes the browser long, on a
// slow phone up to a fifth of a second: the app would stand still for it.
requestAnimationFrame(() => setTimeout(() => toDay(Date.now())));
