/*
 * Lets the listener choose how to register, by push notification or by e-mail. The sheet's state
 * belongs to the parent, which also supplies a callback for either way. Both buttons hand their
 * callback to the sheet's choose, and the title and subtitle are drawn as children so that they
 * can have their own styles.
 */
import { View } from 'react-native';
import { NewActionSheet } from '@/components/sheets/ActionSheet';
import { CustomText } from '@/components/text/CustomText';
import { placeholderTranslator } from '@/config/placeholders';
import { selectActionSheetScreenTexts } from '@/config/screenSelectors';
import { useAppSelector } from '@/store/hooks';
import { createStationStyle, useThemedStyles } from '@/theme/theme';
import { type useSheet } from './useSheet';

type MailRegProps = {
  sheet: ReturnType<typeof useSheet>;
  onPressPush: () => void;
  onPressMail: () => void;
};

/** The two ways to an account: an automatic notification, or a code in an e-mail. */
export const NewActionSheetMessengerMailReg = (props: MailRegProps) => {
  const { sheet, onPressPush, onPressMail } = props;
  const texts = useAppSelector(selectActionSheetScreenTexts);
  const styles = useThemedStyles(createStyles);
  // The array stands apart from the sheet because its length is also filled into the spoken
  // header: two entries give 2, and a third would make it 3 without another change. The as const
  // on a type keeps the literal, which would otherwise widen to string.
  const actions = [
    {
      id: 'pushnotification',
      label: texts.messengerRegistrationPushLabel,
      type: 'secondary' as const,
      // The callback is passed on without being called here, so choose decides when it runs.
      handle: () => sheet.choose(onPressPush),
      buttonStyle: styles.push,
      textStyle: styles.pushLabel,
    },
    {
      id: 'email',
      label: texts.messengerRegistrationMailLabel,
      type: 'cancel' as const,
      handle: () => sheet.choose(onPressMail),
      buttonStyle: styles.mail,
      textStyle: styles.mailLabel,
    },
  ];
  return (
    <NewActionSheet
      {...sheet.props}
      actionGroups={{ actions }}
      closeButtonHidden
      headerA11y={`${texts.messengerRegistrationTitle} ${placeholderTranslator(
        texts.defaultModalTitleSuffix,
        { length: actions.length },
      )}`}
      question={texts.messengerRegistrationTitle}
    >
      <View style={styles.texts}>
        <CustomText.Bold style={styles.title}>{texts.messengerRegistrationTitle}</CustomText.Bold>
        <CustomText style={styles.text}>{texts.messengerRegistrationSubTitle}</CustomText>
      </View>
    </NewActionSheet>
  );
};

const createStyles = createStationStyle(({ theme, calcFS }) => {
  const { colors, fonts, padding } = theme;
  const fontSize = calcFS(fonts.sizes.large);
  return {
    default: {
      texts: { gap: padding.main, paddingTop: padding.small, paddingBottom: padding.xlarge },
      title: { color: colors.foreground, fontSize },
      text: { color: colors.foreground, fontSize, lineHeight: 1.4 * fontSize },
      push: { justifyContent: 'center' },
      mail: { justifyContent: 'center', marginTop: 10, borderWidth: 1 },
      // Large text needs two lines.
      pushLabel: { textAlign: 'center' },
      mailLabel: { textAlign: 'center', textTransform: 'none' },
    },
  };
});
