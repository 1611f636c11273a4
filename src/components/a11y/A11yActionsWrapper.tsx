import { type ComponentRef, type ReactNode, type Ref } from 'react';
import { Platform, View, type ViewProps } from 'react-native';
import { useScreenReader } from './screenReader';
import { type A11yActionSet, setNotAccessible } from './utils';
import { HiddenActions } from '@/platform/accessibility';

type A11yActionsWrapperProps = {
  children?: ReactNode;
  a11yProps?: Partial<A11yActionSet> & Omit<ViewProps, keyof A11yActionSet | 'children'>;
  /** Always counts, also when missing: a label inside `a11yProps` has no effect. */
  accessibilityLabel?: string;
  ref?: Ref<ComponentRef<typeof View>>;
};

/**
 * Makes a group of controls one element of the screen reader, with custom actions in place of the
 * small buttons inside.
 */
export const A11yActionsWrapper = (props: A11yActionsWrapperProps) => {
  const { children, a11yProps = {}, accessibilityLabel, ref } = props;
  const { accessibilityActions, onAccessibilityAction } = a11yProps;
  const isScreenReaderOn = useScreenReader();
  // In a browser custom actions exist only while the app detects a screen reader; until then the
  // controls themselves must stay reachable.
  const isBrowser = Platform.OS === 'web';
  const isGrouped = !isBrowser || isScreenReaderOn;
  return (
    <>
      <View
        {...a11yProps}
        // Browsers read a label only together with a role.
        {...(isBrowser && isGrouped ? { role: 'group' } : null)}
        accessible
        accessibilityLabel={accessibilityLabel}
        ref={ref}
      >
        <View {...(isGrouped ? setNotAccessible() : null)}>{children}</View>
      </View>
      <HiddenActions
        accessibilityActions={accessibilityActions}
        onAccessibilityAction={onAccessibilityAction}
      />
    </>
  );
};
