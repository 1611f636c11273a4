import { useTheme } from '@/theme/theme';

/** For drawings: the station's two colours, and the page's own colour for details on them. */
export const usePaint = () => {
  const { foreground, secondaryColor, appBackground } = useTheme().colors;
  return { line: foreground, accent: secondaryColor, paper: appBackground };
};
