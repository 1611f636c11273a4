import { getLocalEbboConfig } from '@/config/localProfile';
import { type EndpointConfiguration } from '@/config/types';
import { prepareAnalytics } from './gates';

test('a start whose document has services but no tracking section fails', () => {
  const { trackingConfiguration, ...services } = getLocalEbboConfig().endpointConfiguration;
  const start = (endpointConfiguration?: object) => () =>
    prepareAnalytics({ endpointConfiguration: endpointConfiguration as EndpointConfiguration });
  expect(start(services)).toThrow('trackingConfiguration');
  expect(start({ ...services, trackingConfiguration })).not.toThrow();
  expect(start()).not.toThrow();
});
