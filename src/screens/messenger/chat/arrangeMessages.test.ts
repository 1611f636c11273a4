/*
 * Checks how arrangeMessages merges the history with one open question, newest first. The table
 * varies when the listener began to answer and whether that answer is still on its way; the last
 * test covers the question's date.
 */
import { type ChatMessage } from '@radio/messenger';
import { arrangeMessages } from './arrangeMessages';

const make = (_id: string, createdAt: number): ChatMessage => ({
  _id,
  createdAt,
  text: '',
  user: { _id: '' },
});

const older = make('older', 1000);
/**
 * The id consists of fake-parent-, the id of voice and a dash with a number, which makes this the
 * copy that came back with that answer.
 */
const copy = make('fake-parent-voice-0', 8000);
const voice = make('voice', 10_000);
const question = make('question', 5000);

test.each([
  ['nobody has answered yet', [older], Infinity, false, ['question', 'older']],
  ['the answer is on its way', [voice, copy, older], 9000, true, ['voice', copy._id, 'older']],
  ['the answer has failed', [voice, copy, older], 9000, false, ['voice', 'question', 'older']],
  ['a second answer fails', [voice, copy, older], 7000, false, ['voice', 'question', 'older']],
])('a question stands above its answer, and only once: %s', (...row) => {
  const [, history, answeredAt, isAnswering, ids] = row;
  const arranged = arrangeMessages(history, { tempMessages: [question], answeredAt, isAnswering });
  expect(arranged.map(({ _id }) => _id)).toEqual(ids);
});

test('an open question isn’t dated before what the studio has written since', () => {
  // Without answeredAt no history counts as an answer, so the question's 5000 is raised to 9000,
  // the date of this message.
  const news = make('news', 9000);
  const arranged = arrangeMessages([news], { tempMessages: [question], isAnswering: false });
  expect(arranged).toEqual([{ ...question, createdAt: 9000 }, news]);
});
