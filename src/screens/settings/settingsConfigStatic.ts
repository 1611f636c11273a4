import { ICON_FONT } from '@/components/icons/iconNames';

export type SettingsType = 'toggle' | 'multitoggle' | 'actionSheet' | 'pressable' | 'link';

type StaticSetting = {
  type: SettingsType;
  /** By default the icon that `iconNames.ts` lists by the setting's id. */
  icon?: string;
};

/**
 * The settings that the app supports. The station decides about their place and texts. A switch
 * moves only if `handleToggle.ts` has a rule for it.
 */
export const settingsConfigStatic: Readonly<Partial<Record<string, StaticSetting>>> = {
  TRACKING: { type: 'toggle' },
  SENTRY: { type: 'toggle' },
  DISABLEWIFIPLAYBACK: { type: 'toggle' },
  OFFLINEAUDIOWIFI: { type: 'toggle' },
  STREAMQUALITY: { type: 'toggle' },
  PUSH: { type: 'toggle' },
  PUSHMULTI: { type: 'multitoggle' },
  AVAILABLE: { type: 'toggle' },
  AUTOPLAY: { type: 'toggle' },
  PREROLL: { type: 'toggle' },
  REGIONALLIVESTREAMS: { type: 'actionSheet' },
  BATTERYMANAGEMENT: { type: 'pressable' },
  DISABLEANIMATIONS: { type: 'toggle' },
  WEATHER: { type: 'toggle' },
  TRAFFIC: { type: 'toggle', icon: ICON_FONT.TRAFFIC_JAM },
};
