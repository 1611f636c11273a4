import { cleanup } from '@testing-library/react';
import { updateEbboConfig } from '@/config/ebboConfigSlice';
import { getEndpointConfig } from '@/config/getters';
import { store } from '@/store/store';
import { type Services, startServices } from '../../../services/server';
import { queryClient } from '../queryClient';

const SERVICE = '/ContentDeliveryServicev2';

type ServiceRequest = { path: string; query: Record<string, string> };

/**
 * Runs the real content service for the tests of a file, and connects the app to it. Needs the test
 * environment in `src/testing/fetchEnvironment.js`.
 */
export const runContentService = () => {
  let services: Services;
  const getUrl = (): string => `${services.url}${SERVICE}`;

  /** Forgets all requests and answers. */
  const reset = (): Promise<Response> => fetch(`${services.url}/__scenario`, { method: 'DELETE' });

  // The first answers are slow, because the services create all their data for them.
  jest.setTimeout(60_000);

  beforeAll(async () => {
    services = await startServices({ port: 0 });
    const endpoints = getEndpointConfig();
    const ContentDeliveryService = { ...endpoints.ContentDeliveryService, url: getUrl() };
    store.dispatch(
      updateEbboConfig({ endpointConfiguration: { ...endpoints, ContentDeliveryService } }),
    );
  });

  afterEach(async () => {
    cleanup();
    queryClient.clear();
    await reset();
  });

  afterAll(() => services.close());

  return {
    getUrl,
    reset,
    /** Sets the answer to every path that begins with `path`, for the next `times` requests. */
    answer: (path: string, reply: object, times?: number): Promise<Response> =>
      fetch(`${services.url}/__scenario`, {
        method: 'POST',
        body: JSON.stringify({ match: { path: `${SERVICE}/${path}` }, reply, times }),
      }),
    /** The requests whose path begins with `path`. */
    getRequests: async (path: string): Promise<ServiceRequest[]> => {
      const response = await fetch(`${services.url}/__requests?path=${SERVICE}/${path}`);
      const requests = (await response.json()) as ServiceRequest[];
      return requests.map((request) => ({
        ...request,
        path: request.path.slice(SERVICE.length + 1),
      }));
    },
  };
};
