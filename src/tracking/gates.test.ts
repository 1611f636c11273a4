import { updateEbboConfig } from '@/config/ebboConfigSlice';
import { getLocalEbboConfig } from '@/config/localProfile';
import { type EndpointConfiguration } from '@/config/types';
import { store } from '@/store/store';
import { prepareAnalytics } from './gates';

test('a start whose configuration has no tracking section fails', () => {
  const { trackingConfiguration: _, ...services } = getLocalEbboConfig().endpointConfiguration;
  store.dispatch(updateEbboConfig({ endpointConfiguration: services as EndpointConfiguration }));
  expect(prepareAnalytics).toThrow();
});
