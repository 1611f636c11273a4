import { getLocalEbboConfig } from './localProfile';
import { type EbboConfig } from './types';

/** One result per object: screens that read the same document get the same parts. */
const remember = <Part extends object>(complete: (part: Part) => Part): ((part: Part) => Part) => {
  const known = new WeakMap<Part, Part>();
  return (part) => {
    const result = known.get(part) ?? complete(part);
    known.set(part, result);
    return result;
  };
};

/** The held record itself when it lacks nothing. */
const fillMissing = <Fields extends object>(
  held: Fields,
  builtIn: Fields,
  except: readonly (keyof Fields)[] = [],
): Fields => {
  const missing = (Object.keys(builtIn) as (keyof Fields)[]).filter(
    (key) => held[key] == null && builtIn[key] != null && !except.includes(key),
  );
  return missing.length === 0
    ? held
    : { ...held, ...Object.fromEntries(missing.map((key) => [key, builtIn[key]])) };
};

type Members = Record<string, object>;

/** Fills a record of records: whole entries and, where `deepen` says so, what stands in them. */
const fillMembers = (
  held: Members,
  builtIn: Members,
  deepen: (entry: object, builtInEntry: object, name: string) => object,
  except: readonly string[] = [],
): Members => {
  const entries = Object.entries(fillMissing(held, builtIn, except));
  const deepened = entries.map(([name, entry]): [string, object] => {
    const builtInEntry = builtIn[name];
    return [
      name,
      builtInEntry && entry !== builtInEntry ? deepen(entry, builtInEntry, name) : entry,
    ];
  });
  const isUnchanged =
    deepened.length === Object.keys(held).length &&
    deepened.every(([name, entry]) => held[name] === entry);
  return isUnchanged ? held : Object.fromEntries(deepened);
};

const completeScreens = remember<EbboConfig['screenConfiguration']>(
  (screens) =>
    fillMembers(
      screens as unknown as Members,
      getLocalEbboConfig().screenConfiguration as unknown as Members,
      (group, builtInGroup) => fillMissing(group, builtInGroup),
    ) as unknown as EbboConfig['screenConfiguration'],
);

type Service = { endpoints?: object };

const completeService = (service: Service, builtIn: Service, name: string): object => {
  if (name === 'configFlags') return fillMissing(service, builtIn);
  if (!builtIn.endpoints) return service;
  const endpoints = fillMissing(service.endpoints ?? {}, builtIn.endpoints);
  return endpoints === service.endpoints ? service : { ...service, endpoints };
};

const completeEndpoints = remember<EbboConfig['endpointConfiguration']>(
  (services) =>
    fillMembers(
      services as unknown as Members,
      getLocalEbboConfig().endpointConfiguration as unknown as Members,
      completeService,
      // Without it the app must not start: usage would be counted for nobody.
      ['trackingConfiguration'],
    ) as unknown as EbboConfig['endpointConfiguration'],
);

/**
 * The document as readers get it. A station's document may lack texts, endpoints or flags that
 * this version of the app reads; the build's own profile stands in for them.
 */
export const completeConfig = remember<EbboConfig>((held) => {
  // Whether reports are wanted is the station's decision alone, so its absence stays visible.
  const config = fillMissing(held, getLocalEbboConfig(), ['sentryConfiguration']);
  const screenConfiguration = completeScreens(config.screenConfiguration);
  const endpointConfiguration = completeEndpoints(config.endpointConfiguration);
  const isUnchanged =
    screenConfiguration === config.screenConfiguration &&
    endpointConfiguration === config.endpointConfiguration;
  return isUnchanged ? config : { ...config, screenConfiguration, endpointConfiguration };
});
