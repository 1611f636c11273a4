import { NavigationContext } from '@react-navigation/native';
import { type ReactNode, use } from 'react';
import { openPage } from '@/signals/pages';
import { type DetailParams } from '@/signals/routes';

type Open = (screen: keyof DetailParams, params?: object) => void;
type PushAction = { payload: { name: keyof DetailParams; params?: object } };

/**
 * For content above the tabs, such as the player or a story, and for tabs with a single page: links
 * must open their page inside a tab that can show it.
 */
export const PagesInTab = ({ children }: { children: ReactNode }) => {
  const navigation = use(NavigationContext);
  const open = openPage as Open;
  const redirected = {
    ...navigation,
    navigate: open,
    dispatch: ({ payload }: PushAction) => open(payload.name, payload.params),
  } as unknown as typeof navigation;
  return <NavigationContext value={redirected}>{children}</NavigationContext>;
};
