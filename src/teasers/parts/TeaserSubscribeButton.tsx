import { ICON_FONT } from '@/components/icons/iconNames';
import {
  selectGeneralScreenA11yTexts,
  selectMaxiPlayerScreenA11yTexts,
} from '@/config/screenSelectors';
import { useAppSelector } from '@/store/hooks';
import { FooterButton } from './FooterButton';

type SubscribeButtonProps = {
  isSubscribed: boolean;
  /** True to follow a programme instead of saving an audio. */
  isPodcast?: boolean;
  onPress: () => unknown;
  disabled?: boolean;
  isEmphasised?: boolean;
};

/** The button that saves an audio or follows a programme. */
export const TeaserSubscribeButton = (props: SubscribeButtonProps) => {
  const { isSubscribed, isPodcast = false, onPress, disabled = false, isEmphasised } = props;
  const general = useAppSelector(selectGeneralScreenA11yTexts);
  const player = useAppSelector(selectMaxiPlayerScreenA11yTexts);
  const [subscribe, unsubscribe] = isPodcast
    ? [general.podcastSubscribeLabel, general.podcastUnsubscribeLabel]
    : [player.subscribeLabel, player.unsubscribeLabel];
  return (
    <FooterButton
      // An expired audio can still be removed.
      disabled={disabled && !isSubscribed}
      icon={isSubscribed ? ICON_FONT.ABONNIERT : ICON_FONT.ABONNIEREN}
      isEmphasised={isEmphasised}
      isSelected={isSubscribed}
      kind="subscribe"
      label={isSubscribed ? unsubscribe : subscribe}
      onPress={onPress}
    />
  );
};
