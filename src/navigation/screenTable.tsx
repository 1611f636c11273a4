import { type ComponentType, createContext, type ReactNode, useContext } from 'react';
import { type CDSDocument } from '@/api/model';
import { type RouteName } from '@/signals/routes';

/** Routes whose screens don't come from the table. */
type OwnRoute = 'Home' | 'Discover' | 'PlaylistTab' | 'ProgrammTab' | 'ContactTab' | 'SideMenuTab';

/**
 * Maps routes to screens. The app passes it in, because screens depend on navigation and not the
 * other way round.
 */
export type ScreenTable = Record<Exclude<RouteName, OwnRoute>, ComponentType> & {
  MiniPlayer: ComponentType;
  MaxiPlayerModal: ComponentType;
  /** The last songs of the current stream. */
  PlaylistPreview: ComponentType;
  TrafficHeaderComponent: ComponentType<{ a11yIndexLabel?: string }>;
  WeatherHeaderComponent: ComponentType<{ a11yIndexLabel?: string }>;
  /** Related content below a document. */
  RelatedContent: ComponentType<{ item: CDSDocument; paddingHorizontal?: number }>;
};

const ScreenTableContext = createContext<ScreenTable | undefined>(undefined);

export const ScreenTableProvider = (props: { screens: ScreenTable; children: ReactNode }) => (
  <ScreenTableContext value={props.screens}>{props.children}</ScreenTableContext>
);

export const useScreenTable = (): ScreenTable => {
  const screens = useContext(ScreenTableContext);
  if (!screens) throw new Error('Only the pages know the screens');
  return screens;
};
