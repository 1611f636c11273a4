import { useScreenReader } from '@/components/a11y/screenReader';
import { CustomTouchableOpacity } from '@/components/controls/CustomTouchableOpacity';
import { IconFont } from '@/components/icons/IconFont';
import { ICON_FONT } from '@/components/icons/iconNames';
import { NewActionSheet } from '@/components/sheets/ActionSheet';
import { CustomText } from '@/components/text/CustomText';
import { selectMiniProfilScreenA11yTexts } from '@/config/screenSelectors';
import { useAppSelector } from '@/store/hooks';
import { useThemedStyles } from '@/theme/theme';
import { useSheet } from '../useSheet';
import { createFieldBox } from './fieldBox';
import { InputProfileTemplate } from './InputProfileTemplate';
import { type InputProps } from './types';

const NOTHING_CHOSEN = 'Bitte auswählen';
const NO_CHOICES = ['Keine Elemente'];

const row = {
  flexDirection: 'row',
  alignItems: 'center',
  justifyContent: 'space-between',
} as const;

/** A choice of one answer from several. */
export const InputProfileSelection = (props: InputProps) => {
  const { name, label, infoText, value, index, pickList = NO_CHOICES } = props;
  const { handleRef, onEndEditing } = props;
  const sheet = useSheet();
  const isScreenReaderOn = useScreenReader();
  const texts: Partial<Record<string, string>> = useAppSelector(selectMiniProfilScreenA11yTexts);
  const styles = useThemedStyles(createFieldBox);
  const spokenName = texts[name];

  const end = (choice: string): void =>
    onEndEditing({
      name,
      value: choice,
      index,
      changed: choice !== value,
      isNextWanted: true,
    });

  const handleClose = (): void => {
    if (isScreenReaderOn) sheet.choose(() => end(value));
    else sheet.hide();
  };

  return (
    <InputProfileTemplate infoText={infoText} label={label}>
      <CustomTouchableOpacity
        ref={handleRef}
        accessible
        accessibilityLabel={
          spokenName ? `${spokenName} ${value || texts.selectionUndefined}` : undefined
        }
        accessibilityRole="button"
        onPress={sheet.show}
        style={[styles.box, row, sheet.isVisible ? styles.focused : null]}
      >
        <CustomText style={styles.value}>{value || NOTHING_CHOSEN}</CustomText>
        <IconFont name={ICON_FONT.CHEVRON_BOLD_DOWN} style={styles.value} />
      </CustomTouchableOpacity>
      <NewActionSheet
        {...sheet.props}
        actionGroups={{
          actions: pickList.map((choice) => ({
            id: choice,
            label: choice,
            handle: () => sheet.choose(() => end(choice)),
          })),
        }}
        closeModal={handleClose}
      />
    </InputProfileTemplate>
  );
};
