import { useEffect, useEffectEvent, useRef } from 'react';
import { statusBar } from '@/platform/statusBar';
import { useHasInetConnection } from '@/signals/connectivity';
import { getLuminance } from '@/theme/contrast';
import { type TemplateMap, useTemplate } from '@/theme/templates';
import { useTheme } from '@/theme/theme';

type BarStyle = 'light-content' | 'dark-content';
type TemplateProps = { barStyle: BarStyle; isOffline: boolean };
type Template = (props: TemplateProps) => React.JSX.Element | null;

/** Sets the style of the system's status bar while mounted; the newest one wins. */
const useStatusBar = (barStyle: BarStyle): void => {
  const style = barStyle === 'light-content' ? 'light' : 'dark';
  const entry = useRef<ReturnType<typeof statusBar.push>>(undefined);
  const push = useEffectEvent(() => statusBar.push({ style }));
  useEffect(() => {
    const pushed = push();
    entry.current = pushed;
    return () => pushed.pop();
  }, []);
  // Replaced in its place: pushed anew, it would win over newer ones.
  useEffect(() => entry.current?.replace({ style }), [style]);
};

/** While offline the status bar lies on a strip in the error colour, so its text is light. */
export const CustomStatusBarTemplate = ({ barStyle, isOffline }: TemplateProps) => {
  useStatusBar(isOffline ? 'light-content' : barStyle);
  return null;
};

export const CustomStatusBarVivantoTemplate = ({ isOffline }: TemplateProps) => (
  <CustomStatusBarTemplate barStyle="light-content" isOffline={isOffline} />
);

const templates: TemplateMap<Template> = {
  base: CustomStatusBarTemplate,
  vivanto: CustomStatusBarVivantoTemplate,
};

/** Keeps the system's status bar readable, and turns it into an alert strip while offline. */
export const CustomStatusBar = ({ forceBarStyle }: { forceBarStyle?: BarStyle }) => {
  const { appBackground } = useTheme().colors;
  const Template = useTemplate(templates);
  const isOffline = !useHasInetConnection();
  const fitting = getLuminance(appBackground) < 0.5 ? 'light-content' : 'dark-content';
  return <Template barStyle={forceBarStyle ?? fitting} isOffline={isOffline} />;
};
