import { type ReactNode } from 'react';
import { type StyleProp, type TextStyle } from 'react-native';
import { CustomText } from '@/components/text/CustomText';
import { createStationStyle, useThemedStyles } from '@/theme/theme';
import { keepFocus } from '@/components/controls/keepFocus';

type InlineButtonProps = {
  onPress: () => void;
  children: ReactNode;
  textStyle?: StyleProp<TextStyle>;
};

/** A word of a sentence that can be pressed. */
export const InlineButton = ({ onPress, children, textStyle }: InlineButtonProps) => {
  const styles = useThemedStyles(createStyles);
  return (
    <CustomText
      {...keepFocus}
      accessibilityRole="button"
      onPress={onPress}
      style={[styles.text, textStyle]}
    >
      {children}
    </CustomText>
  );
};

const createStyles = createStationStyle(({ theme, calcFS }) => ({
  default: {
    text: { color: theme.colors.foreground, fontSize: calcFS(theme.fonts.sizes.baseplus) },
  },
}));
