import { StyleSheet, View } from 'react-native';
import { CtaButton } from '@/components/controls/CtaButton';
import { ICON_FONT } from '@/components/icons/iconNames';

type OwnPositionButtonProps = { label: string; onPress: () => void };

/** Uses the listener's current position, so that they don't have to type a place. */
export const OwnPositionButton = ({ label, onPress }: OwnPositionButtonProps) => (
  <View style={styles.place}>
    <CtaButton accessibilityLabel={label} iconName={ICON_FONT.LOKALISIEREN} onPress={onPress}>
      {label}
    </CtaButton>
  </View>
);

const styles = StyleSheet.create({ place: { alignItems: 'center' } });
