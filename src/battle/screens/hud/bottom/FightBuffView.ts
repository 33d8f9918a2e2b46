/*
 * Mirrors the buffs of each general in a row of pooled items, filled from those he already has,
 * then changed by his unit's events, and given back when the view goes.
 */
import { BaseContainer } from '#ui/base/BaseContainer';
import { LivethingVo } from '../../../field/LivethingVo';
import { SceneManager } from '../../../SceneManager';
import type { BuffVo } from '../../../simulation/buffs/BuffVo';
import { FightBuffItem } from './FightBuffItem';

const EDGE_MARGIN = 2;
/** The rows stand on the bottom bar. */
const ABOVE_BOTTOM = 160;

/** The buffs of the two generals, each row growing inwards from its side's edge. */
export class FightBuffView extends BaseContainer {
  private rows: Record<'left' | 'right', FightBuffItem[]>;

  protected override configUI(): void {
    this.set({ percentWidth: 100, percentHeight: 100, touchEnabled: false });
    this.rows = { left: [], right: [] };
  }

  protected override active(): void {
    const { attackerMaster, defenseMaster } = SceneManager.getInstance();
    if (attackerMaster) this.follow(attackerMaster, 'left');
    if (defenseMaster) this.follow(defenseMaster, 'right');
  }

  protected override deActive(): void {
    // splice(0) empties the row as it hands out the items, since a pooled item may later show
    // another buff.
    for (const row of Object.values(this.rows)) for (const item of row.splice(0)) item.reset();
  }

  private follow(unit: LivethingVo, edge: 'left' | 'right'): void {
    const row = this.rows[edge];
    const lineUp = () => {
      // With R at 23, slots 0, 1 and 2 stand 2, 48 and 94 from the edge.
      for (const [slot, item] of row.entries()) item[edge] = EDGE_MARGIN + 2 * FightBuffItem.R * slot;
    };
    const add = (buff: BuffVo) => {
      // A buff without an icon gets no item, so an update or removal that finds no match is simply
      // ignored.
      if (!buff.icon) return;
      row.push(this.add(FightBuffItem.creat(buff), { bottom: ABOVE_BOTTOM }));
      lineUp();
    };
    // The advisers have given theirs before the HUD comes.
    for (const buff of unit.buffDic.values()) add(buff);
    this.listen(unit, LivethingVo.BUFF_ADD, ({ data }) => add(data));
    this.listen(unit, LivethingVo.BUFF_UPDATE, ({ data }) => row.find(({ id }) => id === data.id)?.setData(data));
    this.listen(unit, LivethingVo.BUFF_REMOVE, ({ data: buffId }) => {
      const index = row.findIndex(({ id }) => id === buffId);
      if (index < 0) return;
      row.splice(index, 1)[0].reset();
      // The items behind the removed one move up to close the gap.
      lineUp();
    });
  }
}
