import { Platform, RefreshControl, type RefreshControlProps } from 'react-native';

/**
 * iPhones place the spinner below the header themselves, but behind the list's content, whose
 * background reaches beyond its top.
 */
const spinner = Platform.OS === 'ios' ? { progressViewOffset: 0, style: { zIndex: 1 } } : undefined;

/** Refreshes a list that is pulled down beyond its top. */
export const PullControl = (props: RefreshControlProps) => (
  <RefreshControl {...props} {...spinner} />
);
