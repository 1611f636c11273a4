/*
 * Shows the programme of an episode as a card with picture and title, which opens the programme's
 * page, and a button that subscribes or unsubscribes. The uuid leads to the document through a
 * query and to the subscription state through the store, so the button follows the store and not
 * the result of its own press. Both actions are defined once and used twice: by the visible
 * controls and by the action set that the wrapper offers to screen readers.
 */
import { voidPromise } from '@radio/toolkit';
import { StackActions, useNavigation } from '@react-navigation/native';
import { View } from 'react-native';
import { useDocumentByUUIDQuery } from '@/api/documents';
import { getTeaserImageLastModified, getTeaserImageUrl } from '@/api/images';
import { A11yActionsWrapper } from '@/components/a11y/A11yActionsWrapper';
import { makeActionSet } from '@/components/a11y/actionSet';
import { CustomTouchableOpacity } from '@/components/controls/CustomTouchableOpacity';
import { PressableLink } from '@/components/controls/Link';
import { IconFont } from '@/components/icons/IconFont';
import { ICON_FONT } from '@/components/icons/iconNames';
import { CustomImage } from '@/components/images/FallbackImage';
import { CustomText } from '@/components/text/CustomText';
import { placeholderTranslator } from '@/config/placeholders';
import {
  selectAudioDetailScreenA11yTexts,
  selectGeneralScreenA11yTexts,
} from '@/config/screenSelectors';
import { toggleSendungFavorite } from '@/library/subscriptions';
import { useAppSelector } from '@/store/hooks';
import { isSendungFavorite } from '@/store/slices/favoritesSlice';
import { hyphenated } from '@/teasers/parts/TeaserParts';
import { innerFocusRing } from '@/theme/focusRing';
import { createStationStyle, useThemedStyles } from '@/theme/theme';

/** The programme that an episode belongs to. */
export const SendungCard = ({ sendungUUID }: { sendungUUID: string }) => {
  // While the query loads, the card is empty; if it ends without a document, the card disappears.
  // The subscription is read and changed with the uuid from the props, so it doesn't depend on the
  // loaded document.
  const { data: programme, isLoading } = useDocumentByUUIDQuery(sendungUUID);
  const isSubscribed = useAppSelector((state) => isSendungFavorite(state, sendungUUID));
  const navigation = useNavigation();
  const texts = useAppSelector(selectAudioDetailScreenA11yTexts);
  const labels = useAppSelector(selectGeneralScreenA11yTexts);
  // The last hook before the early return below. A hook placed after that return would be skipped
  // while the document is missing, and React needs the same hooks in the same order on each
  // render.
  const styles = useThemedStyles(createStyles);
  // An empty card keeps the place, so that what follows doesn't move.
  if (!programme) return isLoading ? <View style={styles.card} /> : null;

  const { title = '', uuid } = programme;
  // The configured texts contain a placeholder for the title. A document without a title fills it
  // with an empty text instead of `undefined`.
  const fill = (template: string): string => placeholderTranslator(template, { title });
  // Pushes a new page even if the same programme is already further down the stack, so going back
  // returns to this episode.
  const open = (): void =>
    navigation.dispatch(StackActions.push('SendungDetail', { itemUUID: uuid }));
  const toggle = (): void => voidPromise(toggleSendungFavorite(sendungUUID));
  // The label names what a press will do and not the present state: a subscribed programme gets
  // the label for unsubscribing. The button and the screen reader's action share it, so they can't
  // contradict each other.
  const toggleLabel = isSubscribed ? labels.podcastUnsubscribeLabel : labels.podcastSubscribeLabel;
  const actions = makeActionSet(
    [
      { id: 'goToSendung', label: fill(texts.goToSendung), handle: open },
      { id: 'toggleSubscription', label: toggleLabel, handle: toggle },
    ],
    open,
  );

  return (
    <A11yActionsWrapper a11yProps={actions} accessibilityLabel={fill(texts.sendung)}>
      <View style={styles.card}>
        <PressableLink
          accessibilityLabel={fill(texts.goToSendung)}
          onPress={open}
          style={styles.link}
        >
          <CustomImage
            source={{ uri: getTeaserImageUrl(programme) }}
            format="square-m"
            lastModified={getTeaserImageLastModified(programme)}
            identifier={uuid}
            containerStyle={styles.picture}
          />
          <CustomText.Bold
            android_hyphenationFrequency="normal"
            numberOfLines={3}
            style={styles.title}
          >
            {title}
          </CustomText.Bold>
        </PressableLink>
        <CustomTouchableOpacity
          accessibilityLabel={toggleLabel}
          accessibilityRole="button"
          onPress={toggle}
          style={styles.button}
        >
          <IconFont
            name={isSubscribed ? ICON_FONT.ABONNIERT : ICON_FONT.ABONNIEREN}
            style={styles.icon}
          />
        </CustomTouchableOpacity>
      </View>
    </A11yActionsWrapper>
  );
};

/**
 * Side of the square picture and also the least height of the card, so the empty card is as high
 * as one with a short title. A long title can still make it grow: at a font size of 24 three lines
 * take 3 * 30 = 90, which is more than 80.
 */
const PICTURE = 80;

/**
 * `overflow: 'hidden'` cuts the picture to the card's round corners, since the picture has no
 * radius of its own here. The link takes the width that the button leaves, and the title takes
 * what the picture leaves within the link.
 */
const createStyles = createStationStyle(({ theme, calcFS }) => {
  const { border, colors, fonts, padding } = theme;
  // Computed once because the title's line height is a multiple of it. Both then grow together
  // with the font size.
  const fontSize = calcFS(fonts.sizes.baseplus);
  return {
    default: {
      card: {
        flexDirection: 'row',
        minHeight: PICTURE,
        overflow: 'hidden',
        borderRadius: border.teaser,
        backgroundColor: colors.buttonBackground,
        ...theme.shadows.teaserShadow,
      },
      link: {
        ...innerFocusRing,
        flex: 1,
        flexDirection: 'row',
        alignItems: 'center',
        gap: padding.main,
      },
      // Below the link's focus ring.
      picture: { zIndex: -1, width: PICTURE, height: PICTURE },
      title: {
        ...hyphenated,
        flex: 1,
        // A long word breaks instead of running under the button.
        minWidth: 0,
        // Not padding, which would show the top of the first line that is cut off.
        marginVertical: padding.small,
        color: colors.mainText,
        fontSize,
        lineHeight: 1.25 * fontSize,
      },
      button: {
        ...innerFocusRing,
        justifyContent: 'center',
        paddingHorizontal: padding.medium,
      },
      icon: { color: colors.mainText, fontSize: calcFS(26) },
    },
  };
});
