/*
 * Checks on the shared store, without drawing a sheet, that `show` replaces the whole question
 * while `hide` changes only its visibility.
 */
import { useAlertStore } from './alertSheet';

test('a new question keeps nothing of the one before; hiding keeps the content', () => {
  const { show, hide } = useAlertStore.getState();
  show({ title: 'A', text: 'a', trueLabel: 'Los', onTrue: () => undefined });
  show({ text: 'b' });
  const question = useAlertStore.getState();
  expect(question).toMatchObject({ visible: true, text: 'b' });
  // `toMatchObject` ignores additional fields, so leftovers are looked for here.
  expect([question.title, question.trueLabel, question.handleTrue]).toEqual([
    undefined,
    undefined,
    undefined,
  ]);
  hide();
  expect(useAlertStore.getState()).toMatchObject({ visible: false, text: 'b' });
});
