/*
 * Renders a row that is a button with a chevron and shows its children underneath while open. Each
 * row keeps its own open state, so several can be open at once, and the owner only hears that
 * something was toggled. A disabled row has nothing to expand and becomes a plain labelled group.
 */
import { type ReactNode, useState } from 'react';
import { View } from 'react-native';
import { useAnimations } from '@/components/a11y/screenReader';
import { CustomTouchableOpacity } from '@/components/controls/CustomTouchableOpacity';
import { IconFont } from '@/components/icons/IconFont';
import { ICON_FONT } from '@/components/icons/iconNames';
import { Animated, FadeIn } from '@/platform/motion';
import { createStationStyle, useThemedStyles } from '@/theme/theme';

type EpgAccordionProps = {
  trigger: ReactNode;
  /** The whole row as a screen-reader text. */
  label: string;
  /**
   * Mounted only while the row is open, so closed rows cost nothing for their texts.
   */
  children?: ReactNode;
  disabled?: boolean;
  /**
   * Called on opening and on closing alike, without the new state.
   */
  onToggle: () => void;
};

const FADE_MS = 200;

/** A row that expands below its visible part. */
export const EpgAccordion = (props: EpgAccordionProps) => {
  const { trigger, label, children, disabled = false, onToggle } = props;
  // Lives as long as the row is mounted: a row that is unmounted and mounted again starts closed.
  const [isOpen, setOpen] = useState(false);
  const isMotionAllowed = useAnimations();
  const styles = useThemedStyles(createStyles);
  const toggle = (): void => {
    setOpen(!isOpen);
    onToggle();
  };
  // Comes after the hooks, which must run in the same order on every render. The empty chevron box
  // keeps its width of 32, so the text wraps at the same place as in rows that open.
  if (disabled) {
    return (
      <View accessible role="group" accessibilityLabel={label} style={styles.row}>
        {trigger}
        <View style={styles.chevronBox} />
      </View>
    );
  }
  return (
    <View>
      <CustomTouchableOpacity
        accessible
        accessibilityRole="button"
        accessibilityLabel={label}
        aria-expanded={isOpen}
        onPress={toggle}
        style={styles.row}
      >
        {trigger}
        <View style={styles.chevronBox}>
          <IconFont
            name={isOpen ? ICON_FONT.CHEVRON_LIGHT_UP : ICON_FONT.CHEVRON_LIGHT_DOWN}
            style={styles.chevron}
          />
        </View>
      </CustomTouchableOpacity>
      {isOpen ? (
        <Animated.View entering={isMotionAllowed ? FadeIn.duration(FADE_MS) : undefined}>
          {children}
        </Animated.View>
      ) : null}
    </View>
  );
};

const createStyles = createStationStyle(({ theme: { colors, fonts, padding }, calcFS }) => ({
  default: {
    row: { flexDirection: 'row', paddingVertical: padding.main, minHeight: 44 },
    chevronBox: { width: 32, alignItems: 'flex-end' },
    chevron: { color: colors.foreground, fontSize: calcFS(fonts.sizes.large) },
  },
}));
