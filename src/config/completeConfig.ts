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

const kindOf = (value: unknown): string => (Array.isArray(value) ? 'list' : typeof value);

/** A text where a record belongs would stop the first screen that reads it, just as nothing would. */
const isUsable = (value: unknown, builtIn: unknown): boolean =>
  value != null && (typeof builtIn !== 'object' || kindOf(value) === kindOf(builtIn));

/** The held record itself when it lacks nothing. */
const fillMissing = <Fields extends object>(
  held: Fields,
  builtIn: Fields,
  except: readonly (keyof Fields)[] = [],
): Fields => {
  const missing = (Object.keys(builtIn) as (keyof Fields)[]).filter(
    (key) => builtIn[key] != null && !isUsable(held[key], builtIn[key]) && !except.includes(key),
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
): Members => {
  const entries = Object.entries(fillMissing(held, builtIn));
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
    ) as unknown as EbboConfig['endpointConfiguration'],
);

/** Sections of which every member is needed. Others are maps, or their readers bear a gap. */
type Frame =
  'tabConfiguration_v2' | 'settingsConfiguration' | 'profileConfiguration' | 'trafficConfiguration';

const completeFrame = <Name extends Frame>(name: Name) =>
  remember<EbboConfig[Name]>((section) => fillMissing(section, getLocalEbboConfig()[name]));

const within =
  <Name extends keyof EbboConfig>(
    name: Name,
    complete: (section: EbboConfig[Name]) => EbboConfig[Name],
  ) =>
  (config: EbboConfig): EbboConfig => {
    const section = complete(config[name]);
    return section === config[name] ? config : { ...config, [name]: section };
  };

const steps = [
  within('screenConfiguration', completeScreens),
  within('endpointConfiguration', completeEndpoints),
  within('tabConfiguration_v2', completeFrame('tabConfiguration_v2')),
  within('settingsConfiguration', completeFrame('settingsConfiguration')),
  within('profileConfiguration', completeFrame('profileConfiguration')),
  within('trafficConfiguration', completeFrame('trafficConfiguration')),
];

/**
 * The document as readers get it. A station's document may lack texts, endpoints or flags that
 * this version of the app reads; the build's own profile stands in for them.
 */
export const completeConfig = remember<EbboConfig>((held) =>
  steps.reduce(
    (config, complete) => complete(config),
    // Whether reports are wanted is the station's decision alone, so its absence stays visible.
    fillMissing(held, getLocalEbboConfig(), ['sentryConfiguration']),
  ),
);
