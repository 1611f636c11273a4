import { type ReactNode } from 'react';
import { View } from 'react-native';
import { CustomText } from '@/components/text/CustomText';
import { createStationStyle, useThemedStyles } from '@/theme/theme';

type InputProfileTemplateProps = { label?: string; infoText?: string; children: ReactNode };

/** A field's label and explanation, above the field itself. */
export const InputProfileTemplate = ({ label, infoText, children }: InputProfileTemplateProps) => {
  const styles = useThemedStyles(createStyles);
  return (
    <View style={styles.field}>
      <CustomText.Bold style={styles.label}>{label}</CustomText.Bold>
      {infoText ? <CustomText style={styles.info}>{infoText}</CustomText> : null}
      {children}
    </View>
  );
};

const createStyles = createStationStyle(({ theme: { colors, fonts, padding }, calcFS }) => {
  const infoSize = calcFS(fonts.sizes.base);
  return {
    default: {
      field: { gap: padding.small },
      label: { color: colors.mainText, fontSize: calcFS(fonts.sizes.baseplus) },
      info: { color: colors.subText, fontSize: infoSize, lineHeight: 1.4 * infoSize },
    },
  };
});
