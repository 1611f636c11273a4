import { StyleSheet, View } from 'react-native';

/** Shown for a route whose content isn't part of the app yet, below the header and title. */
export const CalmPage = () => <View style={styles.page} />;

const styles = StyleSheet.create({ page: { flex: 1 } });
