import { type ComponentType } from 'react';
import { useObservable } from '@/signals/useObservable';
import { type TemplateMap, useTemplate } from '@/theme/templates';
import { BaseSplash } from './BaseSplash';
import { SplashScreenIsLoadingIndicator } from './subjects';

export type StationSplashProps = { loading: boolean };

const splashes: TemplateMap<ComponentType<StationSplashProps>> = { base: BaseSplash };

/** The splash of the current station. */
export const Splash = () => {
  const StationSplash = useTemplate(splashes);
  const loading = useObservable(
    SplashScreenIsLoadingIndicator,
    SplashScreenIsLoadingIndicator.value,
  );
  return <StationSplash loading={loading} />;
};
