/*
 * Draws the composer's round send button. Its label and text factor come from the store, and
 * getControlSize turns the factor into the diameter, while the sending itself is left to the
 * parent's onPress.
 */
import { type ComponentRef, type Ref } from 'react';
import { type TouchableOpacity } from 'react-native';
import { keepFocus } from '@/components/controls/keepFocus';
import { RoundButton } from '@/components/controls/RoundButton';
import { ICON_FONT } from '@/components/icons/iconNames';
import { selectMessengerScreenA11yTexts } from '@/config/screenSelectors';
import { useHasInetConnection } from '@/signals/connectivity';
import { useAppSelector } from '@/store/hooks';
import { getTextFactor } from '@/store/slices/globalSettingsSlice';
import { getControlSize } from '../controlSize';

export type SendButton = ComponentRef<typeof TouchableOpacity>;

type SendProps = { ref?: Ref<SendButton>; hasText: boolean; onPress: () => void };

export const Send = ({ ref, hasText, onPress }: SendProps) => {
  const { sendenLabel } = useAppSelector(selectMessengerScreenA11yTexts);
  const isOnline = useHasInetConnection();
  // A factor of 1.5 gives 45, and one without an entry, such as 1, gives 40. The click area below
  // is 8 wider, so 53 or 48.
  const size = getControlSize(useAppSelector(getTextFactor));
  return (
    <RoundButton
      {...keepFocus}
      ref={ref}
      accessible
      accessibilityLabel={sendenLabel}
      clickArea={size + 8}
      disabled={!hasText && !isOnline}
      icon={ICON_FONT.SEND}
      onPress={onPress}
      size={size}
    />
  );
};
