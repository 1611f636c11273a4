/*
 * Connects the search field to the configured texts and to the state of its parent, which holds
 * both the text and `isFocused`. Gaining focus is reported from here, but losing it isn't, except
 * through `leave`; the parent has to notice other ways of leaving the search.
 */
import { useRef } from 'react';
import { type FieldElement, SearchField } from '@/components/controls/SearchField';
import { selecSearchScreenA11yTexts, selectSearchScreenTexts } from '@/config/screenSelectors';
import { useAppSelector } from '@/store/hooks';
import { useTheme } from '@/theme/theme';

type SearchInputProps = {
  value: string;
  onChangeText: (text: string) => void;
  onCancel: () => void;
  /** True while the listener is searching. */
  isFocused: boolean;
  onFocusChange: (isFocused: boolean) => void;
  isLoading?: boolean;
};

/**
 * Also part of the height that `SearchHead` computes for its band, so field and band stay in step.
 */
export const FIELD_HEIGHT = 48;

export const SearchInput = (props: SearchInputProps) => {
  const { value, onChangeText, onCancel, isFocused, onFocusChange, isLoading } = props;
  const { placeholder } = useAppSelector(selectSearchScreenTexts);
  const { searchDelete } = useAppSelector(selecSearchScreenA11yTexts);
  const { colors } = useTheme();
  const fieldRef = useRef<FieldElement>(null);
  // Ends the search completely: cancels it, takes the focus from the field and tells the parent.
  // It is offered while the search is focused and has text; otherwise the field gets no
  // `onCancel`.
  const leave = (): void => {
    onCancel();
    fieldRef.current?.blur();
    onFocusChange(false);
  };
  return (
    <SearchField
      fieldRef={fieldRef}
      clearLabel={searchDelete}
      height={FIELD_HEIGHT}
      isLoading={isLoading}
      isSearching={isFocused}
      onCancel={isFocused && value ? leave : undefined}
      onChangeText={onChangeText}
      onFocus={() => onFocusChange(true)}
      placeholder={placeholder}
      placeholderTextColor={isFocused ? colors.grey55 : colors.placeholderColor}
      text={value}
    />
  );
};
