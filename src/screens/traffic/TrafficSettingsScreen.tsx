/*
 * Puts `UserRoute` on a screen of its own, without any props.
 */
import { UserRoute } from './UserRoute';

export const TrafficSettingsScreen = () => <UserRoute />;
