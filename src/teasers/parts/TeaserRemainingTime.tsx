import { type CDSDocument } from '@/api/model';
import { secondsToString } from '@/player/track';
import { durationForMediaInSeconds } from './duration';
import { FooterText } from './FooterText';

type RemainingTimeProps = { item: CDSDocument; isEmphasised?: boolean };

/** How long a recording is. What is left of it, the card's own label tells. */
export const TeaserRemainingTime = ({ item, isEmphasised }: RemainingTimeProps) => (
  <FooterText isEmphasised={isEmphasised}>
    {item.containsMedia?.[item.uuid ?? '']
      ? secondsToString(durationForMediaInSeconds(item), false, true)
      : ''}
  </FooterText>
);
