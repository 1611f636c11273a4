import { type ProfileFieldConfig } from '../profileFields';

/** What came of the listener's visit to a field. */
export type ProfileEdit = {
  name: string;
  value: string;
  /** The field's place among those on the page. */
  index: number;
  changed: boolean;
  /** The value can't be taken. */
  errorText?: string;
  /** The listener asks for the next field, and has not gone to another one already. */
  isNextWanted?: boolean;
};

/** What can be given the keyboard's focus. */
export type FieldHandle = { focus: () => void; blur: () => void };

export type InputProps = ProfileFieldConfig & {
  value: string;
  index: number;
  /** Hands the control to the page, which leads from one field to the next. */
  handleRef: (handle: FieldHandle | null) => void;
  onEndEditing: (edit: ProfileEdit) => void;
};
