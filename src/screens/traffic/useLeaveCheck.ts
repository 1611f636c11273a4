import { useNavigation, usePreventRemove } from '@react-navigation/native';
import { selectTrafficScreenTexts } from '@/config/screenSelectors';
import { dialogs } from '@/platform/dialogs';
import { usePageLayer } from '@/signals/layers';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { updateAreaTraffic } from '@/store/slices/trafficWeatherModuleSlice';

/** If the listener leaves a stored route with one end missing, asks whether to delete it. */
export const useLeaveCheck = (isIncomplete: boolean): void => {
  const texts = useAppSelector(selectTrafficScreenTexts);
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  // A browser's own "back" can't be prevented: this layer catches it until the listener answers.
  usePageLayer(isIncomplete, () => navigation.goBack());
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
