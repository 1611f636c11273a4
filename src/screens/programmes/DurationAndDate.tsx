/*
 * Shows a line of short facts about a recording, each with a divider before it. `useFacts` gathers
 * them in a fixed order and leaves out those that are unknown, so the component just draws what it
 * gets. The availability also depends on the clock, because a recording may expire while its page
 * is open.
 */
import { View } from 'react-native';
import { type CDSDocument, CDSMediaTypeEnum } from '@/api/model';
import { readDate, readDurationHumanize } from '@/components/a11y/utils';
import { CustomText } from '@/components/text/CustomText';
import { toStationDate } from '@/config/stationDate';
import { placeholderTranslator } from '@/config/placeholders';
import {
  selectFavoritesScreenTextsV2,
  selectGeneralScreenA11yTexts,
} from '@/config/screenSelectors';
import { validToDateTranslator } from '@/player/media/availability';
import { audioIsValid, secondsToString } from '@/player/track';
import { videoIsValid } from '@/player/media/videoData';
import { clock } from '@/signals/clock';
import { useObservableValue } from '@/signals/useObservable';
import { useAppSelector } from '@/store/hooks';
import { durationForMediaInSeconds } from '@/teasers/parts/duration';
import { createStationStyle, useThemedStyles } from '@/theme/theme';

/**
 * The label is what a screen reader says instead of the text. Without one it reads the text
 * itself.
 */
type Fact = { text: string; label?: string };

/** Undefined for recordings without an expiry date. */
const getAvailability = (item: CDSDocument, notAvailable: string): string | undefined => {
  // An item may contain several media; the entry under its own id is the one that counts.
  const validTo = item.containsMedia?.[item.uuid ?? '']?.validTo;
  if (!validTo) return undefined;
  const isVideo = item.mediaType === CDSMediaTypeEnum.Video;
  // Audios and videos have separate checks, so the media type must be known before the expiry is
  // judged.
  const isValid = isVideo ? videoIsValid(item) : audioIsValid(item);
  return isValid ? validToDateTranslator(validTo) : notAvailable;
};

const useAvailability = (item: CDSDocument): string | undefined => {
  const { notAvailable } = useAppSelector(selectFavoritesScreenTextsV2);
  // Reads the clock only as a signal to check again; the time itself is not passed on. This lets
  // the expiry date give way to the notice without a reload.
  return useObservableValue(clock, () => getAvailability(item, notAvailable));
};

const useFacts = (item: CDSDocument): Fact[] => {
  const texts = useAppSelector(selectGeneralScreenA11yTexts);
  const availability = useAvailability(item);
  const date = toStationDate(item.broadcastTime);
  const seconds = durationForMediaInSeconds(item);
  const facts: Fact[] = [];
  // A date that can't be read yields no fact, instead of a text about an invalid date.
  if (date.isValid) {
    const label = placeholderTranslator(texts.date, { date: readDate(date) });
    facts.push({ text: date.toFormat('dd.MM.yyyy'), label });
  }
  // A length of 0 is treated as unknown and not shown.
  if (seconds > 0) {
    // The spoken length is made from milliseconds: 90 seconds are passed as 90000. The visible
    // text below is made from the seconds.
    const duration = readDurationHumanize(1000 * seconds);
    const label = placeholderTranslator(texts.duration, { duration });
    facts.push({ text: secondsToString(seconds, false, true), label });
  }
  // Comes last and has no label, since its text is already written in words.
  if (availability) facts.push({ text: availability });
  return facts;
};

/** Broadcast date, length and expiry date of an audio or a video. */
export const DurationAndDate = ({ item }: { item: CDSDocument }) => {
  const styles = useThemedStyles(createStyles);
  return (
    <View style={styles.box}>
      <View style={styles.line}>
        {useFacts(item).map(({ text, label }, index) => (
          <View key={index} style={styles.fact}>
            <View style={styles.divider} />
            <CustomText.Plain accessible accessibilityLabel={label} style={styles.text}>
              {text}
            </CustomText.Plain>
          </View>
        ))}
      </View>
    </View>
  );
};

/**
 * The margin of -17 is the full width of a divider: 8 + 1 + 8. It moves the start of each wrapped
 * line so far left that its first divider lies outside the box and is cut off. Whoever changes the
 * divider's width or margin must change this number too.
 */
const createStyles = createStationStyle(({ theme: { colors, fonts, padding }, calcFS }) => ({
  default: {
    // Every fact has a divider before it; the box hides the first one of each line.
    box: { overflow: 'hidden' },
    line: { flexDirection: 'row', flexWrap: 'wrap', rowGap: padding.small, marginLeft: -17 },
    fact: { flexDirection: 'row' },
    divider: { width: 1, marginHorizontal: 8, backgroundColor: colors.teaserSeparator },
    text: {
      color: colors.subText,
      fontSize: calcFS(fonts.sizes.base),
      fontVariant: ['tabular-nums'],
    },
  },
}));
