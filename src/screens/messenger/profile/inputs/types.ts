import { type ProfileFieldConfig } from '../selectProfileListItems';

/** The result of editing a field. */
export type ProfileEdit = {
  name: string;
  value: string;
  /** The field's index on the page. */
  index: number;
  changed: boolean;
  /** Set if the value is invalid. */
  errorText?: string;
  /** True if the next field should get the focus. */
  isNextWanted?: boolean;
};

/** A control that can get the keyboard's focus. */
export type FieldHandle = { focus: () => void; blur: () => void };

export type InputProps = ProfileFieldConfig & {
  value: string;
  index: number;
  /** How often the profile was deleted here. A new number also clears text that isn't saved yet. */
  deletions: number;
  /** Passes the control to the page, which moves the focus from one field to the next. */
  handleRef: (handle: FieldHandle | null) => void;
  onEndEditing: (edit: ProfileEdit) => void;
};
