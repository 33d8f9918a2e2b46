import type { SkillConfigVo } from '#generals/data/skills/SkillConfigVo';
import { AttConst } from '../../AttConst';
import { MIDDLE_ROW } from '../../ai/tiles';
import { FightManager } from '../../FightManager';
import { FightState } from '../../FightState';
import type { LivethingVo } from '../../field/LivethingVo';
import { MapManager } from '../../field/MapManager';
import { shareOf } from '../../rates';
import { SceneManager } from '../../SceneManager';
import { soldierCountOf, soldiersOf } from '../../simulation/sides';
import { BaseAttackPlayer } from '../BaseAttackPlayer';
import { bodyOf, idsOf, living, shuffledLiving } from '../soldiers';
import { pointOf, type Tile, tileOf } from '../tiles';
import { blocksBehind, columnsFromEdge, edgeColumn, fillFreeTiles } from './placings';

/** What summoned soldiers are; by default robots of their side's troop. */
interface Recruits {
  troopId?: number;
  isRobot?: boolean;
}

/** A player that summons, moves, turns or sacrifices soldiers. */
export class ArmyPlayerBase extends BaseAttackPlayer {
  /** The table's row: these skills do not grow with their level. */
  protected get row(): SkillConfigVo {
    return FightManager.getInstance().configDataProxy.getSkillConfigVo(this.skillId) ?? this.skillVo;
  }

  protected get ownSoldiers(): readonly LivethingVo[] {
    return soldiersOf(this.caster.isAttacker);
  }

  protected get enemySoldiers(): readonly LivethingVo[] {
    return soldiersOf(!this.caster.isAttacker);
  }

  protected get enemyCount(): number {
    return soldierCountOf(!this.caster.isAttacker);
  }

  protected get armyMax(): number {
    return this.caster.getAtt(AttConst.ATTR_ARMY_MAX);
  }

  /** The room left in the caster's army. */
  protected get maxCount(): number {
    return Math.max(this.armyMax - soldierCountOf(this.caster.isAttacker), 0);
  }

  /** The skill's share of a count, rounded down. */
  protected shareOf(count: number, multipe = this.multipe): number {
    return Math.floor(shareOf(count * multipe, this.row.damage_percent));
  }

  /** The skill's share of a full army, as far as there is room. */
  protected summonCount(): number {
    return Math.min(this.shareOf(this.armyMax), this.maxCount);
  }

  protected summon(tiles: Iterable<Tile>, count: number, { troopId, isRobot = true }: Recruits = {}): void {
    const scene = SceneManager.getInstance();
    fillFreeTiles(tiles, count, (tile) => {
      const soldier = scene.getArmy(this.caster.isAttacker).makeSoldier(tile, troopId);
      if (soldier) scene.addThing(Object.assign(soldier, { isRobot }));
    });
  }

  protected summonAtEdge(isLeft: boolean, count: number, recruits?: Recruits): void {
    this.focusToPoint(pointOf({ x: edgeColumn(isLeft), y: MIDDLE_ROW }));
    this.summon(columnsFromEdge(isLeft), count, recruits);
  }

  /** Puts a share of the caster's soldiers on the far side of the target. */
  protected ambush(): void {
    this.focusToPoint(this.gTarget.pixelPos);
    const count = this.shareOf(soldierCountOf(this.caster.isAttacker));
    const bodies = shuffledLiving(this.caster.isAttacker).flatMap((soldier) => bodyOf(soldier) ?? []);
    const map = MapManager.getInstance();
    fillFreeTiles(blocksBehind(tileOf(this.gTarget), this.side), Math.min(count, bodies.length), (tile) => {
      const body = bodies.pop();
      if (!body) return;
      body.stopMove();
      const from = tileOf(body);
      map.unLockTile(from.x, from.y, body.vo);
      map.lockTile(tile.x, tile.y, body.vo);
      body.updatePos(pointOf(tile));
      body.state = FightState.ATTACK;
    });
  }

  /** Nobody is struck by it: it brings the skill's buffs to the caster's soldiers. */
  protected requestOwnLiving(): void {
    this.requestCalc(idsOf(living(this.ownSoldiers)));
  }

  protected focusOn(soldier: LivethingVo | undefined): void {
    const body = bodyOf(soldier);
    if (body) this.focusToPoint(body.pixelPos);
  }
}
