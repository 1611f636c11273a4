import { ICON_FONT } from '@/components/icons/iconNames';

export type SettingsType = 'toggle' | 'multitoggle' | 'actionSheet' | 'pressable' | 'link';

type StaticSetting = { id: string; type: SettingsType; icon?: string };

/** The settings that the app supports. The station decides about their place and texts. */
export const settingsConfigStatic: Readonly<Partial<Record<string, StaticSetting>>> = {
  TRACKING: { id: 'TRACKING', type: 'toggle' },
  SENTRY: { id: 'SENTRY', type: 'toggle' },
  DISABLEWIFIPLAYBACK: { id: 'DISABLEWIFIPLAYBACK', type: 'toggle' },
  OFFLINEAUDIOWIFI: { id: 'OFFLINEAUDIOWIFI', type: 'toggle' },
  STREAMQUALITY: { id: 'STREAMQUALITY', type: 'toggle' },
  PUSH: { id: 'PUSH', type: 'toggle' },
  PUSHMULTI: { id: 'PUSHMULTI', type: 'multitoggle' },
  AVAILABLE: { id: 'AVAILABLE', type: 'toggle' },
  AUTOPLAY: { id: 'AUTOPLAY', type: 'toggle' },
  PREROLL: { id: 'PREROLL', type: 'toggle' },
  REGIONALLIVESTREAMS: { id: 'REGIONALLIVESTREAMS', type: 'actionSheet' },
  BATTERYMANAGEMENT: { id: 'BATTERYMANAGEMENT', type: 'pressable' },
  DISABLEANIMATIONS: { id: 'DISABLEANIMATIONS', type: 'toggle' },
  WEATHER: { id: 'WEATHER', type: 'toggle' },
  TRAFFIC: { id: 'TRAFFIC', type: 'toggle', icon: ICON_FONT.TRAFFIC_JAM },
};
