/*
 * Turns the browser's form fields into the app's text inputs and switches. What the user does goes
 * to the app through `host.emit`, and the app's values come back through `update`. Focus and blur
 * of a text field also send a `keyboard` event to the window, which shows or hides the keyboard.
 */
import { applyCss, describe, type Drawing, type Host } from './base';
import type { ShadowNode } from './nodes';

export const input = (node: ShadowNode, host: Host): Drawing => {
  const field = document.createElement(
    node.props.multiline ? 'textarea' : 'input',
  ) as HTMLInputElement;
  field.className = 'input';
  let count = 0;
  field.addEventListener('input', () => {
    count += 1;
    host.emit('topChange', { text: field.value, eventCount: count });
  });
  field.addEventListener('focus', () => {
    host.emit('topFocus', {});
    window.dispatchEvent(new CustomEvent('keyboard', { detail: true }));
  });
  field.addEventListener('blur', () => {
    host.emit('topEndEditing', { text: field.value });
    host.emit('topBlur', {});
    window.dispatchEvent(new CustomEvent('keyboard', { detail: false }));
  });
  field.addEventListener('keydown', ({ key }) => {
    if (key !== 'Enter' || node.props.multiline) return;
    host.emit('topSubmitEditing', { text: field.value });
    // Leaving the field fires `blur`, so the end of editing is sent after the submission.
    if (node.props.submitBehavior !== 'submit') field.blur();
  });
  let isPlaced = false;
  return {
    element: field,
    measured: () => {
      // Focus works only once the field is in the page, hence here and not at creation. The flag
      // keeps later drawings from taking the focus back.
      if (!isPlaced && node.props.autoFocus) field.focus();
      isPlaced = true;
    },
    update: (props, css) => {
      applyCss(field, css);
      describe(field, props);
      field.placeholder = props.placeholder ?? '';
      field.readOnly = props.editable === false;
      if (props.secureTextEntry) field.type = 'password';
      const value = props.text ?? props.value;
      // A value that answers older typing must not overwrite newer text: with `count` at 5, one
      // with event count 4 is ignored. Setting `value` from code fires no `input` event, so
      // `count` stays.
      if (
        value !== undefined &&
        value !== field.value &&
        (props.mostRecentEventCount ?? 0) >= count
      )
        field.value = value;
    },
    command: (name, args) => {
      if (name === 'focus') field.focus();
      if (name === 'blur') field.blur();
      if (name === 'setTextAndSelection' && typeof args[1] === 'string') field.value = args[1];
    },
  };
};

export const toggle = (_node: ShadowNode, host: Host): Drawing => {
  const element = document.createElement('input');
  element.type = 'checkbox';
  element.addEventListener('change', () => host.emit('topChange', { value: element.checked }));
  return {
    element,
    update: (props, css) => {
      applyCss(element, css);
      describe(element, props);
      element.checked = Boolean(props.on ?? props.value);
    },
    command: (_, [value]) => void (element.checked = value),
  };
};
