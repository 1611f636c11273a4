/*
 * Answers requests for road messages, jam totals and road blocks, computed for the current moment
 * of the service's clock. Routes by state go through one wrapper that checks the region, while the
 * area route reads its corners from the query.
 */
import { fresh, refuse } from '../answers';
import { now } from '../clock';
import type { Route, ServiceReply, ServiceRequest } from '../http';
import { jamsAt, roadBlocksAt, streetsAt, streetsWithin } from '../traffic/messages';

/** The service knows one region. */
const REGION = 'D.NW';

/**
 * A region other than REGION gets an empty 204, not an error. The clock is read per request, not
 * when the routes are built.
 */
const ofRegion =
  (read: (at: number) => unknown) =>
  ({ params }: ServiceRequest): ServiceReply =>
    params.region === REGION ? fresh(read(now())) : { status: 204 };

const withinArea = ({ query }: ServiceRequest): ServiceReply => {
  // The first corner is the south-west one, the second the north-east one; swapped corners match
  // no road. A missing value parses to NaN and is refused below.
  const [south, west, north, east] = ['lat1', 'lon1', 'lat2', 'lon2'].map((name) =>
    Number.parseFloat(query.get(name) ?? ''),
  ) as [number, number, number, number];
  const box = { south, west, north, east };
  if (Object.values(box).some(Number.isNaN)) {
    return refuse(400, 'An area has two corners');
  }
  return fresh(streetsWithin(box, now()));
};

const below = '/VerkehrRestWS';

export const routes: Route[] = [
  {
    method: 'GET',
    path: `${below}/messages/getByState/:region`,
    handle: ofRegion((at) => ({ region: REGION, streets: streetsAt(at) })),
  },
  {
    method: 'GET',
    path: `${below}/trafficJam/getCountInState/:region`,
    handle: ofRegion((at) => ({ totalTrafficJamsLength: jamsAt(at) })),
  },
  {
    method: 'GET',
    path: `${below}/messages/getRoadBlocks`,
    handle: () => fresh(roadBlocksAt(now())),
  },
  { method: 'GET', path: `${below}/messages/getWithinArea`, handle: withinArea },
];
