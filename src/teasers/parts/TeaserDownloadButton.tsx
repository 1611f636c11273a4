/*
 * Draws one button whose press depends on the state from `useOfflineState`: while the progress is
 * above 0 it asks and stops the download, otherwise it toggles the offline copy. The same state
 * picks the icon and label, and decides whether a disabled button is still drawn.
 */
import { voidPromise } from '@radio/toolkit';
import { type CDSDocument } from '@/api/model';
import { ICON_FONT } from '@/components/icons/iconNames';
import { askAndStopDownload, toggleOfflineAudio } from '@/teasers/actions/offlineAudio';
import { trackButton } from '@/teasers/actions/trackButton';
import { FooterButton } from './FooterButton';
import { useOfflineState } from './offlineState';

type DownloadButtonProps = { item: CDSDocument; isEmphasised?: boolean; disabled?: boolean };

/** Downloads an audio, shows the progress, and deletes the download. */
export const TeaserDownloadButton = (props: DownloadButtonProps) => {
  const { item, isEmphasised, disabled = false } = props;
  const { progress, isDownloaded, label } = useOfflineState(item);
  const handlePress = async (): Promise<void> => {
    // At a progress of 0.4, a press ends here and is neither tracked nor passed to the toggle; at
    // 0 it goes on to both.
    if (progress > 0) {
      await askAndStopDownload(item.uuid ?? '');
      return;
    }
    // Runs before the toggle and without a look at `isDownloaded`, so a press that deletes a
    // download is tracked under the same name.
    trackButton(item, 'DOWNLOAD');
    await toggleOfflineAudio(item);
  };
  // A download can still be deleted after the audio has expired.
  if (disabled && !isDownloaded) return null;
  return (
    <FooterButton
      icon={isDownloaded ? ICON_FONT.DOWNLOADED : ICON_FONT.DOWNLOAD}
      isEmphasised={isEmphasised}
      kind="download"
      label={label}
      onPress={() => voidPromise(handlePress())}
      progress={progress}
    />
  );
};
