import { fireEvent, render, screen } from '@testing-library/react';
import { onPage } from '@/api/testing/Frame';
import { InputProfileText } from './InputProfileText';

const renderField = (name: 'nickname' | 'phone') => {
  const onEndEditing = jest.fn();
  const field = { name, type: 'text', quasslOnly: true, value: '' } as const;
  const place = { index: 0, deletions: 0, handleRef: jest.fn() };
  render(<InputProfileText {...field} {...place} onEndEditing={onEndEditing} />, {
    wrapper: onPage({}),
  });
  return { input: screen.getByRole('textbox'), onEndEditing };
};

test('autofill is saved in fields without the focus, too; typing only when it ends', () => {
  const { input, onEndEditing } = renderField('phone');
  fireEvent.change(input, { target: { value: '0221 4710' } });
  const saved = expect.objectContaining({ name: 'phone', value: '0221 4710', changed: true });
  expect(onEndEditing).toHaveBeenCalledWith(saved);

  onEndEditing.mockClear();
  fireEvent.focus(input);
  fireEvent.change(input, { target: { value: '0221 471' } });
  expect(onEndEditing).not.toHaveBeenCalled();
});

test('the space that a keyboard adds to a suggested name is not saved', () => {
  const { input, onEndEditing } = renderField('nickname');
  fireEvent.focus(input);
  fireEvent.change(input, { target: { value: 'Anna Lena ' } });
  fireEvent.blur(input);
  const saved = expect.objectContaining({ value: 'Anna Lena', changed: true });
  expect(onEndEditing).toHaveBeenLastCalledWith(saved);
  // Left in the field, it would be saved when the app next goes to the background.
  expect(input).toHaveProperty('value', 'Anna Lena');
});
