/*
 * Turns the name or path of a configured endpoint, together with its values, into a complete
 * address. Content endpoints are looked up by name at each call, so a changed configuration
 * applies from the next address on. `getContentAddress` serves paths whose values are listed in
 * `params`, `getContentEndpointUrl` those with placeholders. The radio functions get their base
 * address and template from the caller.
 */
import { bubbleError, stringify } from '@radio/toolkit';
import { getContentDeliveryService } from '@/config/getters';
import {
  extendPath,
  getEndpointUrl,
  type PathValues,
  type QueryMap,
  requireValues,
  toQuery,
  toSegment,
} from './addresses';

const findContentEndpoint = (endpointName: string) => {
  const { url, endpoints } = getContentDeliveryService();
  const endpoint = endpoints[endpointName];
  if (!endpoint) {
    throw new Error(`No such endpoint: ${endpointName}`);
  }
  return { url, endpoint };
};

/** An endpoint of the content service by its name in the configuration. */
export const getContentAddress = (
  endpointName: string,
  values: PathValues,
  query?: QueryMap,
): string => {
  const { url, endpoint } = findContentEndpoint(endpointName);
  return getEndpointUrl(url, endpoint.path, endpoint.params, values, query);
};

interface ContentEndpointRequest {
  endpointName: string;
  paramValues?: PathValues;
  queryParamValues?: QueryMap;
}

/** For endpoints of the content service whose path contains placeholders such as "{id}". */
export const getContentEndpointUrl = ({
  endpointName,
  paramValues = {},
  queryParamValues = {},
}: ContentEndpointRequest): string => {
  const { url: address, endpoint } = findContentEndpoint(endpointName);
  // The match is greedy within a segment, so a segment can hold only one placeholder: "{a}-{b}"
  // would be read as a single name. The number 0, null and an empty string count as missing.
  const path = endpoint.path.replace(/\{([^/]+)\}/g, (_match, name: string) => {
    if (!paramValues[name]) {
      throw new Error(`Missing param value ${name} for endpoint ${endpointName}`);
    }
    return toSegment(paramValues[name]);
  });
  // The caller's values win over the defaults, even when they are undefined, which the next check
  // then reports if the parameter is required.
  const query: QueryMap = { ...endpoint.defaultQueryParams, ...queryParamValues };
  const missing = endpoint.queryParams?.find((name) => !query[name]);
  if (missing !== undefined) {
    throw new Error(`Missing query param value ${missing} for endpoint ${endpointName}`);
  }
  const url = extendPath(address, path);
  url.search = toQuery(query);
  return url.toString();
};

export const urlTemplateCompiler = (template: string, values: PathValues): string => {
  try {
    return template.replace(/\{(.*?)\}/g, (_match, name: string) => {
      // An own value of null is accepted and written as "not defined"; only an absent name fails.
      // Inherited names such as "constructor" don't count as values.
      if (!Object.hasOwn(values, name)) {
        throw new Error(`No value for ${name}`);
      }
      const value = values[name];
      return value === null ? 'not defined' : toSegment(value);
    });
  } catch (error) {
    return bubbleError(error, {
      message: 'Error while compiling urlTemplateString',
      extra: {
        file: 'api',
        location: 'urlTemplateCompiler',
        urlPlaceholder: template,
        data: stringify(values),
      },
    });
  }
};

/** For the radio interface, where a stream may have its own address. */
export const getEndpointUrlFullPath = (
  address: string,
  path: string | undefined,
  params: readonly string[],
  values?: PathValues,
  query?: QueryMap,
  otherAddress?: string,
  keepPath = false,
): string => {
  if (!path) {
    throw new Error(`No such endpoint: ${address} `);
  }
  requireValues(params, values ?? {}, address, path);
  const base = otherAddress || address;
  // With `keepPath` the base address stays as it is and the template isn't filled. Otherwise the
  // filled path is added, or nothing if there are no values.
  const url = keepPath
    ? new URL(base)
    : extendPath(base, values ? urlTemplateCompiler(path, values) : '');
  // An empty query object still clears the address's own query; only leaving the argument out
  // skips this step.
  if (query) {
    url.search = toQuery(query);
  }
  return url.toString();
};
