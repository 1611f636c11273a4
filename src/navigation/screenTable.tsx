import { type ComponentType, createContext, type ReactNode, useContext } from 'react';
import { type CDSDocument } from '@/api/model';
import { type RouteName } from '@/signals/routes';
import { CalmPage } from './CalmPage';

/**
 * The frame knows the routes, not the screens: the app hands them over, since screens build on
 * navigation and not the other way round. A route without a screen shows an empty page.
 */
export type ScreenTable = Partial<Record<RouteName, ComponentType>> & {
  MiniPlayer?: ComponentType;
  MaxiPlayerModal?: ComponentType;
  /** What the present stream has played last. */
  PlaylistPreview?: ComponentType;
  /** The traffic button of the home page's header. */
  TrafficHeaderComponent?: ComponentType<{ a11yIndexLabel?: string }>;
  /** The weather button beside it. */
  WeatherHeaderComponent?: ComponentType<{ a11yIndexLabel?: string }>;
  /** More to hear or to see after a document. */
  RelatedContent?: ComponentType<{ item: CDSDocument; paddingHorizontal?: number }>;
};

const ScreenTableContext = createContext<ScreenTable>({});

export const ScreenTableProvider = (props: { screens: ScreenTable; children: ReactNode }) => (
  <ScreenTableContext value={props.screens}>{props.children}</ScreenTableContext>
);

export const useScreenTable = (): ScreenTable => useContext(ScreenTableContext);

/** The component of a route. */
export const useScreens = (): ((name: RouteName) => ComponentType) => {
  const screens = useScreenTable();
  return (name) => screens[name] ?? CalmPage;
};
