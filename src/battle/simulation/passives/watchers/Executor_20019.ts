/*
 * Checks the living soldiers of the owner's side in each tick, switches the buffs with the
 * shortage and runs a countdown while it lasts. When the countdown ends, a free tile near the
 * owner is sought, the army makes a soldier there and the scene receives it.
 */
import type { Point } from '#engine';
import { FightManager } from '../../../FightManager';
import { MapManager } from '../../../field/MapManager';
import { SceneItemManager } from '../../../field/SceneItemManager';
import { MapConst } from '../../../MapConst';
import { SceneManager } from '../../../SceneManager';
import { soldierCountOf } from '../../sides';
import { WatcherBase } from './WatcherBase';

/** Reinforcements, and buffs, while the side is short of soldiers. Values: that number, and the ms between two. */
export class Executor_20019 extends WatcherBase {
  /** Ms until the next soldier. */
  private countdown = 0;

  protected execute(): void {
    // Set before `watchFrames`, which calls the handler at once with 0 ms: a countdown still at 0
    // would bring a soldier in that first call.
    this.countdown = this.skillVo.damage_percent_2;
    this.watchFrames();
  }

  protected override onChangeHandler(elapsed: number): void {
    const { damage_percent: wanted, damage_percent_2: interval } = this.skillVo;
    const isShort = soldierCountOf(this.owner.isAttacker) < wanted;
    this.switchBuffs(isShort);
    if (!isShort || !FightManager.getInstance().isFighting) {
      // Refilled while nobody is needed, so a new shortage waits a full interval.
      this.countdown = interval;
      return;
    }
    this.countdown -= elapsed;
    if (this.countdown > 0) return;
    this.countdown = interval;
    this.createSoldier();
  }

  private createSoldier(): void {
    const { id, isAttacker } = this.owner;
    const body = SceneItemManager.getInstance().getLivethingById(id);
    if (!body) return;
    const tile = freeTileAround(MapManager.getInstance().convert2TilePos(body.targetPos), isAttacker);
    const scene = SceneManager.getInstance();
    const soldier = tile && scene.getArmy(isAttacker).makeSoldier(tile);
    if (soldier) scene.addThing(Object.assign(soldier, { isRobot: true }));
  }
}

/** Searches ever larger squares, the column towards the enemy first; gives up where one reaches past the field. */
function freeTileAround(centre: Point, isAttacker: boolean): Point | undefined {
  // With the centre in column 5, reach 1 tries columns 6, 5, 4 for the attacker and 4, 5, 6 for
  // the other side.
  const forward = isAttacker ? 1 : -1;
  for (let reach = 1; ; reach++) {
    for (let ahead = reach; ahead >= -reach; ahead--) {
      const x = centre.x + ahead * forward;
      for (let y = centre.y + reach; y >= centre.y - reach; y--) {
        // The outer loop has no limit of its own: this return ends it when no tile is free.
        if (x < 0 || x > MapConst.COL_COUNT || y < 0 || y > MapConst.ROW_COUNT) return undefined;
        if (MapManager.getInstance().checkTileCanMove(x, y)) return { x, y };
      }
    }
  }
}
