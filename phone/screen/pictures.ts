/*
 * Draws pictures, colour gradients, blurred panes and videos with the browser's own means. Each
 * update works out the styles anew from the properties, while the picture and the video element
 * are kept, because replacing or reloading them would show. A video element isn't made here: the
 * drawing takes it from the shared map by the id of its player.
 */
import { toAddress } from '../device/disk';
import { applyCss, box, describe, type Drawing, type Host, isIos, type Props } from './base';
import type { ShadowNode } from './nodes';
import { toColor } from './style';

export const image = (node: ShadowNode, host: Host): Drawing => {
  const element = document.createElement('div');
  const picture = document.createElement('img');
  picture.className = 'picture';
  element.append(picture);
  picture.onload = () => {
    const source = {
      url: picture.src,
      width: picture.naturalWidth,
      height: picture.naturalHeight,
      mediaType: null,
      isAnimated: false,
    };
    host.emit('topLoad', { source, cacheType: 'none' });
    host.emit(node.name === 'RCTImageView' ? 'topLoadEnd' : 'topDisplay', {});
  };
  picture.onerror = () => host.emit('topError', { error: 'The picture can’t be loaded' });
  const fits: Props = { stretch: 'fill', center: 'none', 'scale-down': 'scale-down' };
  return {
    element,
    update: (props, css) => {
      applyCss(element, css);
      describe(element, props);
      // The source can be one object or a list, of which the first counts. Only its uri is read.
      const source = [props.source ?? props.src].flat()[0];
      const address = toAddress(source?.uri ?? '');
      // Compares the attribute, since the src property gives back a resolved address. Setting the
      // same source again would start a new load, and an empty one would cause an error event.
      if (picture.getAttribute('src') !== address) {
        if (address) picture.setAttribute('src', address);
        else picture.removeAttribute('src');
      }
      const fit = props.contentFit ?? props.resizeMode ?? 'cover';
      // Names that CSS shares, such as cover and contain, pass through unchanged.
      picture.style.objectFit = fits[fit] ?? fit;
      if (props.tintColor !== undefined) picture.style.filter = 'brightness(0) invert(1)';
    },
  };
};

export const gradient = (): Drawing => {
  const drawing = box();
  return {
    ...drawing,
    update: (props, css) => {
      drawing.update(props, css);
      const [x1, y1] = props.startPoint ?? [0.5, 0];
      const [x2, y2] = props.endPoint ?? [0.5, 1];
      // Atan2 measures from the right and CSS from the top, hence the 90 degrees more. The default
      // points, (0.5, 0) to (0.5, 1), give 90 + 90 = 180, which runs downwards.
      const angle = (Math.atan2(y2 - y1, x2 - x1) * 180) / Math.PI + 90;
      // A location of 0.25 becomes 25%; without locations the browser spreads the colours evenly.
      const stops = (props.colors ?? []).map(
        (color: number, index: number) =>
          `${toColor(color)}${props.locations ? ` ${props.locations[index] * 100}%` : ''}`,
      );
      drawing.element.style.backgroundImage = `linear-gradient(${angle}deg, ${stops.join(', ')})`;
    },
  };
};

export const blur = (): Drawing => {
  const drawing = box();
  return {
    ...drawing,
    update: (props, css) => {
      drawing.update(props, css);
      // A missing tint counts as light.
      const isDark = String(props.tint).toLowerCase().includes('dark');
      drawing.element.style.backgroundColor = isDark
        ? 'rgba(25,25,25,.78)'
        : 'rgba(249,249,249,.78)';
      // Android only tints what is behind it.
      if (isIos()) drawing.element.style.backdropFilter = `blur(${(props.intensity ?? 50) / 5}px)`;
    },
  };
};

/** The pictures of the video players, by their ids. */
export const videos = new Map<number, HTMLVideoElement>();

export const video = (): Drawing => {
  const drawing = box();
  return {
    ...drawing,
    update: (props, css) => {
      drawing.update(props, css);
      const picture = videos.get(props.player);
      // An element has only one parent, so placing the video here takes it out of the view that
      // held it. If it is already here, it isn't inserted again.
      if (!picture || picture.parentElement === drawing.element) return;
      picture.controls = props.nativeControls !== false;
      Object.assign(picture.style, {
        width: '100%',
        height: '100%',
        objectFit: props.contentFit ?? 'contain',
      });
      drawing.element.replaceChildren(picture);
    },
  };
};
