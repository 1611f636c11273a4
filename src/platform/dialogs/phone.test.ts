/*
 * Tests the native dialogs against a mocked system alert: a question waits until the app is
 * visible, and open alerts are counted until they end. Visibility is driven through the document,
 * which the app state follows here.
 */
import { Alert } from 'react-native';
import { SystemWindows$ } from '../shared/systemWindows';
import { dialogs } from './index.native';

const setVisible = (isVisible: boolean): void => {
  jest.spyOn(document, 'visibilityState', 'get').mockReturnValue(isVisible ? 'visible' : 'hidden');
  document.dispatchEvent(new Event('visibilitychange'));
};

test('a question that comes while the listener is away waits, because Android would drop it', async () => {
  let isVisible = false;
  const shown: string[] = [];
  jest.spyOn(Alert, 'alert').mockImplementation((title, _message, buttons) => {
    // Behaves like Android in the background: nothing is shown and no button answers.
    if (!isVisible) return;
    shown.push(title);
    buttons?.[0]?.onPress?.();
  });
  setVisible(false);
  const answer = dialogs.confirm({ title: 'Löschen?', okText: 'Ja', cancelText: 'Nein' });
  expect(shown).toEqual([]);
  isVisible = true;
  setVisible(true);
  // Leaving and returning once more must not repeat the question, so the list keeps one title.
  setVisible(false);
  setVisible(true);
  expect(shown).toEqual(['Löschen?']);
  expect(await answer).toBe(true);
});

test('the app knows that a question covers it until the listener answers or dismisses it', () => {
  const alert = jest.spyOn(Alert, 'alert').mockReturnValue();
  setVisible(true);
  dialogs.alert('Jetzt laden?');
  dialogs.alert('Oder später?');
  expect(SystemWindows$.value).toHaveLength(2);
  // Takes the last two calls, as the spy may hold earlier ones. In each, index 2 is the buttons
  // and 3 the options.
  const [first, second] = alert.mock.calls.slice(-2);
  first?.[2]?.[0]?.onPress?.();
  second?.[3]?.onDismiss?.();
  expect(SystemWindows$.value).toHaveLength(0);
});
