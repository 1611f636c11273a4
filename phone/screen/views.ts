/*
 * Turns a node of the app's view tree into a drawing by looking up its native view name in one
 * table for both systems. Names that differ between Android and iOS often lead to the same maker.
 * `createView` picks the maker, calls it with the node and host, and marks the element with the
 * name; a name without a maker is logged and drawn as a plain box.
 */
import { box, type Drawing, type Host, withClass } from './base';
import { shape, svg } from './drawings';
import { input, toggle } from './fields';
import { header, headerView } from './header';
import { refresher, scroller } from './lists';
import { modal, safeArea, screen, stack } from './pages';
import { blur, gradient, image, video } from './pictures';
import type { ShadowNode } from './nodes';
import { inlineText, rawText, text } from './texts';
import { log } from '../state';
import { webView } from './webView';

/**
 * Entries such as `shape('g')` or `scroller(true)` run once, when this module loads, and return
 * the maker that is then called for each node.
 */
const makers: Record<string, (node: ShadowNode, host: Host) => Drawing> = {
  RCTView: box,
  RCTText: text,
  RCTSelectableText: text,
  RCTVirtualText: inlineText,
  RCTRawText: rawText,
  RCTImageView: image,
  // An iPhone has one view for both directions: the content's tells which.
  RCTScrollView: (node, host) =>
    scroller(node.children.some(({ props }) => props.flexDirection === 'row'))(node, host),
  AndroidHorizontalScrollView: scroller(true),
  RCTScrollContentView: () => withClass('scroll-content'),
  AndroidHorizontalScrollContentView: () => withClass('scroll-row'),
  AndroidTextInput: input,
  RCTSinglelineTextInputView: input,
  RCTMultilineTextInputView: input,
  AndroidSwitch: toggle,
  RCTSwitch: toggle,
  RCTModalHostView: modal,
  AndroidSwipeRefreshLayout: refresher('fill'),
  RCTRefreshControl: refresher('nothing'),
  AndroidProgressBar: () => withClass('spinner'),
  RCTActivityIndicatorView: () => withClass('spinner'),
  RNCSafeAreaProvider: safeArea,
  RNCSafeAreaView: box,
  RNSScreen: screen,
  RNSModalScreen: screen,
  RNSScreenStack: stack,
  RNSScreenContainer: () => withClass('fill'),
  RNSScreenNavigationContainer: () => withClass('fill'),
  RNSScreenContentWrapper: box,
  RNSFullWindowOverlay: () => withClass('modal'),
  RNSScreenStackHeaderConfig: header,
  RNSScreenStackHeaderSubview: headerView,
  RNSVGSvgViewAndroid: svg,
  RNSVGSvgView: svg,
  RNSVGGroup: shape('g'),
  RNSVGPath: shape('path'),
  RNSVGRect: shape('rect'),
  RNSVGCircle: shape('circle'),
  RNSVGEllipse: shape('ellipse'),
  RNSVGLine: shape('line'),
  RNSVGDefs: shape('defs'),
  RNSVGClipPath: shape('clipPath'),
  RNSVGLinearGradient: shape('linearGradient'),
  RNSVGRadialGradient: shape('radialGradient'),
  ExpoImage: image,
  ExpoLinearGradient: gradient,
  ExpoBlur: blur,
  ExpoVideo: video,
  RNGoogleCastButton: box,
  ExpoDomWebViewModule: (_node, host) => webView(host),
};

export const createView = (node: ShadowNode, host: Host): Drawing => {
  // Takes the module's name out of an adapter's: `ViewManagerAdapter_ExpoVideo` and
  // `ViewManagerAdapter_ExpoVideo_Player` both become `ExpoVideo`, because the match stops at the
  // first underscore after it. Other names stay as they are.
  const name = node.name.replace(/^ViewManagerAdapter_(\w+?)(_.*)?$/, '$1');
  const make = makers[name];
  // Logs the full name, which still tells the views of one module apart.
  if (!make) log.views.add(node.name);
  const drawing = (make ?? box)(node, host);
  drawing.element.setAttribute('data-view', name);
  return drawing;
};

/**
 * Expects the short name: one with the adapter's prefix isn't in the table.
 */
export const isKnown = (name: string): boolean => name in makers;
