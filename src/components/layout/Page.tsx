import { StyleSheet, View, type ViewProps } from 'react-native';
import { useIsAccessbilityHidden } from '@/components/a11y/screenReader';
import { Background } from './Background';

/** The frame of a page. Screen readers skip it while the full player or the introduction covers it. */
export const Page = ({ children, style, ...props }: ViewProps) => (
  <View {...props} {...useIsAccessbilityHidden()} style={[styles.page, style]}>
    <Background />
    {children}
  </View>
);

// Without a `zIndex` of its own, a phone would draw parts of the page that have one over the header.
const styles = StyleSheet.create({ page: { flex: 1, zIndex: 0 } });
