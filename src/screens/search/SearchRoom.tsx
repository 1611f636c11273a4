/*
 * Provides what the result list shows when it has no hits or an answer is slow. `SearchRoom` fills
 * the free height with a picture and a text whose suggestions start a search when pressed.
 * `SearchWaiting` shows an activity indicator at once and adds `SlowNotice` below it, which can
 * also stand alone over outdated results.
 */
import { type ReactNode } from 'react';
import { useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { setNotAccessible } from '@/components/a11y/utils';
import { Activity } from '@/components/controls/Activity';
import { useIsLate } from '@/components/controls/useIsLate';
import { useKeyboard } from '@/components/layout/layout';
import { EmptyRoomLoading } from '@/components/notices/EmptyRoom';
import { CustomText } from '@/components/text/CustomText';
import { translateTemplateString } from '@/components/text/templateString';
import { selectSearchScreenTexts } from '@/config/screenSelectors';
import { useAppSelector } from '@/store/hooks';
import { createStationStyle, useTheme, useThemedStyles } from '@/theme/theme';
import { NothingPicture, SuggestionPicture } from './pictures';
import { SearchLink } from './SearchLink';

/**
 * Upper limit, so that picture and text don't drift far apart on a tall screen.
 */
const HIGHEST = 320;
const MARGIN = 40;

/** The height between the search field and the keyboard or the bars. */
const useRoomHeight = (headerInset: number): number => {
  const { height } = useWindowDimensions();
  const { bottom } = useSafeAreaInsets();
  const { mainTabBarHeight, miniPlayerHeight } = useTheme().layout;
  const keyboard = useKeyboard();
  // An open keyboard replaces the bars in this sum instead of adding to them, as it covers the
  // same bottom area.
  const covered = keyboard.visible ? keyboard.height : mainTabBarHeight + miniPlayerHeight + bottom;
  // With a window of 800 and a header inset of 150, a keyboard of 336 leaves 800 - 336 - 150 - 40
  // = 274. With 170 of bars instead, 440 would be left, and the limit makes it 320.
  return Math.min(HIGHEST, height - covered - headerInset - MARGIN);
};

type SearchRoomProps = {
  /** The search text, if nothing was found for it. */
  missedQuery?: string;
  setSearchQuery: (text: string) => void;
  headerInset: number;
};

/** Shown instead of results: suggestions for a search. */
export const SearchRoom = ({ missedQuery, setSearchQuery, headerInset }: SearchRoomProps) => {
  const { emptyResult, emptyRoom } = useAppSelector(selectSearchScreenTexts);
  const styles = useThemedStyles(createStyles);
  // Passed to the template as a function, not as finished text, so that a word in the configured
  // sentence can become a link that can be pressed. A call without a word gives a link with empty
  // text.
  const query = (word = ''): ReactNode => (
    <SearchLink query={word} setSearchQuery={setSearchQuery} />
  );
  // The height is a minimum, so long or enlarged text can still extend the room. An empty
  // `missedQuery` counts like a missing one: the suggestion picture appears and the message about
  // the miss is left out.
  return (
    <View style={[styles.room, { minHeight: useRoomHeight(headerInset) }]}>
      <View {...setNotAccessible()} style={styles.picture}>
        {missedQuery ? <NothingPicture /> : <SuggestionPicture />}
      </View>
      {missedQuery ? (
        <CustomText.Bold style={styles.text}>
          {translateTemplateString(emptyResult, { searchQuery: missedQuery })}
        </CustomText.Bold>
      ) : null}
      <CustomText style={styles.text}>{translateTemplateString(emptyRoom, { query })}</CustomText>
    </View>
  );
};

/**
 * Quick answers never show the notice, which would otherwise flash up briefly with each search.
 */
const PATIENCE_MS = 3000;

/** Shown if an answer takes long: the listener can wait or continue typing. */
export const SlowNotice = () => {
  const isSlow = useIsLate(PATIENCE_MS);
  const styles = useThemedStyles(createStyles);
  return isSlow ? (
    <View style={styles.slow}>
      <EmptyRoomLoading />
    </View>
  ) : null;
};

/** Shown while the results load. */
export const SearchWaiting = () => {
  const styles = useThemedStyles(createStyles);
  return (
    <View style={styles.waiting}>
      <Activity animating />
      <SlowNotice />
    </View>
  );
};

/**
 * The line height follows the scaled font size, so enlarged text keeps its spacing: a size of 20
 * gives lines of 30.
 */
const createStyles = createStationStyle(({ theme, calcFS }) => {
  const fontSize = calcFS(theme.fonts.sizes.baseplus);
  return {
    default: {
      room: {
        alignItems: 'center',
        justifyContent: 'space-evenly',
        gap: theme.padding.main,
        paddingHorizontal: theme.padding.xlarge,
      },
      waiting: { paddingVertical: 40 },
      slow: { paddingVertical: theme.padding.main },
      picture: { width: 200, height: 140 },
      text: {
        width: '100%',
        maxWidth: 420,
        textAlign: 'center',
        color: theme.colors.text,
        fontSize,
        lineHeight: 1.5 * fontSize,
      },
    },
  };
});
