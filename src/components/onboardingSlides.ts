/** One slide of the introduction, as the configuration holds it. */
export type OnboardingSlideConfig = {
  /** Address template of the picture; also the slide's identity. */
  img: string;
  headline: string;
  text: string;
  /** In place of `text` while a screen reader is on. */
  a11yText?: string;
  visible: boolean;
};

type OnboardingConfiguration = Readonly<Record<string, readonly OnboardingSlideConfig[]>>;

/** The slides of all groups that are switched on, in the configuration's order. */
export const getVisibleSlides = (
  configuration: OnboardingConfiguration | null | undefined,
): OnboardingSlideConfig[] =>
  Object.values(configuration ?? {})
    .flat()
    .filter(({ visible }) => visible === true);
