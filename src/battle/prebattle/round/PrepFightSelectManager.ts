import { singleton } from '#core/lib/singleton';
import { Emitter, eventType } from '#engine';
import { MasterManager } from '#generals/data/MasterManager';
import { MasterVo } from '#generals/data/MasterVo';
import type { BattleMasterDataSocketVo, M_BATTLE_READY } from '#protocol';
import { PrepFightBattleConst } from '../PrepFightBattleConst';

/** Against other players, who comes next is a secret. */
const HIDDEN_DEFENDER_KINDS: readonly number[] = [
  PrepFightBattleConst.BATTLE_TYPE_ARENA,
  PrepFightBattleConst.BATTLE_TYPE_DEFENSE,
];

/** The coming round of a battle: both line-ups as the server last told them, and the general chosen to fight it. */
export class PrepFightSelectManager extends Emitter {
  static readonly EVENT_PREP_FIGHT_UPDATE = eventType('EVENT_PREP_FIGHT_UPDATE');

  /** The attacker of the round; 0 for none. It lasts from round to round. */
  selectId = 0;
  currType = 0;
  currCityId = 0;
  /** The defender of the round; 0 while it is hidden. */
  defenseMasterId = 0;
  attackAdviserSkillId = 0;
  defenAdviserSkillId = 0;
  /** Battle copies, not the roster's records. */
  attMasterList: readonly MasterVo[] = [];
  defenseList: readonly MasterVo[] = [];

  static getInstance(): PrepFightSelectManager {
    return singleton(PrepFightSelectManager);
  }

  parseBattleReadyMsg(message: M_BATTLE_READY): void {
    this.currType = message.cityType.value;
    this.currCityId = message.cityId;
    this.defenseMasterId = HIDDEN_DEFENDER_KINDS.includes(this.currType) ? 0 : message.defMasterTid;
    this.attackAdviserSkillId = message.attCounsellorSkillId;
    this.defenAdviserSkillId = message.defCounsellorSkillId;
    this.attMasterList = message.attList.map(battleCopyOf).map(completeFromRoster);
    this.defenseList = message.defenseList.map(battleCopyOf);
    this.setDefualtSelect();
    this.emit(PrepFightSelectManager.EVENT_PREP_FIGHT_UPDATE);
  }

  /** Keeps the choice while that general can fight; else takes the first who can. */
  setDefualtSelect(): void {
    if (this.getAttMasterStateById(this.selectId) !== 0) return;
    this.selectId = this.attMasterList.find(({ battleState }) => battleState !== 0)?.id ?? this.selectId;
  }

  /** 0 for a general who can fight no more, or is not in the line-up. */
  getAttMasterStateById(id: number): number {
    return this.attMasterList.find((general) => general.id === id)?.battleState ?? 0;
  }
}

function battleCopyOf(info: BattleMasterDataSocketVo): MasterVo {
  const copy = new MasterVo();
  copy.setBattleData(info);
  return copy;
}

function completeFromRoster(copy: MasterVo): MasterVo {
  const owned = MasterManager.getInstance().getMasterVoById(copy.id);
  if (!owned) return copy;
  const { level, awakenLv, stepLvl, curTroopId, curFormationId, colorLvl } = owned;
  return Object.assign(copy, { level, awakenLv, stepLvl, curTroopId, curFormationId, colorLvl });
}
