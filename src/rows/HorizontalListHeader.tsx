/*
 * Splits a combined headline in two, gets the matching text for screen readers, and passes
 * everything to the current theme's template. A "more" button is added only if there is a moreUrl.
 */
import { useMemo } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { type CDSMediaTypeEnum } from '@/api/model';
import { useScreenA11yTexts } from '@/components/a11y/utils';
import { type TrackedTeaser } from '@/store/slices/trackingSlice';
import { getTemplate, type TemplateMap } from '@/theme/templates';
import { useTheme } from '@/theme/theme';
import { HorizontalListHeaderTemplate } from './HorizontalListHeaderTemplate';
import { HorizontalListHeaderVivantoTemplate } from './HorizontalListHeaderVivantoTemplate';
import { RubricButtonNG } from './RubricButtonNG';

type MoreLink = {
  mehrText?: string;
  /** Address of the row's full list; without it there is no "more". */
  moreUrl?: string;
  moreMediaType?: CDSMediaTypeEnum;
  trackObject?: Partial<TrackedTeaser>;
};

type HorizontalListHeaderProps = MoreLink & {
  /** "Headline | subheadline" */
  fullHeadline?: string;
  itemLength?: number;
  style?: StyleProp<ViewStyle>;
};

/**
 * The spaces belong to the separator, so a name such as "Rock|Pop" stays whole.
 */
const SEPARATOR = ' | ';

const templates: TemplateMap<typeof HorizontalListHeaderTemplate> = {
  base: HorizontalListHeaderTemplate,
  vivanto: HorizontalListHeaderVivantoTemplate,
};

/** The header of a row of teasers. */
export const HorizontalListHeader = (props: HorizontalListHeaderProps) => {
  // "Neu |" is padded and then splits into " Neu" and an empty text, which the filter removes. If
  // the first part is empty, the second moves up and becomes the headline. Parts after the second
  // are ignored.
  const { fullHeadline = '', itemLength = 0, style, ...more } = props;
  // Texts arrive trimmed, so a separator beside an empty part has lost a space.
  const [headline = '', subHeadline] = ` ${fullHeadline} `
    .split(SEPARATOR)
    .map((text) => text.trim())
    .filter(Boolean);
  // The array stays the same until the headline or the count changes, so the hook below doesn't
  // get a new one on each render.
  const entries = useMemo(
    () => [{ name: 'horizontalHeadline', data: { title: headline, elements: itemLength } }],
    [headline, itemLength],
  );
  // The result is read under the same name that the entry above carries, so the two must change
  // together.
  const { horizontalHeadline } = useScreenA11yTexts('discoverScreen', entries);
  const Template = getTemplate(templates, useTheme().id);
  return (
    <View style={style}>
      <Template
        headline={headline}
        subHeadline={subHeadline}
        horizontalHeadline={horizontalHeadline}
        button={more.moreUrl ? <RubricButtonNG {...more} headline={headline} /> : null}
      />
    </View>
  );
};
