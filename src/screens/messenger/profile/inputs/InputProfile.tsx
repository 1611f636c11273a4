import { type ComponentType } from 'react';
import { InputProfileSelection } from './InputProfileSelection';
import { InputProfileText } from './InputProfileText';
import { type InputProps } from './types';

const controls: Partial<Record<InputProps['type'], ComponentType<InputProps>>> = {
  text: InputProfileText,
  selection: InputProfileSelection,
};

/** The control of a field; kinds that have none, such as the picture, draw nothing. */
export const InputProfile = (props: InputProps) => {
  const Control = controls[props.type];
  return Control ? <Control {...props} /> : null;
};
