import { type OnboardingSlideConfig } from '@/config/types';

type OnboardingConfiguration = Readonly<Record<string, readonly OnboardingSlideConfig[]>>;

/** The slides of all groups that are switched on, in the configuration's order. */
export const getVisibleSlides = (
  configuration: OnboardingConfiguration | null | undefined,
): OnboardingSlideConfig[] =>
  Object.values(configuration ?? {})
    .flat()
    .filter(({ visible }) => visible === true);
