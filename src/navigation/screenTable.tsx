import { type ComponentType, createContext, type ReactNode, useContext } from 'react';
import { type CDSDocument } from '@/api/model';
import { type RouteName } from '@/signals/routes';
import { CalmPage } from './CalmPage';

/**
 * Maps routes to screens. The app passes it in, because screens depend on navigation and not the
 * other way round. A route without a screen shows an empty page.
 */
export type ScreenTable = Partial<Record<RouteName, ComponentType>> & {
  MiniPlayer?: ComponentType;
  MaxiPlayerModal?: ComponentType;
  /** The last songs of the current stream. */
  PlaylistPreview?: ComponentType;
  TrafficHeaderComponent?: ComponentType<{ a11yIndexLabel?: string }>;
  WeatherHeaderComponent?: ComponentType<{ a11yIndexLabel?: string }>;
  /** Related content below a document. */
  RelatedContent?: ComponentType<{ item: CDSDocument; paddingHorizontal?: number }>;
};

const ScreenTableContext = createContext<ScreenTable>({});

export const ScreenTableProvider = (props: { screens: ScreenTable; children: ReactNode }) => (
  <ScreenTableContext value={props.screens}>{props.children}</ScreenTableContext>
);

export const useScreenTable = (): ScreenTable => useContext(ScreenTableContext);

export const useScreens = (): ((name: RouteName) => ComponentType) => {
  const screens = useScreenTable();
  return (name) => screens[name] ?? CalmPage;
};
