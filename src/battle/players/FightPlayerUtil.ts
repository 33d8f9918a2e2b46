import { singleton } from '#core/lib/singleton';
import type { SkillVo } from '#generals/data/skills/SkillVo';
import { FightLogType } from '../control/log/FightLogType';
import { raiseLog, startLog } from '../control/log/fightLog';
import type { Livething } from '../field/Livething';
import type { LivethingVo } from '../field/LivethingVo';
import { SceneItemManager } from '../field/SceneItemManager';
import { BaseHitPlayer } from '../simulation/hits/BaseHitPlayer';
import type { TimeOutExecutor } from '../simulation/TimeOutExecutor';
import type { BaseAttackPlayer, Cast } from './BaseAttackPlayer';

/** The class that plays one skill expression. */
export interface AttackPlayerClass {
  readonly effectIdList: readonly number[];
  new (cast: Cast): BaseAttackPlayer;
}

class Players {
  classes: Readonly<Record<number, AttackPlayerClass | undefined>> = {};
  readonly running = new Set<TimeOutExecutor>();
}

/** Makes the players of casts and hits, and ends those that still run when a battle is reset. */
export class FightPlayerUtil {
  static get runningCount(): number {
    return singleton(Players).running.size;
  }

  /** By expression id. */
  static installAttackPlayers(classes: Record<number, AttackPlayerClass>): void {
    singleton(Players).classes = classes;
  }

  /** None for an expression that has no player. Without a target the cast aims at the enemy general. */
  static getAttackPlayer(
    caster: Livething,
    skill: SkillVo,
    target?: Livething,
    cameraKey?: object,
    _forced = false,
  ): BaseAttackPlayer | undefined {
    const players = singleton(Players);
    const Player = players.classes[skill.expression_id];
    const aim = target ?? FightPlayerUtil.enemyGeneralOf(caster.vo);
    if (!Player || !aim) return undefined;
    const player = new Player({ caster, skill, target: aim, cameraKey });
    players.running.add(player);
    return player;
  }

  /** One kind serves all skills. */
  static getHitPlayer(_skillId: number): BaseHitPlayer {
    const player = new BaseHitPlayer();
    singleton(Players).running.add(player);
    return player;
  }

  static enemyGeneralOf({ isAttacker }: LivethingVo): Livething | undefined {
    const bodies = SceneItemManager.getInstance();
    return isAttacker ? bodies.defensiveMaster : bodies.attackMaster;
  }

  /** The effects to load before a battle in which this skill may be cast. */
  static getEffectIds(skill: SkillVo): number[] {
    const own = singleton(Players).classes[skill.expression_id]?.effectIdList ?? [];
    return [...own, ...skill.subSkillVoList.flatMap(FightPlayerUtil.getEffectIds)];
  }

  static executeAttackDead(skillId: number, caster: LivethingVo, dead: LivethingVo): void {
    const record = startLog(FightLogType.SKILL);
    record?.addContent(`擊殺 ${caster.id} --> ${dead.id} 技能:${skillId}`);
    raiseLog(record);
  }

  /** A player reports its end. */
  static release(player: TimeOutExecutor): void {
    singleton(Players).running.delete(player);
  }

  static resetAll(): void {
    for (const player of singleton(Players).running) player.reset();
  }
}
