/*
 * Serves a station's configuration at two addresses, one with the station as a folder and one with
 * it inside the file name; both end in `reply`, so they share the text, the headers and the 404.
 */
import { refuse } from '../answers';
import { configurationOf } from '../configuration';
import type { Route, ServiceReply, ServiceRequest } from '../http';

const environments = ['live', 'stage', 'dev'];

const reply = (station: string, environment: string, { baseUrl }: ServiceRequest): ServiceReply => {
  // The environment is checked against the list but does not change the text.
  const text = environments.includes(environment) ? configurationOf(station, baseUrl) : null;
  if (!text) return refuse(404, 'Unknown station or environment');
  return {
    headers: { 'content-type': 'application/json; charset=utf-8', 'cache-control': 'no-cache' },
    body: text,
  };
};

const mirrored = (request: ServiceRequest): ServiceReply => {
  const { environment = '', file = '' } = request.params;
  // `hfapps-config.orbela.json` gives `orbela`.
  const station = /^hfapps-config\.(\w+)\.json$/.exec(file)?.[1] ?? '';
  return reply(station, environment, request);
};

export const routes: Route[] = [
  {
    method: 'GET',
    path: '/Konfigurationsdateien_Hoerfunk_Apps/:station/:environment/hfapps-config.json',
    handle: (request) =>
      reply(request.params.station ?? '', request.params.environment ?? '', request),
  },
  { method: 'GET', path: '/configuration-mirror/:environment/:file', handle: mirrored },
];
