/*
 * Lays out the route's two end rows, a line between them and the save button. The places belong to
 * the parent: presses report which end is meant, and new places come back as props. After each
 * change of a name, focus is moved to the control the listener needs next, through one ref that is
 * handed from control to control.
 */
import { type ComponentRef, useEffect, useRef } from 'react';
import { ScrollView, type TouchableOpacity, View } from 'react-native';
import { focusSoon } from '@/components/a11y/utils';
import { CtaButton } from '@/components/controls/CtaButton';
import { CustomText } from '@/components/text/CustomText';
import { selectTrafficScreenTexts } from '@/config/screenSelectors';
import { useAppSelector } from '@/store/hooks';
import { getColumn } from '@/theme/column';
import { createStationStyle, useThemedStyles } from '@/theme/theme';
import { RouteEndRow } from './RouteEndRow';
import { type RouteEnd, type RoutePlaces } from './routePlaces';

type RouteOverviewProps = {
  /**
   * Either end may be missing, in any combination, and the ref, the line and the rows each allow
   * for that.
   */
  places: RoutePlaces;
  onAdd: (end: RouteEnd) => void;
  onDelete: (end: RouteEnd) => void;
  /** Undefined while there is nothing to save. */
  onSave?: () => void;
};

/** Both ends of the route, one below the other. */
export const RouteOverview = ({ places, onAdd, onDelete, onSave }: RouteOverviewProps) => {
  const texts = useAppSelector(selectTrafficScreenTexts);
  const styles = useThemedStyles(createStyles);
  // With only a start, the ref goes to the destination's add button; with both, to the save
  // button. Without a start it stays null, even if a destination is set.
  const { START, DESTINATION } = places;
  /** After the start comes the destination, and after both the button that saves them. */
  const nextStep = useRef<ComponentRef<typeof TouchableOpacity>>(null);
  // Runs on mount as well as after a change of either name. It passes a getter, so the ref is read
  // when the getter is called and not fixed beforehand.
  useEffect(() => focusSoon(() => nextStep.current), [START?.name, DESTINATION?.name]);
  // The connecting line needs both places, since a row without one has no place icon to connect.
  // Without `onSave` the button is disabled and also reported as selected.
  return (
    <ScrollView contentContainerStyle={styles.content}>
      <CustomText style={styles.description}>{texts.personalizationDescription}</CustomText>
      <View style={styles.ends}>
        <RouteEndRow
          addLabel={texts.addPositionStart}
          name={START?.name}
          onAdd={() => onAdd('START')}
          onDelete={() => onDelete('START')}
        />
        {START && DESTINATION ? <View style={styles.way} /> : null}
        <RouteEndRow
          addLabel={texts.addPositionDestination}
          addRef={START ? nextStep : undefined}
          name={DESTINATION?.name}
          onAdd={() => onAdd('DESTINATION')}
          onDelete={() => onDelete('DESTINATION')}
        />
      </View>
      <CtaButton
        ref={START && DESTINATION ? nextStep : undefined}
        accessibilityState={{ selected: !onSave }}
        disabled={!onSave}
        onPress={onSave}
      >
        {texts.saveRoute}
      </CtaButton>
    </ScrollView>
  );
};

/**
 * The line's offsets follow from `RouteEndRow`: a 40-point icon centred in a 63-point row ends at
 * (63 + 40) / 2 = 51.5, so the line starts at 52. On the left, 19 plus half the line's width of 2
 * gives 20, the middle of the icon.
 */
const createStyles = createStationStyle(({ theme, calcFS }) => {
  const { colors, fonts, layout, padding } = theme;
  const size = calcFS(fonts.sizes.baseplus);
  return {
    default: {
      content: {
        ...getColumn(layout),
        gap: padding.xlarge,
        padding: padding.medium,
      },
      description: { color: colors.text, fontSize: size, lineHeight: 1.4 * size },
      ends: { gap: padding.xlarge },
      way: {
        position: 'absolute',
        top: 52,
        bottom: 52,
        // The centre of the icons that this line connects.
        left: padding.main + 19,
        borderLeftWidth: 2,
        borderStyle: 'dashed',
        borderColor: colors.foreground,
        zIndex: 1,
      },
    },
  };
});
