import type { Route } from './http';
import { routes as basics } from './routes/basics';
import { routes as configuration } from './routes/configuration';
import { routes as content } from './routes/content';
import { routes as live } from './routes/live';
import { routes as liveFilm } from './routes/liveFilm';
import { routes as media } from './routes/media';
import { routes as messenger } from './routes/messenger';
import { routes as pictures } from './routes/pictures';
import { routes as push } from './routes/push';
import { routes as radio } from './routes/radio';
import { routes as storm } from './routes/storm';
import { routes as submissions } from './routes/submissions';
import { routes as traffic } from './routes/traffic';
import { routes as weather } from './routes/weather';
import { routes as website } from './routes/website';

/** All routes of the services; every other path belongs to the web app. */
export const serviceRoutes: Route[] = [
  ...basics,
  ...configuration,
  ...content,
  ...live,
  ...liveFilm,
  ...media,
  ...messenger,
  ...pictures,
  ...push,
  ...radio,
  ...storm,
  ...submissions,
  ...traffic,
  ...weather,
  ...website,
];
