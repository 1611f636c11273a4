/*
 * Connects an audio document to its legacy card: it reads the saved, downloaded and valid states,
 * picks a shape for the content and wraps it in the common card. The press on the card and the
 * screen reader's opening action share one function. An audio that is no longer valid is outlined
 * instead of filled, and its download is removed.
 */
import { voidPromise } from '@radio/toolkit';
import { useEffect } from 'react';
import { getTeaserImageUrl } from '@/api/images';
import { useScreenReader } from '@/components/a11y/screenReader';
import { removeOfflineAudioFromFilesAndStore } from '@/library/downloads';
import { toggleAudioFavorite } from '@/library/savedAudios';
import { useAudioIsValid } from '@/player/media/validity';
import { useAppSelector } from '@/store/hooks';
import { isAudioDownloaded, isAudioFavorite } from '@/store/slices/favoritesSlice';
import { getTextFactor } from '@/store/slices/globalSettingsSlice';
import { isAudioDownloading } from '@/store/slices/tempSlice';
import { useA11yAudioTeaserActions } from '@/teasers/actions/screenReaderActions';
import { trackButton } from '@/teasers/actions/trackButton';
import { useDetailNavigation } from '@/teasers/actions/useDetailNavigation';
import { useAudioLabel } from '@/teasers/parts/audioLabel';
import { type LegacyTeaserProps } from '@/teasers/Teaser';
import { LegacyCard } from './LegacyCard';
import { TeaserAudioDefault, TeaserAudioMax, TeaserAudioMin } from './TeaserAudioShapes';
import { getValidTeaserShape } from './validShape';

/**
 * The keys are the shape names that a row can force, and also the templates that
 * `getValidTeaserShape` chooses from.
 */
const shapes = { min: TeaserAudioMin, default: TeaserAudioDefault, max: TeaserAudioMax };

/** Only the large card has room for large text. */
const useShape = ({ item, forcedShape }: LegacyTeaserProps): keyof typeof shapes => {
  // A text factor of exactly 1.5 already counts as large.
  const isLarge = useAppSelector(getTextFactor) >= 1.5;
  const isScreenReaderOn = useScreenReader();
  // Large text and the screen reader both override the shape that the row asked for.
  const wanted = isLarge || isScreenReaderOn ? 'max' : forcedShape;
  return getValidTeaserShape({ item, templates: shapes, forcedShape: wanted }) ?? 'min';
};

/** An audio's card: opens its page, and offers all its actions. */
export const TeaserAudio = (props: LegacyTeaserProps) => {
  const { item } = props;
  const { uuid = '', title = '' } = item;
  const navigation = useDetailNavigation();
  const Shape = shapes[useShape(props)];
  const isFavorite = useAppSelector((state) => isAudioFavorite(state, uuid));
  // Kept and downloading are read separately: the buttons treat both as downloaded, but the
  // clean-up below waits for a finished download.
  const isKept = useAppSelector((state) => isAudioDownloaded(state, uuid));
  const isDownloading = useAppSelector((state) => isAudioDownloading(state, uuid));
  const isValid = useAudioIsValid(item);
  // An expired audio's card has no background, so its texts use the page's colours.
  const isEmphasised = props.isEmphasised && isValid;

  // Runs again when either state changes, so an audio that expires while its card is mounted is
  // cleaned up, and so is a download that finishes after the expiry.
  useEffect(() => {
    // The station may no longer offer an expired audio, not even as a download.
    if (!isValid && isKept) voidPromise(removeOfflineAudioFromFilesAndStore({ uuid }));
  }, [isKept, isValid, uuid]);

  // The list hears of the press before the page changes.
  const open = (): void => {
    props.onPressTeaser?.(item, { trackingTitle: item.title });
    navigation.navigate('AudioDetail', { itemUUID: uuid });
  };
  // False does not forbid the programme action; it leaves the decision to the current route.
  const actions = useA11yAudioTeaserActions(item, false, { action: open });
  return (
    <LegacyCard
      a11y={{ ...actions, accessibilityRole: 'link', accessibilityLabel: useAudioLabel(props) }}
      isEmphasised={isEmphasised}
      isOutlined={!isValid}
      isSingleTeaser={props.isSingleTeaser}
      onLongPress={props.onLongPress}
      onPress={open}
    >
      <Shape
        handleToggleFavorite={() => {
          // The press is counted before the toggle and under the same name for saving and
          // removing.
          trackButton(item, 'SUBSCRIPTION');
          voidPromise(toggleAudioFavorite(uuid));
        }}
        imageUrl={getTeaserImageUrl(item)}
        isDownloaded={isKept || isDownloading}
        isEmphasised={isEmphasised}
        isFavorite={isFavorite}
        isValid={isValid}
        item={item}
        showSeries={props.showSeries}
        title={item.audioTitle || title}
      />
    </LegacyCard>
  );
};
