import { LayerManager } from '#core/app/LayerManager';
import type { Box } from '#engine';
import { SimpleButton } from '#ui/widgets/SimpleButton';

/** The boxes of a class that are visible in `root`, from the bottom up. */
export function shownIn<T extends Box>(root: Box, type: abstract new (...args: never[]) => T): T[] {
  if (!root.visible) return [];
  const inside = root.children.flatMap((child) => shownIn(child, type));
  return root instanceof type ? [root, ...inside] : inside;
}

/** The topmost visible button with that caption; it throws if there is none. */
export function buttonLabelled(root: Box, label: string): SimpleButton {
  const button = shownIn(root, SimpleButton).findLast((it) => it.label === label);
  if (!button) throw new Error(`No button says "${label}"`);
  return button;
}

/** The topmost visible button whose picture's key contains that; it throws if there is none. */
export function buttonPictured(root: Box, picture: string): SimpleButton {
  const button = shownIn(root, SimpleButton).findLast(({ source }) => source.includes(picture));
  if (!button) throw new Error(`No button has the picture "${picture}"`);
  return button;
}

/** What lies directly on the layers: the scene, the HUD, windows, masks. From the bottom up. */
export function viewsOnLayers(): Box[] {
  const layers = LayerManager.sceneLayer.parent?.children ?? [];
  return layers.flatMap((layer) => (layer.visible ? layer.children : [])).filter((view) => view.visible);
}
