import { setAlert, setCrashReportClient } from '@radio/toolkit';
import { registerRootComponent } from 'expo';
import { type ComponentType } from 'react';
import { LogBox } from 'react-native';
import { App } from '@/app/App';
import { lazily } from '@/components/lazily';
import { audioPlayer } from '@/platform/audio';
import { crashClient } from '@/platform/crashClient';
import { installDevice } from '@/platform/device';
import { dialogs } from '@/platform/dialogs';
import { keepHiddenPages } from '@/platform/hiddenPages';
import { launchScreen } from '@/platform/launchScreen';
import { PlaybackService } from '@/player/playing/service';

launchScreen.keep();
installDevice();
keepHiddenPages();
setCrashReportClient(crashClient);
setAlert((title, message) => dialogs.alert(title, message));

// Deprecation warnings from inside the libraries, which can't be fixed in the app.
LogBox.ignoreLogs(['props.pointerEvents is deprecated', '"shadow*" style props are deprecated']);

// Logged errors appear in the console only, not as a red page over the app.
Object.assign(console, { reportErrorsAsExceptions: false });

/** Test builds can show a page with the shared controls, at its own address or as the whole app. */
const getRoot = (): ComponentType => {
  if (process.env.EXPO_PUBLIC_GALLERY === '1') {
    return (require('@/testing/Gallery') as { Gallery: ComponentType }).Gallery;
  }
  if (process.env.EXPO_PUBLIC_TEST_BRIDGE === '1') {
    // Loaded on demand, because the tests measure the size of the first load.
    const Gallery = lazily(async () => (await import('@/testing/Gallery')).Gallery);
    if (globalThis.location?.pathname === '/__gallery') return Gallery;
  }
  return App;
};

registerRootComponent(getRoot());
audioPlayer.registerPlaybackService(PlaybackService);

if (process.env.EXPO_PUBLIC_TEST_BRIDGE === '1') {
  require('@/testing/libraryBridge');
  require('@/testing/platformBridge');
  require('@/testing/playerBridge');
}
