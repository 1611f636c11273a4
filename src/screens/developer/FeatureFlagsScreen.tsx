/*
 * Shows either the password field or the list of flags, depending on one value in the store. Both
 * sides change that value with the same toggling action, and the screen follows by itself.
 */
import { Button } from '@/components/controls/Button';
import { selectFeatureConfiguration } from '@/config/selectors';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import {
  authorizeFeatureToggle,
  getLocalFeatureConfiguration,
  isFeatureToggleAuthorized,
} from '@/store/slices/featureConfigurationLocalSlice';
import { DeveloperPage, Section } from './DeveloperPage';
import { FeatureFlagCard } from './FeatureFlagCard';
import { FeatureFlagsLock } from './FeatureFlagsLock';

/**
 * Must be shown only while unlocked, since its first button toggles: dispatched from a locked
 * state, it would unlock. The cards follow the station's configuration, so a local value for a
 * name that is missing there gets no card.
 */
const FeatureFlags = () => {
  const dispatch = useAppDispatch();
  const configured = useAppSelector(selectFeatureConfiguration);
  const local = useAppSelector(getLocalFeatureConfiguration);
  return (
    <DeveloperPage>
      <Section>
        <Button isBold onPress={() => dispatch(authorizeFeatureToggle())}>
          Feature-Flag Screen sperren
        </Button>
      </Section>
      {Object.entries(configured).map(([name, config]) => (
        <FeatureFlagCard key={name} name={name} config={config} localValue={local[name]} />
      ))}
    </DeveloperPage>
  );
};

/** The station's feature flags, each of which can have another value on this device. */
export const FeatureFlagsScreen = () =>
  useAppSelector(isFeatureToggleAuthorized) ? <FeatureFlags /> : <FeatureFlagsLock />;
