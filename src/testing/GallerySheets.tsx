/*
 * Offers buttons that open the sheets and messages, by hand or from a test. Local state controls
 * the two action sheets, which are mounted right here. The question, the copy menu and the notices
 * are only requested through shared state, so the components that display them have to be mounted
 * elsewhere on the page. The answer to the question becomes the label of the last button.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { NewActionSheet } from '@/components/sheets/ActionSheet';
import { type ActionSheetGroup } from '@/components/sheets/ActionSheetGroup';
import { CtaButton } from '@/components/controls/CtaButton';
import { ICON_FONT } from '@/components/icons/iconNames';
import { useAlertStore } from '@/signals/alertSheet';
import { showSnackbar } from '@/signals/snackbar';
import { useAppDispatch } from '@/store/hooks';
import { displayCopyContextMenu } from '@/store/slices/tempSlice';
import { createStationStyle, useThemedStyles } from '@/theme/theme';

const intents = ['info', 'success', 'warning', 'error'] as const;

/**
 * None of these actions has a handler; they show labels, icons and the secondary type.
 */
const teaserActions: ActionSheetGroup = {
  actions: [
    { label: 'Abspielen', icon: ICON_FONT.PLAY },
    { label: 'Merken', icon: ICON_FONT.FLAG_INACTIVE },
    { label: 'Offline bereitstellen', icon: ICON_FONT.DOWNLOAD, type: 'secondary' },
  ],
};

/**
 * The index runs from 0 to 23, hence the labels Studio 1 to Studio 24.
 */
const streams: ActionSheetGroup = {
  label: 'Regionen',
  icon: ICON_FONT.REGIONALSTREAM,
  actions: Array.from({ length: 24 }, (_, index) => ({ label: `Studio ${index + 1}` })),
};

export const Sheets = () => {
  const styles = useThemedStyles(rowStyles);
  const dispatch = useAppDispatch();
  // One value serves both sheets, so at most one is open at a time; null means neither.
  const [sheet, setSheet] = useState<'short' | 'long' | null>(null);
  const [answer, setAnswer] = useState('Noch keine Antwort');
  const close = (): void => setSheet(null);

  // Uses `getState()` instead of the hook, so this component doesn't render again when the alert
  // changes. The answer comes back through one of the two callbacks.
  const ask = (): void =>
    useAlertStore.getState().show({
      title: 'Formular offen',
      text: 'Du hast noch ein Formular offen. Möchtest du es fortsetzen?',
      trueLabel: 'Fortsetzen',
      onTrue: () => setAnswer('Fortgesetzt'),
      onFalse: () => setAnswer('Verworfen'),
    });

  return (
    <View style={styles.row}>
      <CtaButton onPress={() => setSheet('short')}>Menü öffnen</CtaButton>
      <CtaButton onPress={() => setSheet('long')}>Langes Menü öffnen</CtaButton>
      <CtaButton onPress={ask}>Frage stellen</CtaButton>
      <CtaButton onPress={() => dispatch(displayCopyContextMenu({ string: 'Äpfel & „Birnen”' }))}>
        Text kopieren
      </CtaButton>
      {intents.map((intent) => (
        <CtaButton
          key={intent}
          size="small"
          onPress={() => showSnackbar(`Hinweis ${intent}: Audio offline verfügbar`, { intent })}
        >
          {`Hinweis ${intent}`}
        </CtaButton>
      ))}
      <CtaButton variant="secondary">{answer}</CtaButton>
      <NewActionSheet
        isVisible={sheet === 'short'}
        closeModal={close}
        header="Die Frühsendung vom Freitag"
        actionGroups={teaserActions}
      />
      <NewActionSheet isVisible={sheet === 'long'} closeModal={close} actionGroups={streams} />
    </View>
  );
};

const rowStyles = createStationStyle(({ theme }) => ({
  default: {
    row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: theme.padding.main },
  },
}));
