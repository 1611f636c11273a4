import { type ComponentRef, type Ref } from 'react';
import { type TouchableOpacity } from 'react-native';
import { keepFocus } from '@/components/controls/keepFocus';
import { RoundButton } from '@/components/controls/RoundButton';
import { ICON_FONT } from '@/components/icons/iconNames';
import { selectMessengerScreenA11yTexts } from '@/config/screenSelectors';
import { useHasInetConnection } from '@/signals/connectivity';
import { useAppSelector } from '@/store/hooks';
import { getTextFactor } from '@/store/slices/globalSettingsSlice';

export type SendButton = ComponentRef<typeof TouchableOpacity>;

type SendProps = { ref?: Ref<SendButton>; hasText: boolean; onPress: () => void };

/** The diameter by text factor. */
const sizes: Partial<Record<number, number>> = { 1: 40, 1.5: 45 };

export const Send = ({ ref, hasText, onPress }: SendProps) => {
  const { sendenLabel } = useAppSelector(selectMessengerScreenA11yTexts);
  const isOnline = useHasInetConnection();
  const size = sizes[useAppSelector(getTextFactor)] ?? 50;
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
