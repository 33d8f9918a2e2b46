import { type Box, Rect, stage, TextBox } from '#engine';
import { SimpleButton } from '#ui/widgets/SimpleButton';

/** The stage of the design, a wide one and a tall one. */
export const STAGE_SIZES = [
  [1280, 720],
  [1560, 720],
  [1280, 960],
] as const;

/** Pictures and lines of text have a clear margin, which may be shared or cut. */
const MARGIN = 2;
const ALIGN_SHARES: Record<string, number | undefined> = { center: 0.5, right: 1 };

interface Part {
  box: Box;
  name: string;
  rect: Rect;
}

/** Of a text only what is written counts, not the room that its box keeps. */
function stageRectOf(box: Box): Rect {
  if (!(box instanceof TextBox)) return box.getStageRect();
  const x = (box.width - box.textWidth) * (ALIGN_SHARES[box.textAlign] ?? 0);
  return Rect.around(new Rect(x, 0, box.textWidth, box.textHeight).corners.map((at) => box.localToStage(at.x, at.y)));
}

/** What scrolls counts as far as its `window` shows it. */
function partsOf(box: Box, window?: Rect): Part[] {
  if (!box.visible) return [];
  const shown = box.mask ? (window?.intersection(box.getStageRect()) ?? box.getStageRect()) : window;
  const inside = box.children.flatMap((child) => partsOf(child, shown));
  const name = box instanceof TextBox ? box.text : box instanceof SimpleButton && `button ${box.label || box.source}`;
  if (!name) return inside;
  const whole = stageRectOf(box).grown(-MARGIN);
  const rect = window?.intersection(whole) ?? whole;
  return rect.isEmpty ? inside : [{ box, name, rect }, ...inside];
}

/** Names each text and button in `root` that leaves the stage or lies on another; empty when all is tidy. */
export function layoutFaults(root: Box): string[] {
  const parts = partsOf(root);
  if (parts.length === 0) return ['nothing is shown'];
  return parts.flatMap(({ box, name, rect }, index) => {
    const isCut = rect.x < 0 || rect.y < 0 || rect.right > stage.width || rect.bottom > stage.height;
    const covering = parts.slice(index + 1).filter((it) => it.rect.intersects(rect) && !box.contains(it.box));
    return [...(isCut ? [`${name} leaves the stage`] : []), ...covering.map((it) => `${it.name} lies on ${name}`)];
  });
}
