/*
 * Keeps two looping parts of a fire in step with two conditions: the grid has an item and is on
 * stage. Setting the item, activation and deactivation each end in the same update, which may
 * therefore run any number of times.
 */
import type { PropsVo } from '#items/PropsVo';
import { Effect } from '#ui/effect/Effect';
import { PropsGrid } from '#ui/widgets/PropsGrid';

const [FLAMES, EMBERS] = [10010, 10011];
const FIRE = { x: 56, y: 62 };

/** The item on the anvil, in a fire that burns while there is one. */
export class BuildFireGrid extends PropsGrid {
  private fire: Effect[] | undefined;

  override setDataByPropVo(item: PropsVo | null | undefined): void {
    // Must come first, because the update reads propVo.
    super.setDataByPropVo(item);
    this.updateFire();
  }

  protected override active(): void {
    super.active();
    this.updateFire();
  }

  protected override deActive(): void {
    super.deActive();
    this.updateFire();
  }

  private updateFire(): void {
    if (this.propVo && this.onStage) {
      // A fire that already burns is kept, so replacing one item by another does not restart it.
      this.fire ??= [this.kindle(FLAMES, 0), this.kindle(EMBERS, -1)];
      return;
    }
    for (const effect of this.fire ?? []) effect.reset();
    // Forgetting the reset effects lets the next update kindle new ones.
    this.fire = undefined;
  }

  private kindle(id: number, depth: number): Effect {
    const effect = Effect.createEffect(id).set({ blendMode: 'add', touchable: false });
    return this.startEffect(effect, FIRE.x, FIRE.y, this, depth);
  }
}
