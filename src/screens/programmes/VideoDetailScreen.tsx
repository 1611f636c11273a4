/*
 * Builds a video's page from the uuid in the route's parameters. DocumentPage takes that uuid and
 * a failure text, and calls its child function with the document and the online state. The inner
 * page then reports the visit and stacks title, dates, buttons and texts inside DetailPage,
 * handing the same item to each of them.
 */
import { useRoute } from '@react-navigation/native';
import { View } from 'react-native';
import { getTeaserImageLastModified, getTeaserImageUrl } from '@/api/images';
import { type CDSDocument } from '@/api/model';
import { shareTeaser } from '@/api/share';
import { Button } from '@/components/controls/Button';
import { ICON_FONT } from '@/components/icons/iconNames';
import { CustomText } from '@/components/text/CustomText';
import { selectVideoDetailScreenTexts } from '@/config/screenSelectors';
import { usePageDisplay } from '@/navigation/usePageDisplay';
import { type DetailParams } from '@/signals/routes';
import { useAppSelector } from '@/store/hooks';
import { useOpenMessengerVideo } from '@/teasers/actions/openMessenger';
import { isWideVideo } from '@/teasers/actions/playVideo';
import { trackButton } from '@/teasers/actions/trackButton';
import { useVideoPress } from '@/teasers/actions/useVideoPress';
import { PlaybuttonSize, usePlayBtnSize } from '@/teasers/parts/buttonSizes';
import { TeaserCtaButton } from '@/teasers/parts/TeaserCtaButton';
import { TeaserDotMenuNG } from '@/teasers/parts/TeaserDotMenuNG';
import { useThemedStyles } from '@/theme/theme';
import { TRACKING_SCREEN_NAMES } from '@/tracking/tables';
import { DetailPage } from './DetailPage';
import { detailStyles } from './detailStyles';
import { DetailTexts } from './DetailTexts';
import { DocumentPage } from './DocumentPage';
import { DurationAndDate } from './DurationAndDate';
import { getDisplayParams } from './pageDisplay';

const HOLD_MS = 500;

type ItemProps = { item: CDSDocument };

/**
 * Label, icon, loading state and press handler come from one useVideoPress result, so what the
 * button shows and what it does stay in step.
 */
const TitleRow = ({ item }: ItemProps) => {
  const styles = useThemedStyles(detailStyles);
  const size = usePlayBtnSize(PlaybuttonSize.Medium);
  const metaData = { allowLandscape: isWideVideo(item) };
  const { button } = useVideoPress(item, { holdMs: HOLD_MS, metaData });
  return (
    <View style={styles.titleRow}>
      <CustomText.Bold
        accessibilityRole="header"
        aria-level={2}
        style={[styles.titleBox, styles.title, styles.videoTitle]}
      >
        {item.audioTitle || item.title}
      </CustomText.Bold>
      <TeaserCtaButton
        accessibilityLabel={button.label}
        iconName={button.icon}
        isLoading={button.isLoading}
        onPressCtaButton={button.onPress}
        size={size}
      />
    </View>
  );
};

const share = (item: CDSDocument): void => {
  const { title, programmeName, shareLink } = item;
  // Sharing needs both a link and a title. If either is missing or empty, the press does nothing
  // and isn't tracked.
  if (!shareLink || !title) return;
  // Without a programme name the title is passed twice: title "A" gives the arguments link, "A",
  // "A", false. An empty programme name is kept, because ?? replaces only null and undefined.
  shareTeaser(shareLink, title, programmeName ?? title, false);
  // The result of shareTeaser isn't awaited, so this counts presses and not completed shares.
  trackButton(item, 'SHARE');
};

/**
 * The menu stands outside the wrapping row of the two buttons, so it keeps its place when the
 * second button moves to a new line.
 */
const Buttons = ({ item }: ItemProps) => {
  const { messengerButtonLabel, shareButtonLabel } = useAppSelector(selectVideoDetailScreenTexts);
  const openMessenger = useOpenMessengerVideo(item);
  const styles = useThemedStyles(detailStyles);
  return (
    <View style={styles.buttons}>
      <View style={styles.mainButtons}>
        <Button
          accessibilityLabel={messengerButtonLabel}
          active
          iconNameRight={ICON_FONT.TAB_MESSENGER_INACTIVE}
          onPress={openMessenger}
        >
          {messengerButtonLabel}
        </Button>
        <Button iconNameRight={ICON_FONT.SHARE} onPress={() => share(item)}>
          {shareButtonLabel}
        </Button>
      </View>
      <View style={styles.menu}>
        <TeaserDotMenuNG item={item} />
      </View>
    </View>
  );
};

const VideoDetail = ({ item, isOnline }: ItemProps & { isOnline: boolean }) => {
  // This hook runs here and not in the screen component, because its parameters need the loaded
  // document, which is there only once DocumentPage calls its child function.
  usePageDisplay(TRACKING_SCREEN_NAMES.MODAL_VIDEO, getDisplayParams(item));
  return (
    <DetailPage
      hasRelatedContent={isOnline}
      item={item}
      picture={getTeaserImageUrl(item)}
      pictureModified={getTeaserImageLastModified(item)}
      testID="video-detail"
    >
      <TitleRow item={item} />
      <DurationAndDate item={item} />
      <Buttons item={item} />
      <DetailTexts item={item} />
    </DetailPage>
  );
};

/** The page of a video, which plays above the whole app. */
export const VideoDetailScreen = () => {
  // Whoever opens this screen has to pass itemUUID, as the cast isn't checked at run time.
  const { itemUUID } = useRoute().params as DetailParams['VideoDetail'];
  const { loadingErrorLabel } = useAppSelector(selectVideoDetailScreenTexts);
  return (
    <DocumentPage uuid={itemUUID} failureText={loadingErrorLabel}>
      {(item, isOnline) => <VideoDetail item={item} isOnline={isOnline} />}
    </DocumentPage>
  );
};
