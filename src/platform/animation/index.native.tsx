/*
 * Draws an animation file as SVG by rendering once for each frame number that the playback
 * reports. `Drawing` starts the playback in an effect and keeps it in a ref, so that a later
 * effect can hurry it. Without a file, the player shows its children instead.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ClipPath, Defs, G, Path, Svg } from '../svg';
import { drawFrame } from './frames';
import { PIXELS_PER_POINT, type Playback, playFrames } from './playback';
import type { AnimationFile, AnimationPlayerProps, DrawnLayer } from './types';

export type { AnimationFile } from './types';

/**
 * The `id` must differ between layers, because the clip path is found by it.
 */
const Layer = ({ id, layer }: { id: string; layer: DrawnLayer }) => {
  const { opacity, clip, shapes } = layer;
  return (
    <>
      {clip ? (
        <Defs>
          <ClipPath id={id}>
            <Path d={clip.d} transform={clip.matrix} clipRule="evenodd" />
          </ClipPath>
        </Defs>
      ) : null}
      <G opacity={opacity} clipPath={clip ? `url(#${id})` : undefined}>
        {shapes.map(({ matrix, ...shape }, index) => (
          <Path key={index} {...shape} transform={matrix} />
        ))}
      </G>
    </>
  );
};

const Drawing = (props: { file: AnimationFile } & AnimationPlayerProps) => {
  const { file, onAnimationFinish, isHurried } = props;
  const [frame, setFrame] = useState(0);
  const playback = useRef<Playback>(null);
  // Calls the newest callback, without making a new callback restart the animation.
  const finish = useEffectEvent(onAnimationFinish);
  useEffect(() => {
    playback.current = playFrames(file, setFrame, () => finish());
    return playback.current.stop;
  }, [file]);
  // This must come after the effect above. Effects run in order, so the playback already exists if
  // `isHurried` is true from the start.
  useEffect(() => {
    if (isHurried) playback.current?.hurry();
  }, [isHurried]);
  // The view box keeps the file's own units, so paths and matrices need no conversion.
  return (
    <Svg
      width={file.w / PIXELS_PER_POINT}
      height={file.h / PIXELS_PER_POINT}
      viewBox={`0 0 ${file.w} ${file.h}`}
    >
      {drawFrame(file, frame).map((layer, index) => (
        <Layer key={index} id={`layer-${index}`} layer={layer} />
      ))}
    </Svg>
  );
};

/** Plays a file once, centred and with a fixed size. Its last frame stays visible. */
export const AnimationPlayer = (props: AnimationPlayerProps) => (
  <View style={styles.fill}>
    {props.file ? <Drawing {...props} file={props.file} /> : props.children}
  </View>
);

const styles = StyleSheet.create({
  fill: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
  },
});
