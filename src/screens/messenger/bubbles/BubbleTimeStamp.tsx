import { Platform } from 'react-native';
import { setNotAccessible } from '@/components/a11y/utils';
import { useIsLate } from '@/components/controls/useIsLate';
import { IconFont } from '@/components/icons/IconFont';
import { ICON_FONT } from '@/components/icons/iconNames';
import { CustomText } from '@/components/text/CustomText';
import { createStationStyle, type StyleFactoryParams, useThemedStyles } from '@/theme/theme';

/** Most messages arrive sooner; a loading sign for them would only flicker. */
const PATIENCE_MS = 500;

/** Shown while the message is being sent. */
const OnItsWay = () => {
  const isShown = useIsLate(PATIENCE_MS);
  const styles = useThemedStyles(createStyles, { isUserMessage: true });
  return isShown ? (
    <>
      <IconFont name={ICON_FONT.CLOCK_OUTLINE} style={styles.glyph} testID="on-its-way" />{' '}
    </>
  ) : null;
};

type StampProps = { children: string; isUserMessage?: boolean; isOnItsWay?: boolean };

/** Phones read them with the message, but a browser doesn't tell the app about its screen reader. */
const hidden = Platform.OS === 'web' ? null : setNotAccessible();

/** The sender's name and the time. */
export const BubbleTimeStamp = (props: StampProps) => {
  const { children, isUserMessage = false, isOnItsWay = false } = props;
  const styles = useThemedStyles(createStyles, { isUserMessage });
  return (
    <CustomText {...hidden} style={styles.stamp}>
      {isOnItsWay ? <OnItsWay /> : null}
      {/* A text beside other elements would be lost if the browser translates the page. */}
      <CustomText>{children}</CustomText>
    </CustomText>
  );
};

/** "Rita, 14:05", or only the time if there is no name. */
export const getStampText = (name: string | undefined, time: string): string =>
  name ? `${name}, ${time}` : time;

type Params = StyleFactoryParams & { isUserMessage: boolean };

const createStyles = createStationStyle(({ theme, calcFS, isUserMessage }: Params) => {
  const text = { color: theme.colors.subText, fontSize: calcFS(theme.fonts.sizes.xsmall) };
  return {
    default: {
      stamp: {
        ...text,
        // A long name breaks instead of running off the page.
        maxWidth: '100%',
        paddingTop: 3,
        textAlign: isUserMessage ? 'right' : 'left',
      },
      glyph: text,
    },
  };
});
