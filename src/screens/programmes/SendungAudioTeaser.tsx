/*
 * Draws one episode as a teaser row with picture, title, date line, duration and buttons for
 * download, play and the menu. The item flows from the list into the date line, the spoken label
 * and the buttons, while the newest episode's date goes to the date line alone. A press and the
 * screen reader's action share one function, which tracks the click and then opens the detail
 * page. The row is memoised, so a list that renders again leaves it alone as long as it passes the
 * same item and date.
 */
import { StackActions, useNavigation } from '@react-navigation/native';
import { memo } from 'react';
import { View } from 'react-native';
import { getTeaserImageLastModified, getTeaserImageUrl } from '@/api/images';
import { type CDSDocument } from '@/api/model';
import { useA11yAudioTeaserActions } from '@/teasers/actions/screenReaderActions';
import { trackButton } from '@/teasers/actions/trackButton';
import { CustomText } from '@/components/text/CustomText';
import { secondsToString } from '@/player/track';
import { useAppSelector } from '@/store/hooks';
import { selectTrackFromHistory } from '@/store/slices/playerHistorySlice';
import { TeaserNormal } from '@/teasers/layouts/TeaserNormal';
import { useCopyTeaser } from '@/teasers/parts/copyTeaser';
import { durationForMediaInSeconds, useRemainingTime } from '@/teasers/parts/duration';
import { TeaserDotMenuNG } from '@/teasers/parts/TeaserDotMenuNG';
import { TeaserPlayButtonNG } from '@/teasers/parts/TeaserPlayButtonNG';
import { getTextColorOn } from '@/theme/contrast';
import { createStationStyle, useThemedStyles } from '@/theme/theme';
import { DownloadButton } from './DownloadButton';
import { isNewEpisode, useEpisodeDate } from './episodeDate';

type EpisodeProps = {
  item: CDSDocument;
  /** Date of the programme's newest episode: episodes of that day are marked as new. */
  latestBroadcastTime?: string;
};

/** The episode's date, and whether it is new to the listener. */
const EpisodeDate = ({ item, latestBroadcastTime: newestDate }: EpisodeProps) => {
  // The selector yields a boolean and not the track, so the line renders again when the episode
  // enters or leaves the history, but not when details of the stored track change.
  const wasPlayed = useAppSelector(
    (state) => selectTrackFromHistory(state, item.uuid ?? '') !== undefined,
  );
  const date = useEpisodeDate(item);
  const styles = useThemedStyles(getStyles);
  return (
    <View style={styles.dateLine}>
      {isNewEpisode(item, { wasPlayed, newestDate }) ? (
        <View style={styles.badge}>
          <CustomText.Bold style={styles.badgeText}>Neu</CustomText.Bold>
        </View>
      ) : null}
      <CustomText.Plain numberOfLines={1} style={styles.date}>
        {date}
      </CustomText.Plain>
    </View>
  );
};

/**
 * Builds the sentence a screen reader speaks for the whole row. With the programme "Kultur", no
 * audio title, the title "Gespräch" and "5 Min." remaining it is "Audio Beitrag, KULTUR - Gespräch
 * - verbleibende Zeit 5 Min.".
 */
const useEpisodeLabel = (item: CDSDocument): string => {
  const { programmeName, audioTitle, title = '' } = item;
  const remaining = useRemainingTime(item);
  // Missing and empty parts are filtered out before joining, so no separator is left without a
  // text beside it. An empty `audioTitle` falls back to `title` as well, because `||` is used and
  // not `??`.
  const parts = [
    programmeName?.toUpperCase(),
    audioTitle || title,
    remaining && `verbleibende Zeit ${remaining}`,
  ];
  return `Audio Beitrag, ${parts.filter(Boolean).join(' - ')}`;
};

/** One episode in the list of its programme. */
export const SendungAudioTeaser = memo(({ item, latestBroadcastTime }: EpisodeProps) => {
  const navigation = useNavigation();
  const copy = useCopyTeaser(item);
  const label = useEpisodeLabel(item);
  const styles = useThemedStyles(getStyles);
  const open = (): void => {
    trackButton(item, 'TEASER_CLICK');
    // `push` adds a page even if an `AudioDetail` is already on the stack, so going back leads to
    // the page with this row.
    navigation.dispatch(StackActions.push('AudioDetail', { itemUUID: item.uuid }));
  };
  const actions = useA11yAudioTeaserActions(item, false, { action: open });
  return (
    <TeaserNormal
      a11yTeaserPress={{ ...actions, accessibilityRole: 'link', accessibilityLabel: label }}
      buttonBottomRightComponent={() => (
        <View style={styles.buttons}>
          <DownloadButton item={item} size="small" />
          <TeaserPlayButtonNG item={item} />
        </View>
      )}
      buttonTopRightComponent={(look) => <TeaserDotMenuNG {...look} item={item} />}
      dateTimeDuration={secondsToString(durationForMediaInSeconds(item), false, true)}
      handleTeaserLongPress={copy}
      handleTeaserPress={open}
      subTitle={() => <EpisodeDate item={item} latestBroadcastTime={latestBroadcastTime} />}
      teaserImageLastModified={getTeaserImageLastModified(item)}
      thumbnail={getTeaserImageUrl(item)}
      title={item.title}
    />
  );
});
// The component is an arrow function passed straight to `memo`, which gives it no name of its own
// for React's tools and warnings.
SendungAudioTeaser.displayName = 'SendungAudioTeaser';

/**
 * The badge's text colour is derived from its background, so both have to change together. The
 * date may shrink, which keeps the badge whole on narrow screens. With `box-none` the button row
 * takes no touches itself: its buttons react, and the gaps between them let a touch through to the
 * teaser.
 */
const getStyles = createStationStyle(({ theme, calcFS }) => {
  const { border, colors, fonts, padding } = theme;
  const fontSize = calcFS(fonts.sizes.small);
  return {
    default: {
      dateLine: { flexDirection: 'row', alignItems: 'center', gap: padding.small, marginTop: 3 },
      badge: {
        paddingVertical: 1,
        paddingHorizontal: padding.small,
        borderRadius: border.badge,
        backgroundColor: colors.secondaryColor,
      },
      badgeText: {
        color: getTextColorOn(colors.secondaryColor, colors),
        fontSize: calcFS(fonts.sizes.xsmall),
      },
      date: { flexShrink: 1, color: colors.subText, fontSize },
      buttons: {
        flexDirection: 'row',
        alignItems: 'center',
        gap: padding.main,
        pointerEvents: 'box-none',
      },
    },
  };
});
