import type { Box } from '#engine';
import type { PropsVo } from '#items/PropsVo';
import { ColorType } from '#protocol';
import { Effect } from '../../effect/Effect';

const RED_QUALITY = 10023;
const ORANGE_AWARD = 10092;
const DIFFUSION = 10091;
const DIFFUSING_ITEMS = [133007, 133013];

/** The lights around one item cell. */
export class CellEffects {
  showsRed = true;
  /** Award cells light up orange items too. */
  showsOrange = false;
  private running = new Map<number, Effect>();

  /** The effects play in `content`, just below `decorations`. */
  constructor(
    private readonly content: Box,
    private readonly decorations: Box,
  ) {}

  /** Plays the item's effects and ends the others; one that is already playing goes on without a jump. */
  show(item: PropsVo | null): void {
    const wanted = item ? this.effectsOf(item) : [];
    for (const [id, effect] of this.running) {
      if (wanted.includes(id) && !effect.hasResset) continue;
      effect.reset();
      this.running.delete(id);
    }
    for (const id of wanted.filter((it) => !this.running.has(it))) {
      const effect = Effect.createEffect(id);
      this.running.set(id, effect);
      effect.showEffect(57, 56, this.content, this.content.getChildIndex(this.decorations));
    }
  }

  private effectsOf({ tid, color }: PropsVo): number[] {
    const ids: number[] = [];
    if (color === ColorType.RED && this.showsRed) ids.push(RED_QUALITY);
    if (color === ColorType.ORANGE && this.showsOrange) ids.push(ORANGE_AWARD);
    if (DIFFUSING_ITEMS.includes(tid)) ids.push(DIFFUSION);
    return ids;
  }
}
