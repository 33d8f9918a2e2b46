/*
 * Answers battle commands locally, and also handles attribute updates from buffs and the effects
 * due when a fight begins. A cast arrives in two commands: C_USE_SKILL gives the buffs and passive
 * skills of its start, and C_CAL_SKILL has `HitCalculation` work out the hits and injects the
 * result as a server message. Both look up the caster's snapshot by `calcAttKey`, so attributes
 * that change in between do not alter the rolls that read it. Nothing is answered before `start`
 * has registered the handlers.
 */
import { Controller } from '#core/app/Controller';
import { EventName } from '#core/app/EventName';
import { GameManager } from '#core/app/GameManager';
import { singleton } from '#core/lib/singleton';
import type { Listener } from '#engine';
import { type AttrIntSocketVo, C_CAL_SKILL, C_USE_SKILL, M_SEE_SKILL } from '#protocol';
import { AttConst } from '../AttConst';
import { FightLogType } from '../control/log/FightLogType';
import { raiseLog, startLog } from '../control/log/fightLog';
import { FightManager } from '../FightManager';
import type { AttDicVo } from '../field/AttDicVo';
import type { LivethingVo } from '../field/LivethingVo';
import { SceneManager } from '../SceneManager';
import { SkillUtil } from '../SkillUtil';
import { SimulateServerBuffManager } from './buffs/SimulateServerBuffManager';
import { HitCalculation } from './HitCalculation';
import { attrOf, inject, publishAtts } from './localMessages';
import { BasePassiveSkillExecutor } from './passives/BasePassiveSkillExecutor';
import { PassiveSkillActionType } from './passives/PassiveSkillActionType';
import { PassiveSkillUtil } from './passives/PassiveSkillUtil';
import { SimulateSeverFightManager } from './SimulateSeverFightManager';

/** The battle server inside the client: it answers the casts of attack players as the game server would. */
export class SimulateServerFightController extends Controller {
  private readonly buffs = SimulateServerBuffManager.getInstance();
  private listeners: Listener[] = [];

  static getInstance(): SimulateServerFightController {
    return singleton(SimulateServerFightController);
  }

  /** Between `start` and `end`. At any other time a battle command would go out to the game server. */
  get isOn(): boolean {
    return this.listeners.length > 0;
  }

  start(): void {
    // Clears an earlier run first, so a second `start` does not leave handlers registered twice.
    this.end();
    this.socket.addCmdListener(C_USE_SKILL, this.onRespUseSkillHandler, this);
    this.socket.addCmdListener(C_CAL_SKILL, this.onCalculateSkillHandler, this);
    // Only these listeners can be cancelled through the list; `end` removes the two command
    // handlers by name. The list also serves as the sign that the server is on.
    this.listeners = [
      this.buffs.addEventListener(
        SimulateServerBuffManager.ATTR_UPDATE,
        ({ data }) => this.updateAtt(data.id, data.attr),
        this,
      ),
      this.dispatcher.addEventListener(EventName.PRE_FIGHT_EX_PASSIVE_SKILL, this.preExPassiveSkill, this),
      this.dispatcher.addEventListener(EventName.FIGHT_EX_PASSIVE_SKILL, this.exPassiveSkill, this),
    ];
  }

  end(): void {
    BasePassiveSkillExecutor.disposAll();
    this.socket.removeCmdListener(C_USE_SKILL, this.onRespUseSkillHandler, this);
    this.socket.removeCmdListener(C_CAL_SKILL, this.onCalculateSkillHandler, this);
    // `splice(0)` empties the list before the first cancel, so `isOn` is already false in this
    // loop and a second `end` finds nothing to cancel.
    for (const listener of this.listeners.splice(0)) listener.cancel();
    SimulateSeverFightManager.getInstance().reset();
  }

  /** Takes the mana of a cast. */
  calcCost(skillId: number, caster: LivethingVo): void {
    if (SkillUtil.isDefaultSkill(skillId)) return;
    const cost = FightManager.configDataProxy.getSkillConfigVo(skillId)?.costValue ?? 0;
    // Sends the mana that is left, not the amount taken, and never less than 0.
    this.updateAtt(caster.id, [attrOf(AttConst.ATTR_MP_NOW, Math.max(caster.mp - cost, 0))]);
  }

  updateAtt(unitId: number, attrList: AttrIntSocketVo[]): void {
    publishAtts(unitId, attrList);
  }

  private onRespUseSkillHandler({ id, skill: skillId, calcAttKey }: C_USE_SKILL): void {
    // Only the first cast sets the time, since `||=` keeps any value other than 0. It is set even
    // if the caster or skill is then not found.
    FightManager.getInstance().firstAttackTime ||= GameManager.getInstance().clientTime;
    const caster = SceneManager.getInstance().getLivethingVo(id);
    const skill = caster?.getSkillVo(skillId);
    if (!caster || !skill) return;
    const snapshot = snapshotOf(calcAttKey, caster);
    this.buffs.checkUseSkillBuff(skill, caster, snapshot);
    // Sub-skills and default attacks have had their buffs checked by now, but do not raise the
    // start of a skill.
    if (skill.isSubSkill || SkillUtil.isDefaultSkill(skillId)) return;
    PassiveSkillUtil.checkPassiveSkill(id, PassiveSkillActionType.START_USE_SKILL, { skill, snapshot });
  }

  private onCalculateSkillHandler(command: C_CAL_SKILL): void {
    const { id, skill: skillId, posX, posY, probability, targetIdList: targetIds } = command;
    const caster = SceneManager.getInstance().getLivethingVo(id);
    // The skill of a fallen caster still lands; its default attack does not.
    if (!caster || (caster.isDead && SkillUtil.isDefaultSkill(skillId))) return;
    // Temporary skills count here too, while the handler for the start of a cast looks only at
    // `getSkillVo`.
    const skill = caster.getSkillVo(skillId) ?? caster.getTempSkillVo(skillId);
    if (!skill) return;
    const snapshot = snapshotOf(command.calcAttKey, caster);
    const castBuff = command.castBuff.value === 1;
    const log = startLog(FightLogType.SKILL);
    const skillHurtList = new HitCalculation({ caster, skill, snapshot, targetIds, probability, castBuff }, log).run();
    // Sent only when all targets are worked out. A cast that a passive skill or buff sets off
    // during `run` has therefore been answered before this one. The reply goes out even if no
    // target was hit.
    inject(M_SEE_SKILL.of({ id, skill: skillId, posX, posY, skillHurtList }));
    raiseLog(log);
  }

  private preExPassiveSkill(): void {
    raiseForGenerals(PassiveSkillActionType.PRE_START_FIGHT);
  }

  private exPassiveSkill(): void {
    raiseForGenerals(PassiveSkillActionType.START_FIGHT);
    const { attackerFormation, defenseFormation, attackerFormationLvl, defenseFormationLvl } =
      SceneManager.getInstance();
    if (!attackerFormation || !defenseFormation) return;
    // At most one side gets a buff. The attacker is asked first, so if each formation countered
    // the other, only the attacker would gain.
    if (attackerFormation.restraint.includes(defenseFormation.id)) {
      this.buffSide(true, attackerFormationLvl?.exRestraintBuffId);
    } else if (defenseFormation.restraint.includes(attackerFormation.id)) {
      this.buffSide(false, defenseFormationLvl?.exRestraintBuffId);
    }
  }

  private buffSide(isAttacker: boolean, buffId: number | undefined): void {
    // Covers a formation without level data as well as an id of 0.
    if (!buffId) return;
    const units = SceneManager.getInstance().thingList.filter((unit) => unit.isAttacker === isAttacker);
    for (const unit of units) this.buffs.addBuff(unit, undefined, buffId, 1);
  }
}

function snapshotOf(calcAttKey: number, caster: LivethingVo): AttDicVo {
  // Without a stored snapshot for the key, for instance after its release, the caster's attributes
  // of this moment are used.
  return FightManager.getInstance().getUseSkillAtt(calcAttKey) ?? caster.snapshot();
}

function raiseForGenerals(moment: PassiveSkillActionType): void {
  const { attackerMaster, defenseMaster } = SceneManager.getInstance();
  // Each general is the other's target, so with one of them absent neither raises the moment. The
  // attacker's passive skills run before the defender's.
  if (!attackerMaster || !defenseMaster) return;
  PassiveSkillUtil.checkPassiveSkill(attackerMaster.id, moment, { targetId: defenseMaster.id });
  PassiveSkillUtil.checkPassiveSkill(defenseMaster.id, moment, { targetId: attackerMaster.id });
}
