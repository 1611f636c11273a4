import { StyleSheet } from 'react-native';
import { TallCard } from '@/teasers/parts/TallCard';
import { type TeaserTemplateProps } from './templateProps';

/** A large picture on top, as wide as the card's slot; two cards share a line. */
export const TeaserMiniHighlight = ({ dateTimeDuration = ' ', ...props }: TeaserTemplateProps) => (
  <TallCard
    {...props}
    dateTimeDuration={dateTimeDuration}
    style={styles.card}
    subTitle={undefined}
  />
);

const styles = StyleSheet.create({ card: { width: '100%' } });
