/*
 * Shows the army held by the server in a row of five slots. The manager emits
 * `FIGHT_MASTER_CHANGE` for each panel record and each confirmed selection, and every slot is then
 * filled again from its list.
 */
import { PreFightWorldBossManager } from '#battle/prebattle/kinds/pvp/PreFightWorldBossManager';
import { PrepFightShowItem } from '#battle/shared/PrepFightShowItem';
import { MasterManager } from '#generals/data/MasterManager';
import { BaseContainer } from '#ui/base/BaseContainer';
import { WorldBossManager } from './WorldBossManager';

const SLOTS = 5;
const STEP = 122;

/** The army that the server holds against the boss. */
export class MasterSelectSubView extends BaseContainer {
  private slots: PrepFightShowItem[];

  protected override configUI(): void {
    this.set({ width: SLOTS * STEP, height: 143 });
    this.slots = Array.from({ length: SLOTS }, (_, index) =>
      this.add(new PrepFightShowItem(index), { x: index * STEP }),
    );
  }

  protected override active(): void {
    this.listen(WorldBossManager.getInstance(), WorldBossManager.FIGHT_MASTER_CHANGE, this.drawArmy);
    this.drawArmy();
  }

  private drawArmy(): void {
    const { maxExpeCount } = PreFightWorldBossManager.getInstance();
    // The army may be shorter than the row: a slot past its end is looked up with id 0. Generals
    // beyond the fifth are not drawn.
    const army = WorldBossManager.getInstance().getFightMasterList();
    for (const [index, slot] of this.slots.entries()) {
      // Slots count from 0, so with a maximum of 3 the slots 0 to 2 are open and 3 and 4 locked.
      slot.isLock = index >= maxExpeCount;
      // One whom the player no longer owns leaves his slot empty.
      slot.data = MasterManager.getInstance().getMasterVoById(army[index] ?? 0)?.id ?? 0;
    }
  }
}
