import { type ComponentRef, type Ref } from 'react';
import { type View, type ViewProps } from 'react-native';

export type DragHandlers = {
  /** Called after the long press: from now on the row follows the finger. */
  onLift: () => void;
  /** Called with the distance in points that the finger has moved down since the touch began. */
  onMove: (distance: number) => void;
  onDrop: () => void;
};

/** Lifts a row after a long press. Until then the page scrolls normally. */
export type UseDrag = (handlers: DragHandlers) => {
  dragRef: Ref<ComponentRef<typeof View>>;
  dragProps: ViewProps;
};
