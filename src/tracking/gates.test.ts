/*
 * Checks that a start is refused when its services lack the tracking section, and that this no
 * longer matters once a start has succeeded.
 */
import { getLocalEbboConfig } from '@/config/localProfile';
import { type EndpointConfiguration } from '@/config/types';
import { prepareAnalytics } from './gates';

test('the first start fails if its document has services but no tracking section', () => {
  const { trackingConfiguration, ...services } = getLocalEbboConfig().endpointConfiguration;
  const start = (endpointConfiguration?: object) => () =>
    prepareAnalytics({ endpointConfiguration: endpointConfiguration as EndpointConfiguration });
  expect(start(services)).toThrow('trackingConfiguration');
  expect(start({ ...services, trackingConfiguration })).not.toThrow();
  // Passes because the start before it set the module's flag; the order counts.
  expect(start(services)).not.toThrow();
});
