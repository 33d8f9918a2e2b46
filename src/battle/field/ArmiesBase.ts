/*
 * Gives side-specific names to what the two `Army` objects hold. A subclass supplies both armies,
 * and each accessor forwards to one of them at the moment of the call, so nothing is cached here
 * and a change in an `Army` shows at once. Only the last soldier ids can also be written through
 * these names.
 */
import type { SkillVo } from '#generals/data/skills/SkillVo';
import type { FormationConfigVo } from '#generals/data/troops/FormationConfigVo';
import type { FormationLvlUpConfigVo } from '#generals/data/troops/FormationLvlUpConfigVo';
import type { Army } from './Army';
import type { LivethingVo } from './LivethingVo';
import type { AttrPairs } from './lineUp';
import { PlayRateBase } from './PlayRateBase';

/** The part of `SceneManager` that names the members of both armies. Code for either side takes `getArmy`. */
export abstract class ArmiesBase extends PlayRateBase {
  protected abstract attacker: Army;
  protected abstract defender: Army;

  get attackerMaster(): LivethingVo | undefined {
    return this.attacker.master;
  }

  get defenseMaster(): LivethingVo | undefined {
    return this.defender.master;
  }

  /**
   * The army's own list, not a copy: the fallen are still in it, so its length is not the number
   * of the living. A push from outside would bypass the limit and the tile lock of `enlist`.
   */
  get gAttackerSoldierArr(): LivethingVo[] {
    return this.attacker.soldiers;
  }

  get gDefenseSoldierArr(): LivethingVo[] {
    return this.defender.soldiers;
  }

  get attackerSoldierNum(): number {
    return this.attacker.soldierNum;
  }

  get defenseSoldierNum(): number {
    return this.defender.soldierNum;
  }

  /**
   * Leaves out living robots, which `attackerSoldierNum` counts. With ten records, two of them
   * dead and three living robots, this gives 5 and the other 8.
   */
  get realAttackerSoldierNum(): number {
    return this.attacker.realSoldierNum;
  }

  get realDefenseSoldierNum(): number {
    return this.defender.realSoldierNum;
  }

  get gAttackSoldierType(): number {
    return this.attacker.soldierType;
  }

  get gDefenseSoldierType(): number {
    return this.defender.soldierType;
  }

  get gAttackSoldierFormation(): number {
    return this.attacker.soldierFormation;
  }

  get gDefenseSoldierFormation(): number {
    return this.defender.soldierFormation;
  }

  get gAttackSoldierAttrs(): AttrPairs {
    return this.attacker.soldierAttrs;
  }

  get gDefenseSoldierAttrs(): AttrPairs {
    return this.defender.soldierAttrs;
  }

  get gAttSoldierPassLiveSkill(): SkillVo[] {
    return this.attacker.soldierPassiveSkills;
  }

  get gDefSoldierPassLiveSkill(): SkillVo[] {
    return this.defender.soldierPassiveSkills;
  }

  get attackerFormation(): FormationConfigVo | undefined {
    return this.attacker.formation;
  }

  get defenseFormation(): FormationConfigVo | undefined {
    return this.defender.formation;
  }

  get attackerFormationLvl(): FormationLvlUpConfigVo | undefined {
    return this.attacker.formationLvl;
  }

  get defenseFormationLvl(): FormationLvlUpConfigVo | undefined {
    return this.defender.formationLvl;
  }

  get attackerCounsellorSkill(): number {
    return this.attacker.counsellorSkill;
  }

  get defenseCounsellorSkill(): number {
    return this.defender.counsellorSkill;
  }

  get gAttackSoldierLastId(): number {
    return this.attacker.lastSoldierId;
  }

  /**
   * `makeSoldier` raises this before it uses it, so it holds the last id given out, and 1000
   * before the attacker's first soldier. Setting it back would hand out ids twice.
   */
  set gAttackSoldierLastId(id: number) {
    this.attacker.lastSoldierId = id;
  }

  get gDefenseSoldierLastId(): number {
    return this.defender.lastSoldierId;
  }

  set gDefenseSoldierLastId(id: number) {
    this.defender.lastSoldierId = id;
  }

  getArmy(isAttacker: boolean): Army {
    return isAttacker ? this.attacker : this.defender;
  }
}
