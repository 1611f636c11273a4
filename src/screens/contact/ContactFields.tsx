/*
 * Renders the four inputs of the contact form from one form object and one list of errors.
 * getProps binds each input to its key, so a change goes up through handleInput with the field's
 * name and comes back as the new value; no text is kept here. Refs let the keyboard's submit key
 * move on from subject to address to name, and give the parent a focus method for an invalid
 * field.
 */
import { type ComponentRef, type Ref, useImperativeHandle, useRef } from 'react';
import { type TextInput, View } from 'react-native';
import { selectContactScreenTexts } from '@/config/screenSelectors';
import { useAppSelector } from '@/store/hooks';
import { createStationStyle, useThemedStyles } from '@/theme/theme';
import { type ContactField, type ContactForm, type FieldError, formMeta } from './contactForm';
import { Input, type InputProps } from './Input';

type ContactFieldsProps = Pick<InputProps, 'onFieldFocus' | 'editable'> & {
  form: ContactForm;
  isError: readonly FieldError[];
  handleInput: (text: string, field: ContactField) => void;
  handleValidationError: (field: ContactField) => void;
  ref: Ref<ContactFieldsHandle>;
};

export type ContactFieldsHandle = { focus: (field: ContactField) => void };

type Field = ComponentRef<typeof TextInput>;

export const ContactFields = (props: ContactFieldsProps) => {
  // The screen spreads all that its contact hook returns into these props, so shared can hold more
  // than onFieldFocus and editable. Input picks what it needs by name, so the surplus doesn't
  // reach the native field.
  const { form, isError, handleInput, handleValidationError, ref, ...shared } = props;
  const { message, subject, email, name } = useAppSelector(selectContactScreenTexts).formFields;
  const messageRef = useRef<Field>(null);
  const emailRef = useRef<Field>(null);
  const nameRef = useRef<Field>(null);
  const styles = useThemedStyles(createStyles);
  useImperativeHandle(ref, () => ({
    // No other field can be wrong.
    focus: (field) => (field === 'Email' ? emailRef : messageRef).current?.focus(),
  }));
  // shared is spread first, so that the entries built for this key win over equal names.
  const getProps = (key: ContactField) => ({
    ...shared,
    inputElement: formMeta[key],
    value: form[key],
    handleInput: (text: string) => handleInput(text, key),
    isError: isError.some((error) => error.key === key),
  });
  // Only the message passes onError, so it alone is scrolled to again while it is invalid and
  // focused.
  return (
    <View style={styles.fields}>
      <Input
        {...getProps('Nachricht')}
        ref={messageRef}
        meta={message}
        onBlur={() => handleValidationError('Nachricht')}
        onError={shared.onFieldFocus}
      />
      <Input
        {...getProps('Betreff')}
        meta={subject}
        onSubmitEditing={() => emailRef.current?.focus()}
      />
      <Input
        {...getProps('Email')}
        ref={emailRef}
        meta={email}
        autoCapitalize="none"
        autoComplete="email"
        autoCorrect={false}
        keyboardType="email-address"
        textContentType="emailAddress"
        onBlur={() => handleValidationError('Email')}
        onSubmitEditing={() => nameRef.current?.focus()}
      />
      <Input
        {...getProps('Name')}
        ref={nameRef}
        meta={name}
        autoCapitalize="words"
        autoComplete="name"
        autoCorrect={false}
        onSubmitEditing={() => nameRef.current?.blur()}
        returnKeyType="done"
        textContentType="name"
      />
    </View>
  );
};

const createStyles = createStationStyle(({ theme }) => ({
  default: { fields: { gap: theme.padding.medium } },
}));
