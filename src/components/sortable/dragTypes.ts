import { type ComponentRef, type Ref } from 'react';
import { type View, type ViewProps } from 'react-native';

export type DragHandlers = {
  /** The row was held long enough: from now on it follows. */
  onLift: () => void;
  /** How far it has moved down since it was touched, in points. */
  onMove: (distance: number) => void;
  onDrop: () => void;
};

/** Lifts a row that is held for a moment. Until then the page scrolls as ever. */
export type UseDrag = (handlers: DragHandlers) => {
  dragRef: Ref<ComponentRef<typeof View>>;
  dragProps: ViewProps;
};
