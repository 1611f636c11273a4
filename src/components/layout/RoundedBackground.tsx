import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useLook } from '@/theme/look';

type RoundedBackgroundProps = { height?: number; shouldUseSolidBackground?: boolean };

/** The gradient starts above the box; otherwise the page's padding would be visible there. */
const OVERLAP = 60;

/** The station's colour with a shallow arc as its lower edge, behind the top of a page. */
export const RoundedBackground = ({
  height = 200,
  shouldUseSolidBackground = false,
}: RoundedBackgroundProps) => {
  const { width } = useWindowDimensions();
  const { theme, isTablet } = useLook();
  const { roundedBackgroundStart, roundedBackgroundEnd } = theme.colors;
  return (
    <View pointerEvents="none" style={[styles.box, { width, height }]}>
      <View
        style={[
          styles.disc,
          {
            width,
            height: width,
            borderRadius: width,
            backgroundColor: roundedBackgroundEnd,
            transform: [{ scaleX: isTablet ? 3 : 2 }],
          },
        ]}
      >
        {shouldUseSolidBackground ? null : (
          <LinearGradient
            colors={[roundedBackgroundStart, roundedBackgroundEnd]}
            // The part above the box continues the page's colour without a visible edge.
            locations={[OVERLAP / (height + OVERLAP), 1]}
            style={[styles.gradient, { width, height: height + OVERLAP }]}
          />
        )}
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  box: { position: 'absolute', top: 0, left: 0 },
  disc: { position: 'absolute', bottom: 0, overflow: 'hidden' },
  gradient: { position: 'absolute', bottom: 0 },
});
