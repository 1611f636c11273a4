import { type ReactElement, type ReactNode } from 'react';
import { type StyleProp, type TextStyle, View, type ViewStyle } from 'react-native';
import { type A11yActionSet } from '@/components/a11y/utils';
import {
  ActionSheetIcon,
  type ActionSheetButtonType,
  type ActionSheetIconSource,
} from './ActionSheetButton';
import { CustomText } from '@/components/text/CustomText';
import { createStationStyle, type StyleFactoryParams, useThemedStyles } from '@/theme/theme';

export type ActionSheetAction = {
  /** Keeps the button the same one when the actions change; by default its place does. */
  id?: string;
  label: string;
  labelA11y?: string;
  icon?: ActionSheetIconSource;
  /** The sheet doesn't wait for the handler and doesn't close; the handler closes it if needed. */
  handle?: () => unknown;
  type?: ActionSheetButtonType;
  /** For one of several choices: tells screen readers what its icon or colour shows. */
  isChosen?: boolean;
  buttonStyle?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  iconStyle?: StyleProp<TextStyle>;
  /** Replaces the button. */
  element?: ReactElement | null;
};

export type ActionSheetGroup = {
  actions: ActionSheetAction[];
  label?: string;
  labelA11y?: string;
  icon?: ActionSheetIconSource;
  containerStyle?: StyleProp<ViewStyle>;
  iconStyle?: StyleProp<TextStyle>;
  textStyle?: StyleProp<TextStyle>;
};

type GroupProps = Omit<ActionSheetGroup, 'actions'> & { children?: ReactNode };

/** The heading of a group, if it has one, above its buttons. */
export const NewActionSheetGroup = (props: GroupProps) => {
  const { label, labelA11y, icon, containerStyle, iconStyle, textStyle, children } = props;
  const styles = useThemedStyles(groupStyles, { hasIcon: icon !== undefined });
  return (
    <View style={containerStyle}>
      {label ? (
        <View style={styles.heading}>
          <ActionSheetIcon icon={icon} style={[styles.icon, textStyle, iconStyle]} />
          <CustomText.Bold accessibilityLabel={labelA11y} style={[styles.label, textStyle]}>
            {label}
          </CustomText.Bold>
        </View>
      ) : null}
      {children}
    </View>
  );
};

/** The options of a sheet as custom actions of the control that opens it. */
export const getA11yProspForAccessibilityActions = (group?: ActionSheetGroup): A11yActionSet => {
  const actions = group?.actions ?? [];
  return {
    accessibilityActions: actions.map(({ label }) => ({ name: label, label })),
    onAccessibilityAction: ({ nativeEvent }) => {
      actions.find(({ label }) => label === nativeEvent.actionName)?.handle?.();
    },
  };
};

const groupStyles = createStationStyle(
  ({ theme, calcFS, hasIcon }: StyleFactoryParams & { hasIcon: boolean }) => ({
    default: {
      heading: { flexDirection: 'row', alignItems: 'center', padding: theme.padding.main },
      icon: { color: theme.colors.foreground, fontSize: calcFS(theme.fonts.sizes.xlarge) },
      label: {
        flexShrink: 1,
        marginLeft: hasIcon ? theme.padding.main : 0,
        color: theme.colors.foreground,
        fontSize: calcFS(theme.fonts.sizes.large),
      },
    },
  }),
);
