// What stands on the stage of a real page, whether served from the sources or built.
import type { Page } from 'playwright';

/** Places on the loader's views. */
export const START_BUTTON = { x: 640, y: 594 };
export const BESIDE_THE_BULLETIN = { x: 60, y: 400 };

// As text, or the test runner would take the import for its own.
const PROBE = `(async (wanted) => {
  if (!window.GameLoader) return wanted ? null : [];
  const { stage, TextBox, Picture } = await import(document.querySelector('[type=importmap]') ? 'engine' : '/src/engine/index.ts');
  const nameOf = (box) => (box instanceof TextBox ? box.text : box instanceof Picture ? String(box.source ?? '') : '');
  const named = (box) => (box.visible ? [box, ...box.children.flatMap(named)].filter(nameOf) : []);
  if (!wanted) return named(stage).map(nameOf);

  const find = () => {
    const box = named(stage).findLast((it) => nameOf(it).includes(wanted));
    const point = box?.getStageRect().center;
    // The map's camera takes the touches beside what it shows.
    const isInReach = point && stage.fingers.targetAt(point.x, point.y).parent?.contains(box);
    return isInReach ? { x: point.x, y: point.y } : null;
  };
  const before = find();
  for (let frame = 0; frame < 3; frame++) await new Promise(requestAnimationFrame);
  const now = find();
  return now && before?.x === now.x && before.y === now.y ? now : null;
})`;

/**
 * What the stage shows from the bottom up, a line each: the words of texts and the keys of pictures. Nothing while the
 * page's own loading view lies over it.
 */
export async function shownOn(page: Page): Promise<string> {
  if (await page.isVisible('#splash')) return '';
  return (await page.evaluate<string[]>(`${PROBE}()`)).join('\n');
}

/** Where a click reaches the topmost text or picture with this in its words or key; null until it rests there. */
export const placeOf = (page: Page, name: string) =>
  page.evaluate<{ x: number; y: number } | null>(`${PROBE}(${JSON.stringify(name)})`);
