/*
 * Picks a splash by the current template and passes on whether the app is loading, so the callers
 * need to know neither.
 */
import { type ComponentType } from 'react';
import { useObservable } from '@/signals/useObservable';
import { type TemplateMap, useTemplate } from '@/theme/templates';
import { NumberedSplash, VivantoSplash } from './AnimatedSplash';
import { BaseSplash } from './BaseSplash';
import { type StationSplashProps } from './SplashFrame';
import { SplashScreenIsLoadingIndicator } from './subjects';

/**
 * Four templates share one component, which finds its own animation and colours through the theme.
 */
const splashes: TemplateMap<ComponentType<StationSplashProps>> = {
  base: BaseSplash,
  vivanto: VivantoSplash,
  qrx2: NumberedSplash,
  qrx3: NumberedSplash,
  qrx4: NumberedSplash,
  qrx5: NumberedSplash,
};

/** The splash of the current station. */
export const Splash = () => {
  const StationSplash = useTemplate(splashes);
  const loading = useObservable(SplashScreenIsLoadingIndicator);
  return <StationSplash loading={loading} />;
};
