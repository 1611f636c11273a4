import { useAppSelector } from '@/store/hooks';
import { getTextFactor } from '@/store/slices/globalSettingsSlice';
import { useTheme } from '@/theme/theme';

export const PlaybuttonSize = { Small: 'small', Medium: 'medium' } as const;
export type PlaybuttonSize = (typeof PlaybuttonSize)[keyof typeof PlaybuttonSize];

/** Button sizes grow with the text size, but in their own steps. */
const pickByFactor = <Size>(factor: number, sizes: readonly [m: Size, l: Size, xl: Size]): Size => {
  if (factor === 1) return sizes[0];
  return factor === 2 ? sizes[2] : sizes[1];
};

/** Diameter of the play button. */
export const usePlayBtnSize = (size: PlaybuttonSize): number => {
  const { layout } = useTheme();
  const factor = useAppSelector(getTextFactor);
  return size === PlaybuttonSize.Medium
    ? pickByFactor(factor, [
        layout.playButtonSizeXL,
        layout.playButtonSizeXXL,
        layout.playButtonSizeXXXL,
      ])
    : pickByFactor(factor, [
        layout.playButtonSizeS,
        layout.playButtonSizeM,
        layout.playButtonSizeL,
      ]);
};

/** How much wider than the play button its box is: room for the ring around the button. */
export const getRingRoom = (textFactor: number): number => (textFactor === 2 ? 14 : 8);

/** Width and height that a card's play button takes, with its ring. */
export const usePlayBoxSize = (): number =>
  usePlayBtnSize(PlaybuttonSize.Small) + getRingRoom(useAppSelector(getTextFactor));

/** Brings a round button in line with the play buttons of other cards. */
export const usePlayMargins = (diameter: number) => ({
  margin: (usePlayBoxSize() - diameter) / 2,
  // On the left, the room belongs to the button's text.
  marginLeft: 0,
});

/** Diameter of the other round buttons on a teaser. */
export const useDotBtnSize = (): number => {
  const { layout } = useTheme();
  const factor = useAppSelector(getTextFactor);
  return pickByFactor(factor, [layout.dotBtnSizeM, layout.dotBtnSizeL, layout.dotBtnSizeXL]);
};
