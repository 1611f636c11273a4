import { useNavigation, usePreventRemove } from '@react-navigation/native';
import { selectTrafficScreenTexts } from '@/config/screenSelectors';
import { dialogs } from '@/platform/dialogs';
import { useLayer } from '@/signals/layers';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { updateAreaTraffic } from '@/store/slices/trafficWeatherModuleSlice';

/** Whoever leaves a stored route without one of its ends is asked whether it should go. */
export const useLeaveCheck = (isIncomplete: boolean): void => {
  const texts = useAppSelector(selectTrafficScreenTexts);
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  // A browser's own step back can't be held: it must not reach the page before the question does.
  useLayer(isIncomplete, () => navigation.goBack());
  usePreventRemove(isIncomplete, ({ data }) => {
    const leave = (): void => navigation.dispatch(data.action);
    dialogs.alert(texts.deleteRouteMessageTitle, texts.deleteRouteMessageText, [
      { text: texts.deleteRouteMessageNo, style: 'cancel', onPress: leave },
      {
        text: texts.deleteRouteMessageYes,
        style: 'destructive',
        onPress: () => {
          dispatch(updateAreaTraffic({}));
          leave();
        },
      },
    ]);
  });
};
