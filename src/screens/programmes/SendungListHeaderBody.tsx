/*
 * Draws the programme's name, its buttons, its description and, if there is one, the episode that
 * the listener heard last. The programme comes in as a document, while the subscription and the
 * heard episode are read from the store, so both follow changes made elsewhere. The last part is
 * the delicate one: it can appear while the page is open, and it waits until the list is at its
 * top so that the rows below don't jump. The heard episode is drawn with the same teaser as the
 * rows of the list.
 */
import { voidPromise } from '@radio/toolkit';
import { type ComponentRef, useRef, useState } from 'react';
import { View } from 'react-native';
import { useDocumentByUUIDQuery } from '@/api/documents';
import { type CDSDocument } from '@/api/model';
import { shareSendung } from '@/api/share';
import { useReadingStart } from '@/components/a11y/screenReader';
import { Button } from '@/components/controls/Button';
import { FadeAccordion } from '@/components/controls/FadeAccordion';
import { ICON_FONT } from '@/components/icons/iconNames';
import { TeaserText } from '@/components/richText/TeaserText';
import { CustomText } from '@/components/text/CustomText';
import {
  selectAudioDetailScreenTexts,
  selectSendungDetailScreenA11yTexts,
  selectSendungDetailScreenTexts,
} from '@/config/screenSelectors';
import { toggleSendungFavorite } from '@/library/subscriptions';
import { useAppSelector } from '@/store/hooks';
import { isSendungFavorite } from '@/store/slices/favoritesSlice';
import { getLastPlayedTrackOfSenderreihe } from '@/store/slices/playerHistorySlice';
import { useOpenMessengerPodcast } from '@/teasers/actions/openMessenger';
import { createStationStyle, useThemedStyles } from '@/theme/theme';
import { SendungAudioTeaser } from './SendungAudioTeaser';

type BodyProps = {
  item: CDSDocument;
  /** The series of the listed episodes, in which the last heard episode is searched for. */
  sendereiheUuid?: string;
  /** Whether the list is at its top, where the header may grow. */
  isAtTop: boolean;
};

/**
 * Passed to the hook that sets where a screen reader starts, in milliseconds.
 */
const FOCUS_DELAY_MS = 1000;

/** A screen reader starts with the programme's name instead of the back button. */
const Title = ({ title }: { title?: string }) => {
  const styles = useThemedStyles(getStyles);
  const ref = useRef<ComponentRef<typeof View>>(null);
  // A function is passed and not `ref.current`, because the ref is still null during the first
  // render and is filled when the view is mounted.
  useReadingStart(() => ref.current, { delayMs: FOCUS_DELAY_MS });
  return (
    <View ref={ref} accessible accessibilityRole="header" aria-level={2}>
      <CustomText.ExtraBold style={styles.title}>{title}</CustomText.ExtraBold>
    </View>
  );
};

const Buttons = ({ item }: { item: CDSDocument }) => {
  const { uuid = '', title, shareLink } = item;
  const styles = useThemedStyles(getStyles);
  const texts = useAppSelector(selectSendungDetailScreenTexts);
  const { share } = useAppSelector(selectSendungDetailScreenA11yTexts);
  const { messengerButtonLabel } = useAppSelector(selectAudioDetailScreenTexts);
  // Icon and caption of the button below both depend on this store value. They change when the
  // store does and not already with the press.
  const isSubscribed = useAppSelector((state) => isSendungFavorite(state, uuid));
  // Called here and not in the press handler, because it is a hook. The function it returns is
  // what the button runs.
  const writeToStation = useOpenMessengerPodcast(item);
  // The two main buttons wrap onto a second line if large texts need the room, while the share
  // button keeps its place at the top right. A press on it does nothing unless the programme has
  // both a link and a title.
  return (
    <View style={styles.buttons}>
      <View style={styles.mainButtons}>
        <Button
          active
          accessibilityLabel={messengerButtonLabel}
          iconNameRight={ICON_FONT.TAB_MESSENGER_INACTIVE}
          onPress={writeToStation}
        >
          {messengerButtonLabel}
        </Button>
        <Button
          iconNameRight={isSubscribed ? ICON_FONT.ABONNIERT : ICON_FONT.ABONNIEREN}
          onPress={() => voidPromise(toggleSendungFavorite(uuid))}
        >
          {isSubscribed ? texts.subscribedButtonLabel : texts.subscribeButtonLabel}
        </Button>
      </View>
      <Button
        accessibilityLabel={share}
        iconNameLeft={ICON_FONT.SHARE}
        onPress={() => (shareLink && title ? shareSendung(title, shareLink) : undefined)}
        style={styles.share}
      />
    </View>
  );
};

type ContinueListeningProps = { seriesUuid: string; isAtTop: boolean };

/** The programme's episode that the listener heard last. */
const ContinueListening = ({ seriesUuid, isAtTop }: ContinueListeningProps) => {
  const styles = useThemedStyles(getStyles);
  const { continuePlayingHeadline } = useAppSelector(selectSendungDetailScreenTexts);
  // The episode stored in the history for this series, or undefined if none was heard. It serves
  // as a first version, until the query below supplies the present one.
  const heard = useAppSelector((state) => getLastPlayedTrackOfSenderreihe(state, seriesUuid)?.item);
  // When the first episode plays, the others must not move away under the finger.
  const [hasRoom, setHasRoom] = useState(heard !== undefined);
  // Sets state during rendering, which React allows for a component's own state: it renders again
  // at once, before the children. `!hasRoom` ends the repetition. If the first episode is started
  // further down, `heard` is set but `isAtTop` is false, and nothing appears; back at the top the
  // part is added. It then stays, also when the list is scrolled again.
  if (heard && isAtTop && !hasRoom) setHasRoom(true);
  // The editors may have changed the episode since it was heard.
  const { data: item } = useDocumentByUUIDQuery(heard?.uuid, {
    initialData: heard,
    initialDataUpdatedAt: 0,
  });
  // The stored episode is drawn without waiting. Its date of 0 makes it count as very old, so the
  // query has reason to fetch the document anew and replace it. No newest date is passed to the
  // teaser, as this episode stands outside the list.
  return heard && item && hasRoom ? (
    <>
      <CustomText.Bold accessibilityRole="header" aria-level={2} style={styles.headline}>
        {continuePlayingHeadline}
      </CustomText.Bold>
      <SendungAudioTeaser item={item} />
      <View style={styles.divider} />
    </>
  ) : null;
};

/** The programme's description and its actions. */
export const SendungListHeaderBody = ({ item, sendereiheUuid, isAtTop }: BodyProps) => {
  const styles = useThemedStyles(getStyles);
  // The defaults let a programme without a description or uuid be drawn. The uuid stands in as the
  // series when there are no episodes to take one from.
  const { uuid = '', title, teaserText = [] } = item;
  return (
    <View style={styles.body}>
      <Title title={title} />
      <Buttons item={item} />
      <View>
        <FadeAccordion>
          <View style={styles.texts}>
            <TeaserText lines={teaserText} textStyle={styles.text} />
          </View>
        </FadeAccordion>
        <View style={styles.divider} />
      </View>
      <ContinueListening seriesUuid={sendereiheUuid ?? uuid} isAtTop={isAtTop} />
    </View>
  );
};

/**
 * Line heights are derived from the scaled font sizes and rounded to whole units: a title size of
 * 27 gives 32.4 and so 32, a text size of 17 gives 24.65 and so 25.
 */
const getStyles = createStationStyle(({ theme, calcFS }) => {
  const { colors, fonts, padding } = theme;
  const titleSize = calcFS(fonts.sizes.xlarge);
  const textSize = calcFS(fonts.sizes.baseplus);
  // The share button is a circle because its radius is half of its 40 x 40 size. The zero padding
  // leaves this whole area to the icon.
  return {
    default: {
      body: { gap: padding.medium },
      title: {
        color: colors.mainText,
        fontSize: titleSize,
        lineHeight: Math.round(1.2 * titleSize),
      },
      buttons: { flexDirection: 'row', alignItems: 'flex-start', gap: padding.main },
      mainButtons: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', gap: padding.main },
      share: {
        width: 40,
        height: 40,
        // Aligned with the play buttons, whose rings need some space.
        marginRight: 4,
        borderRadius: 20,
        paddingVertical: 0,
        paddingHorizontal: 0,
      },
      texts: { gap: padding.main },
      text: { color: colors.text, fontSize: textSize, lineHeight: Math.round(1.45 * textSize) },
      headline: { color: colors.mainText, fontSize: calcFS(fonts.sizes.large) },
      divider: { height: 1, backgroundColor: colors.teaserSeparator },
    },
    vivanto: { title: { textTransform: 'uppercase' } },
  };
});
