/*
 * Draws a video's card in its one layout, a tall shape with a progress bar, and opens the
 * `VideoDetail` page on a press. `TeaserVideo` prepares the press handler, the accessibility
 * actions and the label, and decides whether there is a card at all. `TeaserVideoMax` then
 * receives the item and its emphasis and draws picture, texts, remaining time and, for an item
 * with a share link, the share button.
 */
import { StyleSheet, View } from 'react-native';
import { shareTeaser } from '@/api/share';
import { ICON_FONT } from '@/components/icons/iconNames';
import { selectMaxiPlayerScreenA11yTexts } from '@/config/screenSelectors';
import { getVideoPreviewImageUrl, getVideoUrl } from '@/player/media/videoData';
import { useAppSelector } from '@/store/hooks';
import { useA11yVideoTeaserActions } from '@/teasers/actions/screenReaderActions';
import { trackButton } from '@/teasers/actions/trackButton';
import { useDetailNavigation } from '@/teasers/actions/useDetailNavigation';
import { isStreamTeaser } from '@/teasers/dispatch';
import { FooterButton } from '@/teasers/parts/FooterButton';
import { TeaserHeader } from '@/teasers/parts/TeaserHeader';
import { TeaserImageMax } from '@/teasers/parts/TeaserImages';
import { TeaserProgress } from '@/teasers/parts/TeaserProgress';
import { TeaserRemainingTime } from '@/teasers/parts/TeaserRemainingTime';
import { TeaserSubHeader } from '@/teasers/parts/TeaserSubHeader';
import { type LegacyTeaserProps } from '@/teasers/Teaser';
import { useCardLabel } from './cardLabel';
import { LegacyCard } from './LegacyCard';
import { PlayMark } from './PlayMark';
import { Footer, TallShape } from './shapes';

type VideoPartProps = Pick<LegacyTeaserProps, 'item' | 'isEmphasised'>;

const TeaserVideoShareButton = ({ item, isEmphasised }: VideoPartProps) => {
  const { shareAudio } = useAppSelector(selectMaxiPlayerScreenA11yTexts);
  // The defaults turn optional fields into the strings that `shareTeaser` is given. An empty link
  // doesn't get that far, because `TeaserVideoMax` draws this button just for items with a link.
  const { shareLink = '', title = '', programme } = item;
  return (
    <FooterButton
      icon={ICON_FONT.SHARE}
      isEmphasised={isEmphasised}
      kind="share"
      label={shareAudio}
      onPress={() => {
        // Tracked before sharing starts, so the press counts even if nothing is shared in the end.
        trackButton(item, 'SHARE');
        shareTeaser(shareLink, title, programme?.title ?? '', false);
      }}
    />
  );
};

/**
 * The title uses `||`, so an empty `audioTitle` gives way to `title` as well; the spoken name in
 * `TeaserVideo` makes the same choice, and the two should stay alike. The progress bar stands
 * outside the shape and finds its track by the item's uuid.
 */
const TeaserVideoMax = ({ item, isEmphasised }: VideoPartProps) => (
  <>
    <TallShape
      footer={
        <Footer
          start={
            // A live stream has no length.
            isStreamTeaser(item) ? null : (
              <TeaserRemainingTime isEmphasised={isEmphasised} item={item} />
            )
          }
        >
          {item.shareLink ? (
            <TeaserVideoShareButton isEmphasised={isEmphasised} item={item} />
          ) : null}
        </Footer>
      }
      image={
        <View style={styles.film}>
          <TeaserImageMax identifier={item.uuid} url={getVideoPreviewImageUrl(item)} />
          <PlayMark />
        </View>
      }
      texts={
        <>
          <TeaserSubHeader isEmphasised={isEmphasised}>{item.programmeName}</TeaserSubHeader>
          <TeaserHeader isEmphasised={isEmphasised} isMaxi>
            {item.audioTitle || item.title}
          </TeaserHeader>
        </>
      }
    />
    <TeaserProgress isEmphasis={isEmphasised} trackId={item.uuid} />
  </>
);

/** A video's card: opens the page that plays it. */
export const TeaserVideo = (props: LegacyTeaserProps) => {
  const { item, isEmphasised } = props;
  const { uuid = '', title, audioTitle, programmeName } = item;
  const navigation = useDetailNavigation();
  // Tells the caller first, then navigates. Tap and screen reader actions share this function, so
  // both report the press.
  const onPressVideoTeaser = (): void => {
    props.onPressTeaser?.(item, { trackingTitle: title });
    navigation.navigate('VideoDetail', { itemUUID: uuid });
  };
  // The handler goes in twice, as the press itself and as the `action` of the last argument,
  // because the video has no separate way of playing on this card.
  const actions = useA11yVideoTeaserActions(item, onPressVideoTeaser, {
    action: onPressVideoTeaser,
  });
  // Missing parts are dropped before joining: "Magazin" and "Titel" give "Magazin - Titel", while
  // a title alone stands without a dash.
  const name = [programmeName, audioTitle || title].filter(Boolean).join(' - ');
  const accessibilityLabel = useCardLabel('teaserVideo', props, name);
  // Only the rows of a page set `groupId`; elsewhere this card isn't shown.
  if (!getVideoUrl(item) || !props.extraData?.groupId) return null;
  return (
    <LegacyCard
      a11y={{ ...actions, accessibilityRole: 'link', accessibilityLabel }}
      isEmphasised={isEmphasised}
      isSingleTeaser={props.isSingleTeaser}
      onLongPress={props.onLongPress}
      onPress={onPressVideoTeaser}
    >
      <TeaserVideoMax isEmphasised={isEmphasised} item={item} />
    </LegacyCard>
  );
};

/**
 * Picture and play mark ignore touches, so a press on them reaches the card behind.
 */
const styles = StyleSheet.create({ film: { pointerEvents: 'none' } });
