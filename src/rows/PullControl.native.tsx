import { RefreshControl, type RefreshControlProps } from 'react-native';

/** Refreshes a list that is pulled down beyond its top. */
export const PullControl = (props: RefreshControlProps) => <RefreshControl {...props} />;
