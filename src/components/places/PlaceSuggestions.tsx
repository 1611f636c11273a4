/*
 * Shows the outcome of a place search: a spinner while there are neither places nor a message, the
 * message once there is one, or the list of places under its heading. Places take precedence over
 * a message. The same outcome is put into words for the screen reader, and a press on a row hands
 * the place's id to onPick. Both layouts make room for the keyboard, the notice through
 * AboveKeyboard and the list through a spacer at its end.
 */
import { type FlashListRef, type ListRenderItemInfo } from '@shopify/flash-list';
import { useEffect, useRef } from 'react';
import { View } from 'react-native';
import { useAnnouncement } from '@/components/a11y/screenReader';
import { Activity } from '@/components/controls/Activity';
import { CustomTouchableOpacity } from '@/components/controls/CustomTouchableOpacity';
import { useKeyboard } from '@/components/layout/layout';
import { LongList } from '@/components/layout/LongList';
import { CustomText } from '@/components/text/CustomText';
import { deviceFacts } from '@/platform/deviceFacts';
import { RING_ROOM } from '@/theme/focusRing';
import { createStationStyle, useThemedStyles } from '@/theme/theme';
import { AboveKeyboard } from './AboveKeyboard';

/**
 * The id serves as the row's key and must be unique in the list; names may repeat.
 */
type FoundPlace = {
  id: string;
  name: string;
  /** The region, shown if another place in the list has the same name. */
  detail?: string;
};

type PlaceSuggestionsProps = {
  places: readonly FoundPlace[];
  heading: string;
  /** Shown when no place was found; undefined while the search is running. */
  emptyMessage?: string;
  onPick: (id: string) => void;
};

/**
 * Keeps a name wherever its first position isn't the current one, that is from its second
 * occurrence on. For Berg, Tal, Berg the last entry has index 2 but is first found at 0, so the
 * set holds just Berg.
 */
const findSharedNames = (places: readonly FoundPlace[]): ReadonlySet<string> => {
  const names = places.map(({ name }) => name);
  return new Set(names.filter((name, index) => names.indexOf(name) !== index));
};

type RowProps = { id: string; name: string; detail?: string; onPick: (id: string) => void };

/**
 * One button for the screen reader: name and detail are joined in a single label, such as "Berg,
 * Nord", instead of being read as two elements.
 */
const Row = ({ id, name, detail, onPick }: RowProps) => {
  const styles = useThemedStyles(createStyles);
  return (
    <CustomTouchableOpacity
      accessible
      accessibilityLabel={detail ? `${name}, ${detail}` : name}
      accessibilityRole="button"
      onPress={() => onPick(id)}
      style={styles.row}
    >
      <CustomText.Bold style={styles.name}>{name}</CustomText.Bold>
      {detail ? <CustomText style={styles.detail}>{detail}</CustomText> : null}
    </CustomTouchableOpacity>
  );
};

/** The keyboard covers the list; this space lets the last rows scroll above it. */
const KeyboardSpace = () => {
  // A keyboard 300 high gives a space of 300, or 280 on a tablet; without a keyboard the space is
  // 0.
  const { visible, height } = useKeyboard();
  return <View style={{ height: visible ? height - (deviceFacts.isTablet() ? 20 : 0) : 0 }} />;
};

/** The places that fit what the listener has typed. */
export const PlaceSuggestions = (props: PlaceSuggestionsProps) => {
  const { places, heading, emptyMessage, onPick } = props;
  const styles = useThemedStyles(createStyles);
  // Null while the notice or the spinner stands in place of the list.
  const listRef = useRef<FlashListRef<FoundPlace>>(null);
  // Stands for the content of the list, such as "1 Berg,2 Tal". The effect depends on it and not
  // on the array, so a new array with the same places doesn't throw the listener back to the top.
  const answer = places.map(({ id, name }) => `${id} ${name}`).join();
  // The best matches for a changed text are at the top.
  useEffect(() => listRef.current?.scrollToOffset({ offset: 0, animated: false }), [answer]);
  // Has to stay above the early return, because hooks must run in the same order at each render.
  // It gets undefined while the search runs, and otherwise the message or the heading with the
  // number of places, such as "Orte: 3".
  useAnnouncement(places.length === 0 ? emptyMessage : `${heading}: ${places.length}`);
  if (places.length === 0) {
    return (
      <AboveKeyboard>
        <View style={styles.notice}>
          {emptyMessage ? (
            <CustomText style={styles.message}>{emptyMessage}</CustomText>
          ) : (
            <Activity animating size="small" />
          )}
        </View>
      </AboveKeyboard>
    );
  }
  // Needs the whole list, since a row can't tell by itself whether its name occurs again.
  const sharedNames = findSharedNames(places);
  const renderItem = ({ item }: ListRenderItemInfo<FoundPlace>) => (
    <Row
      id={item.id}
      name={item.name}
      detail={sharedNames.has(item.name) ? item.detail : undefined}
      onPick={onPick}
    />
  );
  return (
    <View style={styles.list}>
      <LongList
        ref={listRef}
        contentContainerStyle={styles.content}
        data={places}
        keyExtractor={({ id }) => id}
        maintainVisibleContentPosition={{ disabled: true }}
        // A tap picks the place at once, instead of only closing the keyboard.
        keyboardShouldPersistTaps="handled"
        ListFooterComponent={KeyboardSpace}
        ListHeaderComponent={
          <CustomText.Bold accessibilityRole="header" aria-level={2} style={styles.heading}>
            {heading}
          </CustomText.Bold>
        }
        renderItem={renderItem}
      />
    </View>
  );
};

/**
 * As in AboveKeyboard, the list's negative margin and the content's padding cancel out. The
 * message's line height follows its scaled font size: 20 gives 28.
 */
const createStyles = createStationStyle(({ theme, calcFS }) => {
  const { colors, fonts, padding } = theme;
  const messageSize = calcFS(fonts.sizes.baseplus);
  return {
    default: {
      list: { flex: 1, marginHorizontal: -RING_ROOM },
      content: { paddingHorizontal: RING_ROOM },
      heading: {
        paddingTop: padding.xlarge,
        paddingBottom: padding.small,
        color: colors.subText,
        fontSize: calcFS(fonts.sizes.base),
        textTransform: 'uppercase',
      },
      row: {
        minHeight: 52,
        justifyContent: 'center',
        paddingVertical: padding.small,
        borderBottomWidth: 1,
        borderBottomColor: colors.teaserSeparator,
      },
      name: { color: colors.foreground, fontSize: calcFS(fonts.sizes.large) },
      detail: { color: colors.subText, fontSize: calcFS(fonts.sizes.base) },
      notice: { paddingTop: padding.xxlarge, paddingHorizontal: padding.medium },
      message: {
        color: colors.text,
        fontSize: messageSize,
        lineHeight: 1.4 * messageSize,
        textAlign: 'center',
      },
    },
  };
});
