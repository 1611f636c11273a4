/*
 * Offers the live streams in a sheet and carries out the choice. The parent opens the sheet
 * through newRef; a press on a row then stores the selection, tells the listener, starts the
 * stream if need be and closes the sheet. These steps can wait for seconds, during which the
 * listener may close the sheet or choose again, so each choice checks whether it is still the
 * latest before it goes on from the first wait and before it closes anything.
 */
import { voidPromise } from '@radio/toolkit';
import { type RefObject, useImperativeHandle, useRef, useState } from 'react';
import { useScreenReader } from '@/components/a11y/screenReader';
import { NewActionSheet } from '@/components/sheets/ActionSheet';
import { ICON_FONT } from '@/components/icons/iconNames';
import { placeholderTranslator } from '@/config/placeholders';
import { selectSettingsScreenTexts } from '@/config/screenSelectors';
import { showNoLivestreams, tellAndReport } from '@/config/userMessages';
import { announceChanges } from '@/library/announce';
import { loadStreamToPlayer, showSelectedStream } from '@/player/playing/loadStream';
import { trackIsLiveStream } from '@/player/predicates';
import { hasLiveStreams, isEventStream, useStationStreamsQuery } from '@/player/radio/streams';
import { CurrentTrackObservable, getWantedTrack } from '@/player/subjects';
import { type StationStream } from '@/player/types';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import {
  selectSelectedStreamUuid,
  setHasSelectedRegionalStream,
  setSelectedStreamUuid,
} from '@/store/slices/stationStreamsSlice';

export type ActionSheetHandle = { show: () => void; hide: () => void };

type Props = {
  /** Starts the chosen stream even when no live stream is the current track. */
  playAfterSelection: boolean;
  /** Receives the handle that opens the sheet. */
  newRef: RefObject<ActionSheetHandle | null>;
};

/**
 * How long a choice waits for the screen reader before it takes effect.
 */
const MESSAGE_MS = 3000;

/**
 * Holds the steps of a choice. Its caller must call withdraw when the listener closes the sheet,
 * or a waiting choice would still take effect.
 */
const useChooseStream = (playAfterSelection: boolean, hide: () => void) => {
  const dispatch = useAppDispatch();
  const texts = useAppSelector(selectSettingsScreenTexts);
  const selectedUuid = useAppSelector(selectSelectedStreamUuid);
  const isScreenReaderOn = useScreenReader();
  /** The latest choice, unless the listener has closed the sheet since. */
  const latest = useRef<object>(undefined);
  const withdraw = (): void => {
    latest.current = undefined;
  };

  // selectedUuid comes from the render in which the row was pressed, so it is still the former
  // selection, although the new one has already been dispatched. That is how a first choice gets
  // its own text.
  const tell = (stream: StationStream): void => {
    const template = selectedUuid ? texts.snackbarChooseStation : texts.snackbarChooseStationFirst;
    announceChanges(placeholderTranslator(template, { region: stream.teaser?.title || 'default' }));
  };

  const choose = async (stream: StationStream): Promise<void> => {
    // Read before the waits, as the current track may be another one by the time they end.
    const wasLive = trackIsLiveStream(CurrentTrackObservable.value);
    // A new object equals no other, so two presses on the same stream are two choices; its uuid
    // couldn't tell them apart.
    const choice = {};
    latest.current = choice;
    try {
      if (isScreenReaderOn) {
        // It first says what was pressed; the message would cut it off.
        await new Promise((resolve) => setTimeout(resolve, MESSAGE_MS));
        // If a second stream is pressed within the three seconds, the first choice ends here with
        // nothing stored or said.
        if (latest.current !== choice) return;
      }
      // Stored before loading, so the selection holds even if the stream fails to load or isn't to
      // be started.
      dispatch(setSelectedStreamUuid(stream.uuid));
      dispatch(setHasSelectedRegionalStream(true));
      tell(stream);
      // With an episode as the current track and playAfterSelection false, the choice is only
      // remembered.
      if (wasLive || playAfterSelection) {
        await loadStreamToPlayer(stream, { playAfterLoading: true, isGeneric: false });
        // The listener has given up this start, and the next one must not play the old region.
        if (wasLive && !getWantedTrack()) voidPromise(showSelectedStream());
      }
      // A sheet closed and opened again during the loading belongs to a new decision, and stays
      // open.
      if (latest.current === choice) hide();
    } catch (error) {
      // A failure skips hide, so the sheet isn't closed by it.
      tellAndReport(error, { topic: 'NewActionSheetStreams:actionGroup:liveStreams' });
    }
  };
  return { choose, withdraw };
};

/** Lets the listener choose among the station's live streams. */
export const NewActionSheetStreams = ({ playAfterSelection, newRef }: Props) => {
  const [isVisible, setVisible] = useState(false);
  const hide = (): void => setVisible(false);
  const { choose, withdraw } = useChooseStream(playAfterSelection, hide);
  const texts = useAppSelector(selectSettingsScreenTexts);
  const selectedUuid = useAppSelector(selectSelectedStreamUuid);
  const { data: streams = [] } = useStationStreamsQuery();
  const liveStreams = streams.filter(({ streamType }) => streamType === 'live');

  // setVisible stays the same for the component's life, so the handle never needs to be rebuilt.
  useImperativeHandle(
    newRef,
    () => ({
      show: () => {
        // Without streams there is nothing to open, now or when they arrive.
        if (hasLiveStreams()) setVisible(true);
        else showNoLivestreams();
      },
      hide: () => setVisible(false),
    }),
    [],
  );

  // Comes after the hooks, so the handle exists and show can answer even while nothing is drawn.
  if (liveStreams.length === 0) return null;
  // The count is taken after event streams are left out, so that the spoken numbers match the
  // rows.
  const choices = liveStreams.filter((stream) => !isEventStream(stream));
  const length = choices.length;
  return (
    <NewActionSheet
      isVisible={isVisible}
      closeModal={() => {
        // Without this, a choice still waiting for the screen reader would go through after the
        // sheet was closed.
        withdraw();
        hide();
      }}
      header={texts.actionsheetTitle}
      headerA11y={placeholderTranslator(texts.actionsheetTitleA11y, { length })}
      actionGroups={{
        actions: choices.map((stream, index) => {
          // Spoken positions start at 1: the second of three rows has index 1 and is given as 2
          // with a length of 3.
          const isSelected = stream.uuid === selectedUuid;
          const spoken = isSelected
            ? texts.actionsheetElementActiveA11y
            : texts.actionsheetElementA11y;
          const title = stream.teaser?.title ?? '';
          return {
            id: `stream-${stream.uuid}`,
            label: title,
            labelA11y: placeholderTranslator(spoken, { index: index + 1, length, title }),
            icon: isSelected ? ICON_FONT.RADIOBUTTON_FILLED : ICON_FONT.RADIOBUTTON_EMPTY,
            handle: () => choose(stream),
          };
        }),
      }}
    />
  );
};
