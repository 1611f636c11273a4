/*
 * Shows the page of one audio, found by the id in the route. `DocumentPage` loads the document and
 * hands it, with the connection state, to a function that picks the stream page or the audio page.
 * The audio page passes the same item to each of its parts, which read what they need from it.
 * Control comes back up in one place: a pressed time in the texts starts the audio from that
 * second.
 */
import { useIsFocused, useRoute } from '@react-navigation/native';
import { voidPromise } from '@radio/toolkit';
import { type ComponentRef, useCallback, useRef } from 'react';
import { View } from 'react-native';
import { getTeaserImageLastModified, getTeaserImageUrl } from '@/api/images';
import { type CDSDocument } from '@/api/model';
import { useReadingStart } from '@/components/a11y/screenReader';
import { Button } from '@/components/controls/Button';
import { ICON_FONT } from '@/components/icons/iconNames';
import { CustomText } from '@/components/text/CustomText';
import { selectAudioDetailScreenTexts } from '@/config/screenSelectors';
import { usePageDisplay } from '@/navigation/usePageDisplay';
import { type DetailParams } from '@/signals/routes';
import { useAppSelector } from '@/store/hooks';
import { useOpenMessengerAudio } from '@/teasers/actions/openMessenger';
import { playFrom } from '@/teasers/actions/playFrom';
import { isStreamTeaser } from '@/teasers/dispatch';
import { PlaybuttonSize } from '@/teasers/parts/buttonSizes';
import { TeaserDotMenuNG } from '@/teasers/parts/TeaserDotMenuNG';
import { TeaserPlayButtonNG } from '@/teasers/parts/TeaserPlayButtonNG';
import { useThemedStyles } from '@/theme/theme';
import { TRACKING_SCREEN_NAMES } from '@/tracking/tables';
import { DetailPage } from './DetailPage';
import { detailStyles } from './detailStyles';
import { DetailTexts } from './DetailTexts';
import { DocumentPage } from './DocumentPage';
import { DownloadButton } from './DownloadButton';
import { DurationAndDate } from './DurationAndDate';
import { getDisplayParams } from './pageDisplay';
import { SendungCard } from './SendungCard';
import { StreamDetail } from './StreamDetailScreen';

type ItemProps = { item: CDSDocument };

/** The new page must be visible before the screen reader reacts to it. */
const FOCUS_DELAY_MS = 800;

/**
 * The outer view is one accessible element, so that a screen reader meets the title as a single
 * heading, apart from the play button beside it.
 */
const TitleRow = ({ item }: ItemProps) => {
  const titleRef = useRef<ComponentRef<typeof View>>(null);
  // Takes a function instead of the element, because the ref is still null during the first
  // render. The focus state tells the hook whether this page is the one in front, as a page
  // further down in the navigation may stay mounted.
  useReadingStart(() => titleRef.current, { isOpen: useIsFocused(), delayMs: FOCUS_DELAY_MS });
  const styles = useThemedStyles(detailStyles);
  return (
    <View style={styles.titleRow}>
      <View
        ref={titleRef}
        accessible
        accessibilityRole="header"
        aria-level={2}
        style={styles.titleBox}
      >
        <CustomText.Bold style={styles.title}>{item.audioTitle || item.title}</CustomText.Bold>
      </View>
      <TeaserPlayButtonNG item={item} size={PlaybuttonSize.Medium} />
    </View>
  );
};

/**
 * Messenger and download share the main group, and the menu has a box of its own. `DownloadButton`
 * gets no size here and so appears in its large form with text.
 */
const Buttons = ({ item }: ItemProps) => {
  const { messengerButtonLabel } = useAppSelector(selectAudioDetailScreenTexts);
  const openMessenger = useOpenMessengerAudio(item);
  const styles = useThemedStyles(detailStyles);
  return (
    <View style={styles.buttons}>
      <View style={styles.mainButtons}>
        <Button
          accessibilityLabel={messengerButtonLabel}
          iconNameRight={ICON_FONT.TAB_MESSENGER_INACTIVE}
          onPress={openMessenger}
        >
          {messengerButtonLabel}
        </Button>
        <DownloadButton item={item} />
      </View>
      <View style={styles.menu}>
        <TeaserDotMenuNG item={item} />
      </View>
    </View>
  );
};

/**
 * Gets only items that are not streams, and only once there is data to show. Without a connection
 * it leaves out the related content and the programme's card, while the rest is drawn from the
 * item.
 */
const AudioDetail = ({ item, isOnline }: ItemProps & { isOnline: boolean }) => {
  // Both ids must be present for the card, although only `labeledFilterUuid` is passed on to it.
  const { labeledFilterUuid, sophoraSendereiheUuid } = item;
  // Called here and not in `AudioDetailScreen`, so that the display is reported with the data of a
  // document, and not under this name for a stream. `param2` comes after the spread and therefore
  // replaces a value of that name from `getDisplayParams`.
  usePageDisplay(TRACKING_SCREEN_NAMES.MODAL_AUDIO, {
    ...getDisplayParams(item),
    param2: item.programmeName ?? '',
  });
  // Stays the same function until the item changes, so the texts don't get a new handler with each
  // render.
  const jump = useCallback((seconds: number) => voidPromise(playFrom(item, seconds)), [item]);
  return (
    <DetailPage
      hasRelatedContent={isOnline}
      item={item}
      picture={getTeaserImageUrl(item)}
      pictureModified={getTeaserImageLastModified(item)}
      testID="audio-detail"
    >
      <TitleRow item={item} />
      <DurationAndDate item={item} />
      <Buttons item={item} />
      <DetailTexts item={item} onPressTimeLink={jump} />
      {isOnline && sophoraSendereiheUuid && labeledFilterUuid ? (
        <SendungCard sendungUUID={labeledFilterUuid} />
      ) : null}
    </DetailPage>
  );
};

/** The page of an audio, which also works without a connection if the audio was downloaded. */
export const AudioDetailScreen = () => {
  // The cast is not checked at runtime: this screen must be registered for a route whose params
  // contain `itemUUID`.
  const { itemUUID } = useRoute().params as DetailParams['AudioDetail'];
  // `DocumentPage` shows this text when loading fails, but uses a text of its own for a document
  // that is gone.
  const { loadingErrorLabel } = useAppSelector(selectAudioDetailScreenTexts);
  return (
    <DocumentPage uuid={itemUUID} failureText={loadingErrorLabel}>
      {(item, isOnline) =>
        // Links lead here for every kind of audio, but a stream plays differently.
        isStreamTeaser(item) ? (
          <StreamDetail item={item} isEmphasised={false} />
        ) : (
          <AudioDetail item={item} isOnline={isOnline} />
        )
      }
    </DocumentPage>
  );
};
