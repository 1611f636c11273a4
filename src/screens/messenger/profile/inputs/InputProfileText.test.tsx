import { fireEvent, render, screen } from '@testing-library/react';
import { onPage } from '@/api/testing/Frame';
import { InputProfileText } from './InputProfileText';

test('autofill is saved in fields without the focus, too; typing only when it ends', () => {
  const onEndEditing = jest.fn();
  const field = { name: 'phone', type: 'text', quasslOnly: true, value: '' } as const;
  const place = { index: 0, deletions: 0, handleRef: jest.fn() };
  render(<InputProfileText {...field} {...place} onEndEditing={onEndEditing} />, {
    wrapper: onPage({}),
  });
  const input = screen.getByRole('textbox');
  fireEvent.change(input, { target: { value: '0221 4710' } });
  const saved = expect.objectContaining({ name: 'phone', value: '0221 4710', changed: true });
  expect(onEndEditing).toHaveBeenCalledWith(saved);

  onEndEditing.mockClear();
  fireEvent.focus(input);
  fireEvent.change(input, { target: { value: '0221 471' } });
  expect(onEndEditing).not.toHaveBeenCalled();
});
