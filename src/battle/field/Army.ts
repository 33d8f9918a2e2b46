import type { Point } from '#engine';
import type { SkillVo } from '#generals/data/skills/SkillVo';
import type { FormationConfigVo } from '#generals/data/troops/FormationConfigVo';
import type { FormationLvlUpConfigVo } from '#generals/data/troops/FormationLvlUpConfigVo';
import { FormationManager } from '#generals/data/troops/FormationManager';
import { TroopManager } from '#generals/data/troops/TroopManager';
import type { BattlePreDataSocketVo } from '#protocol';
import { AttConst } from '../AttConst';
import { LivethingVo } from './LivethingVo';
import { type AttrPairs, generalOf, readAttrs } from './lineUp';
import { MapManager } from './MapManager';
import { generalTile, soldierTiles } from './startTiles';

/** Records, the dead included. */
const MAX_SOLDIERS = 200;
const ATTACKER_IDS = { general: 1, firstSoldier: 1001 };
const DEFENDER_IDS = { general: 2, firstSoldier: 100_001 };

/** One side of a battle: its general, its soldiers, and what a further soldier is made of. */
export class Army {
  master: LivethingVo | undefined;
  /** A fallen soldier stays in the list. */
  readonly soldiers: LivethingVo[] = [];
  soldierType = 0;
  soldierFormation = 0;
  soldierAttrs: AttrPairs = [];
  soldierPassiveSkills: SkillVo[] = [];
  lastSoldierId: number;
  formation: FormationConfigVo | undefined;
  formationLvl: FormationLvlUpConfigVo | undefined;
  counsellorSkill = 0;

  constructor(readonly isAttacker: boolean) {
    this.lastSoldierId = this.ids.firstSoldier - 1;
  }

  get soldierNum(): number {
    return this.soldiers.reduce((count, soldier) => (soldier.isDead ? count : count + 1), 0);
  }

  /** Without those whom a skill has summoned or won over: they do not outlast the round. */
  get realSoldierNum(): number {
    return this.soldiers.filter((soldier) => !soldier.isDead && !soldier.isRobot).length;
  }

  private get ids() {
    return this.isAttacker ? ATTACKER_IDS : DEFENDER_IDS;
  }

  /** Reads a line-up and gives the general his tile. Both generals have theirs before any soldier is placed. */
  setUp(lineUp: BattlePreDataSocketVo, title: number, counsellorSkill: number): LivethingVo {
    const formations = FormationManager.getInstance();
    this.counsellorSkill = counsellorSkill;
    this.soldierType = lineUp.troop.id.value;
    this.soldierFormation = lineUp.formation.id.value;
    this.soldierAttrs = readAttrs(lineUp.soldierAttrList);
    this.formation = formations.getFormationConfigVo(this.soldierFormation);
    this.formationLvl = formations.getFormationLvlUpConfig(this.soldierFormation, lineUp.formation.level.value);
    const master = generalOf(lineUp, this.isAttacker);
    const { x, y } = generalTile(this.formation, this.isAttacker);
    this.master = Object.assign(master, { id: this.ids.general, title, bornTileX: x, bornTileY: y });
    master.formation = this.soldierFormation;
    MapManager.getInstance().lockTile(x, y, master);
    return master;
  }

  /** Places as many soldiers as the general has brought. */
  deploy(): void {
    const count = Math.min(this.master?.getAtt(AttConst.ATTR_ARMY_NOW) ?? 0, MAX_SOLDIERS);
    for (const { x, y } of soldierTiles(this.formation, this.isAttacker)) {
      if (this.soldiers.length >= count) return;
      if (!MapManager.getInstance().checkTileCanMove(x, y)) continue;
      const soldier = this.makeSoldier({ x, y });
      if (soldier) this.enlist(soldier);
    }
  }

  /** The record of a further soldier, with the next id. None for a troop that the table lacks. */
  makeSoldier({ x, y }: Point, troopId = this.soldierType): LivethingVo | undefined {
    const troop = TroopManager.getInstance().getTroopConfigVo(troopId);
    if (!troop) return undefined;
    const soldier = new LivethingVo();
    soldier.isAttacker = this.isAttacker;
    Object.assign(soldier, { id: ++this.lastSoldierId, formation: this.soldierFormation, bornTileX: x, bornTileY: y });
    for (const [key, value] of this.soldierAttrs) soldier.setAtt(key, value);
    soldier.setSoldierBaseData(troop);
    return soldier;
  }

  /** False when the side is full or has this soldier already. */
  enlist(soldier: LivethingVo): boolean {
    if (this.soldiers.length >= MAX_SOLDIERS || this.soldiers.includes(soldier)) return false;
    MapManager.getInstance().lockTile(soldier.bornTileX, soldier.bornTileY, soldier);
    soldier.passiveSkillList = [...this.soldierPassiveSkills];
    this.soldiers.push(soldier);
    return true;
  }
}
