import { type CDSDocument } from '@/api/model';
import { secondsToString } from '@/player/track';
import { durationForMediaInSeconds } from './duration';
import { FooterText } from './FooterText';

type RemainingTimeProps = { item: CDSDocument; isEmphasised?: boolean };

/** The length of a recording. The remaining time is part of the card's label. */
export const TeaserRemainingTime = ({ item, isEmphasised }: RemainingTimeProps) => (
  <FooterText isEmphasised={isEmphasised}>
    {item.containsMedia?.[item.uuid ?? '']
      ? secondsToString(durationForMediaInSeconds(item), false, true)
      : ''}
  </FooterText>
);
