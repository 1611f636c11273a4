import { Alert } from 'react-native';
import { dialogs } from './index.native';

const setVisible = (isVisible: boolean): void => {
  jest.spyOn(document, 'visibilityState', 'get').mockReturnValue(isVisible ? 'visible' : 'hidden');
  document.dispatchEvent(new Event('visibilitychange'));
};

test('a question that comes while the listener is away waits, because Android would drop it', async () => {
  let isVisible = false;
  const shown: string[] = [];
  jest.spyOn(Alert, 'alert').mockImplementation((title, _message, buttons) => {
    if (!isVisible) return;
    shown.push(title);
    buttons?.[0]?.onPress?.();
  });
  setVisible(false);
  const answer = dialogs.confirm({ title: 'Löschen?', okText: 'Ja', cancelText: 'Nein' });
  expect(shown).toEqual([]);
  isVisible = true;
  setVisible(true);
  setVisible(false);
  setVisible(true);
  expect(shown).toEqual(['Löschen?']);
  expect(await answer).toBe(true);
});
