import { StyleSheet, View } from 'react-native';

/** The page of a route whose content isn't part of the app yet: header and title stand above it. */
export const CalmPage = () => <View style={styles.page} />;

const styles = StyleSheet.create({ page: { flex: 1 } });
