import { setNotAccessible } from '@/components/a11y/utils';
import { CustomText } from '@/components/text/CustomText';
import { createStationStyle, type StyleFactoryParams, useThemedStyles } from '@/theme/theme';

/** Who spoke, and when. Screen readers hear it with the message. */
export const BubbleTimeStamp = (props: { children: string; isUserMessage?: boolean }) => {
  const { children, isUserMessage = false } = props;
  const styles = useThemedStyles(createStyles, { isUserMessage });
  return (
    <CustomText {...setNotAccessible()} style={styles.stamp}>
      {children}
    </CustomText>
  );
};

/** "Rita, 14:05", or only the time of somebody without a name. */
export const getStampText = (name: string | undefined, time: string): string =>
  name ? `${name}, ${time}` : time;

type Params = StyleFactoryParams & { isUserMessage: boolean };

const createStyles = createStationStyle(({ theme, calcFS, isUserMessage }: Params) => ({
  default: {
    stamp: {
      paddingTop: 3,
      color: theme.colors.subText,
      fontSize: calcFS(theme.fonts.sizes.xsmall),
      textAlign: isUserMessage ? 'right' : 'left',
    },
  },
}));
