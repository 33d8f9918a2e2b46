/*
 * Gives the AI factory its two makers: soldiers each get a fresh controller, and a general's is
 * picked from its data, the guide and the kind of battle.
 */
import { GuideConst } from '#guide/GuideConst';
import { GuideManager } from '#guide/GuideManager';
import { PrepFightBattleConst } from '#protocol';
import { FightManager } from '../FightManager';
import type { LivethingVo } from '../field/LivethingVo';
import { AIFactory } from './aiFactory';
import { GuideAttackMasterAI } from './generals/GuideAttackMasterAI';
import { MasterAI } from './generals/MasterAI';
import { SubMasterAICtrl } from './generals/SubMasterAICtrl';
import { WorldBossAICtrl } from './generals/WorldBossAICtrl';
import type { ILivethingAICtrl } from './ILivethingAICtrl';
import { SoldierAICtrl } from './SoldierAICtrl';

function masterAI(vo: LivethingVo): ILivethingAICtrl {
  // The order decides: a sub-master keeps its own controller even during the guide, and the guide
  // goes before a boss fight.
  if (vo.isSubMaster) return new SubMasterAICtrl();
  if (GuideManager.getInstance().checkNeedGuide(GuideConst.GUIDE_INDEX_0)) return new GuideAttackMasterAI();
  const isBossFight = FightManager.getInstance().cityType === PrepFightBattleConst.BATTLE_TYPE_WORLD_BOSS;
  // In a boss fight the attacker still gets the ordinary choice.
  return isBossFight && !vo.isAttacker ? new WorldBossAICtrl() : MasterAI.getMasterAI(vo);
}

export function installAI(): void {
  AIFactory.getInstance().install({ soldierAI: () => new SoldierAICtrl(), masterAI });
}
