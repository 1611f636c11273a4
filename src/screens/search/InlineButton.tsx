import { type ReactNode } from 'react';
import { type StyleProp, type TextStyle } from 'react-native';
import { keepFocus } from '@/components/controls/keepFocus';
import { TextLink } from '@/components/controls/Link';
import { createStationStyle, useThemedStyles } from '@/theme/theme';

type InlineButtonProps = {
  onPress: () => void;
  children: ReactNode;
  textStyle?: StyleProp<TextStyle>;
};

/** A word of a sentence that can be pressed. Android’s screen reader finds only links in a text. */
export const InlineButton = ({ onPress, children, textStyle }: InlineButtonProps) => {
  const styles = useThemedStyles(createStyles);
  return (
    <TextLink {...keepFocus} onPress={onPress} style={[styles.text, textStyle]}>
      {children}
    </TextLink>
  );
};

const createStyles = createStationStyle(({ theme, calcFS }) => ({
  default: {
    text: { color: theme.colors.foreground, fontSize: calcFS(theme.fonts.sizes.baseplus) },
  },
}));
