/*
 * Shows a footer button whose label comes from the configured accessibility texts. A press first
 * calls `trackButton` with `SHARE`, then passes link, title and programme name to `shareTeaser`.
 */
import { type CDSDocument } from '@/api/model';
import { shareTeaser } from '@/api/share';
import { ICON_FONT } from '@/components/icons/iconNames';
import { selectMaxiPlayerScreenA11yTexts } from '@/config/screenSelectors';
import { useAppSelector } from '@/store/hooks';
import { trackButton } from '@/teasers/actions/trackButton';
import { FooterButton } from './FooterButton';

type ShareButtonProps = { item: CDSDocument; isEmphasised?: boolean; disabled?: boolean };

export const TeaserShareButton = ({ item, isEmphasised, disabled }: ShareButtonProps) => {
  const { shareAudio } = useAppSelector(selectMaxiPlayerScreenA11yTexts);
  const shareMedia = (): void => {
    trackButton(item, 'SHARE');
    // The defaults replace only `undefined`. An empty `audioTitle` gives way to `title` as well,
    // because the next line uses `||`.
    const { shareLink = '', audioTitle, title = '', programmeName = '' } = item;
    shareTeaser(shareLink, audioTitle || title, programmeName);
  };
  return (
    <FooterButton
      disabled={disabled}
      icon={ICON_FONT.SHARE}
      isEmphasised={isEmphasised}
      kind="share"
      label={shareAudio}
      onPress={shareMedia}
    />
  );
};
