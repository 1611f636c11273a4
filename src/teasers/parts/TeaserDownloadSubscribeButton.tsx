import { type CDSDocument } from '@/api/model';
import { TeaserDownloadButton } from './TeaserDownloadButton';
import { TeaserSubscribeButton } from './TeaserSubscribeButton';

type DownloadSubscribeButtonProps = {
  item: CDSDocument;
  isEmphasised?: boolean;
  isValid: boolean;
  /** Also true while the download runs. */
  isDownloaded: boolean;
  isFavorite: boolean;
  handleToggleFavorite: () => unknown;
};

/** One slot for two buttons: a downloaded audio is always saved as well. */
export const TeaserDownloadSubscribeButton = (props: DownloadSubscribeButtonProps) => {
  const { item, isEmphasised, isValid, isDownloaded, isFavorite, handleToggleFavorite } = props;
  return isDownloaded ? (
    <TeaserDownloadButton disabled={!isValid} isEmphasised={isEmphasised} item={item} />
  ) : (
    <TeaserSubscribeButton
      disabled={!isValid}
      isEmphasised={isEmphasised}
      isSubscribed={isFavorite}
      onPress={handleToggleFavorite}
    />
  );
};
