import { getContrast } from '@/theme/contrast';
import { type Theme } from '@/theme/types';

const getColor = ({ id, colors }: Theme): string => {
  if (id === 'vivanto') return colors.primaryColor;
  return id === 'orbela' ? colors.activityColor : colors.secondaryColor;
};

/** The colours of a running timer; a light accent is only legible on a dark ground. */
export const getTimerColors = (theme: Theme): { color: string; backgroundColor?: string } => {
  const { appBackground, foreground } = theme.colors;
  const color = getColor(theme);
  return getContrast(color, foreground) > getContrast(color, appBackground)
    ? { color, backgroundColor: foreground }
    : { color };
};
