import { StyleSheet } from 'react-native';
import { BadgeIcon } from '@/components/icons/BadgeIcon';
import { useAppSelector } from '@/store/hooks';
import { updatedProgrammesList } from '@/store/slices/subscriptionsSlice';

/** Marks its parent while a followed programme has a new episode. */
export const UpdatedProgrammesListIndicator = () =>
  useAppSelector(updatedProgrammesList).length > 0 ? (
    <BadgeIcon containerStyle={styles.place} />
  ) : null;

const styles = StyleSheet.create({ place: { top: 0, right: -4, zIndex: 1 } });
