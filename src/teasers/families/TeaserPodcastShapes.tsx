/*
 * Draws the layouts of a programme's card: picture, title, and a footer with news on the left and
 * a subscribe button. The layouts steer the footer with two flags, which `PodcastFooter` passes on
 * to `News`; there the store decides between badge and date, and the text size decides how the
 * date is introduced. `podcastShapes` is the lookup by which a card finds its layout.
 */
import { voidPromise } from '@radio/toolkit';
import { type DateTime } from 'luxon';
import { type ComponentType } from 'react';
import { getTeaserImageUrl } from '@/api/images';
import { type CDSDocument } from '@/api/model';
import { CustomText } from '@/components/text/CustomText';
import { selectFavoritesScreenTextsV2 } from '@/config/screenSelectors';
import { usePodcastDate } from '@/player/media/podcastDate';
import { useAppSelector } from '@/store/hooks';
import { getTextFactor } from '@/store/slices/globalSettingsSlice';
import { updatedProgrammesList } from '@/store/slices/subscriptionsSlice';
import { FooterText } from '@/teasers/parts/FooterText';
import { TeaserHeader } from '@/teasers/parts/TeaserHeader';
import {
  TeaserImageDefault,
  TeaserImageMax,
  TeaserImagePodcast,
} from '@/teasers/parts/TeaserImages';
import { TeaserSubscribeButton } from '@/teasers/parts/TeaserSubscribeButton';
import { createStationStyle, useThemedStyles } from '@/theme/theme';
import { Footer, TallShape, WideShape } from './shapes';

type PodcastShapeProps = {
  item: CDSDocument;
  newest: DateTime;
  isEmphasised: boolean;
  isSubscribed: boolean;
  handleToggleSubscription: () => Promise<void>;
};

const NewEpisodeBadge = () => {
  // The configured text is put into capitals here, so the badge reads "NEUE FOLGE" however the
  // entry is written.
  const { newEpisode } = useAppSelector(selectFavoritesScreenTextsV2);
  const styles = useThemedStyles(getStyles);
  return (
    <CustomText.Bold numberOfLines={1} style={styles.badge}>
      {newEpisode.toUpperCase()}
    </CustomText.Bold>
  );
};

/** Larger text leaves less room beside the date. */
const getNewsLabel = (textFactor: number, isLong = false) => {
  // At normal size a long line gets the full label, and a short one already gets the label meant
  // for larger text.
  if (textFactor === 1) return isLong ? 'newPodcastsLabel' : 'newPodcastsLabelLarge';
  // At other sizes each case moves down one step: the long line takes the label for larger text
  // and the short one has none. At 1.5 without `isLong` the result is undefined, and `News` shows
  // the bare date.
  return isLong ? 'newPodcastsLabelLarge' : undefined;
};

/**
 * With neither flag set, as in the `min` layout, the news are one line with the shorter label, and
 * a new episode shows as a date instead of a badge.
 */
type NewsProps = PodcastShapeProps & { hasBadge?: boolean; isLong?: boolean };

/** The date of the newest episode, or a badge if the listener hasn't seen it yet. */
const News = ({ item, newest, isEmphasised, hasBadge, isLong }: NewsProps) => {
  const texts = useAppSelector(selectFavoritesScreenTextsV2);
  const textFactor = useAppSelector(getTextFactor);
  // Selects a boolean and not the list, so a change to other programmes in the list doesn't
  // re-render this one.
  const isNew = useAppSelector((state) => updatedProgrammesList(state).includes(item.uuid ?? ''));
  const date = usePodcastDate(newest, textFactor === 1);
  // Has to stay below the hooks, because the badge can disappear between two renders of the same
  // card.
  if (hasBadge && isNew) return <NewEpisodeBadge />;
  // Label and date are joined without a separator, so the configured label must bring its own
  // space at the end. If there is no date, the label is left out too.
  const label = getNewsLabel(textFactor, isLong);
  return (
    <FooterText isEmphasised={isEmphasised} numberOfLines={isLong ? 2 : 1}>
      {date && label ? `${texts[label]}${date}` : date}
    </FooterText>
  );
};

/**
 * A programme that can't be subscribed to keeps its news but gets no button.
 */
const PodcastFooter = (props: NewsProps) => (
  <Footer start={<News {...props} />}>
    {props.item.isSubscribable ? (
      <TeaserSubscribeButton
        isEmphasised={props.isEmphasised}
        isPodcast
        isSubscribed={props.isSubscribed}
        onPress={() => voidPromise(props.handleToggleSubscription())}
      />
    ) : null}
  </Footer>
);

const Title = ({ item, isEmphasised }: PodcastShapeProps) => (
  <TeaserHeader isEmphasised={isEmphasised}>{item.title}</TeaserHeader>
);

/**
 * Gathers what the three image components have in common, so that a layout can swap the component
 * without touching its props.
 */
const getPicture = ({ item }: PodcastShapeProps) => ({
  identifier: item.uuid,
  mediaType: item.mediaType,
  url: getTeaserImageUrl(item),
});

const TeaserPodcastDefault = (props: PodcastShapeProps) => (
  <WideShape
    footer={<PodcastFooter {...props} hasBadge isLong />}
    image={<TeaserImageDefault {...getPicture(props)} />}
    texts={<Title {...props} />}
  />
);

const TeaserPodcastMin = (props: PodcastShapeProps) => {
  // The small picture gives way to the maxi one at the largest text size. The footer's flags don't
  // change with it, so there is still no badge.
  const isLargest = useAppSelector(getTextFactor) === 2;
  const Image = isLargest ? TeaserImageMax : TeaserImagePodcast;
  return (
    <TallShape
      footer={<PodcastFooter {...props} />}
      image={<Image {...getPicture(props)} />}
      texts={<Title {...props} />}
    />
  );
};

const TeaserPodcastMax = (props: PodcastShapeProps) => (
  <TallShape
    footer={<PodcastFooter {...props} hasBadge />}
    image={<TeaserImageMax {...getPicture(props)} />}
    texts={<Title {...props} />}
  />
);

/**
 * `Partial` makes a lookup by an arbitrary name possibly undefined, which obliges callers to
 * provide a fallback.
 */
type Shapes = Partial<Record<string, ComponentType<PodcastShapeProps>>>;

/**
 * The intersection keeps `default` required, so `podcastShapes[name] ?? podcastShapes.default`
 * yields a component for unknown names too.
 */
export const podcastShapes: Shapes & { default: ComponentType<PodcastShapeProps> } = {
  default: TeaserPodcastDefault,
  min: TeaserPodcastMin,
  max: TeaserPodcastMax,
};

/**
 * `flexShrink` lets a long badge give way instead of pushing the button aside, and `overflow:
 * 'hidden'` clips the background to the rounded corners.
 */
const getStyles = createStationStyle(({ theme, calcFS }) => ({
  default: {
    badge: {
      flexShrink: 1,
      paddingHorizontal: theme.padding.small,
      paddingVertical: 2,
      borderRadius: theme.border.badge,
      overflow: 'hidden',
      color: 'white',
      backgroundColor: theme.colors.danger,
      fontSize: calcFS(theme.fonts.sizes.xsmall),
    },
  },
  vivanto: { badge: { backgroundColor: theme.colors.primaryColor } },
}));
