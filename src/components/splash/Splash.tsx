import { type ComponentType } from 'react';
import { useSubject } from '@/signals/useSubject';
import { type TemplateMap, useTemplate } from '@/theme/templates';
import { BaseSplash } from './BaseSplash';
import { SplashScreenIsLoadingIndicator } from './subjects';

export type StationSplashProps = { loading: boolean };

const splashes: TemplateMap<ComponentType<StationSplashProps>> = { base: BaseSplash };

/** The splash of the current station. */
export const Splash = () => {
  const StationSplash = useTemplate(splashes);
  const loading = useSubject(SplashScreenIsLoadingIndicator);
  return <StationSplash loading={loading} />;
};
