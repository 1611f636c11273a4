/*
 * Hands each registration step everything `useMailRegistration` returns, plus the ref of its
 * headline.
 */
import { type ComponentRef, type RefObject } from 'react';
import { type View } from 'react-native';
import { type useMailRegistration } from './useMailRegistration';

export type StepProps = ReturnType<typeof useMailRegistration> & {
  headlineRef: RefObject<ComponentRef<typeof View> | null>;
};
