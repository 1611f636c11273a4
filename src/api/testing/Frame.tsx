import { NavigationContext, NavigationRouteContext } from '@react-navigation/native';
import { QueryClientProvider } from '@tanstack/react-query';
import { type ComponentProps, type ReactNode } from 'react';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { store } from '@/store/store';
import { queryClient } from '../queryClient';

type FrameProps = { children: ReactNode };

const metrics = {
  frame: { x: 0, y: 0, width: 390, height: 844 },
  insets: { top: 0, left: 0, right: 0, bottom: 0 },
};

/** What surrounds every component of the app; tests pass it as `wrapper`. */
export const Frame = ({ children }: FrameProps) => (
  <SafeAreaProvider initialMetrics={metrics}>
    <Provider store={store}>
      <QueryClientProvider client={queryClient}>{children}</QueryClientProvider>
    </Provider>
  </SafeAreaProvider>
);

type Navigation = ComponentProps<typeof NavigationContext>['value'];

const inFront: object = { isFocused: () => true, addListener: () => () => undefined };

/** The same on a page in front, with as much more of its navigation as the test needs. */
export const onPage = (navigation: object, name = 'Discover', params?: object) => {
  const Page = ({ children }: FrameProps) => (
    <Frame>
      <NavigationContext value={{ ...inFront, ...navigation } as Navigation}>
        <NavigationRouteContext value={{ key: name, name, params }}>
          {children}
        </NavigationRouteContext>
      </NavigationContext>
    </Frame>
  );
  return Page;
};
