/*
 * Shows a lost battle and, when the panel is deactivated, ends a guide that was leading through
 * that kind of battle. `show` lets the base open the panel and pick the links, then stores the
 * battle's kind and city and moves the parts to this layout. The stored kind serves twice: for the
 * message that the fight is over, and in `closeGuide` to look up the functions concerned.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { FunctionOpenConst } from '#guide/FunctionOpenConst';
import { GuideManager } from '#guide/GuideManager';
import { GuideDupExpeditionView } from '#guide/shared/GuideDupExpeditionView';
import { SkillTips } from '#items/shared/SkillTips';
import { type M_BATTLE_CALC, PrepFightBattleConst } from '#protocol';
import { FightFailBasePanel } from './FightFailBasePanel';
import type { IFightResult } from './IFightResult';

const LINKS_Y = 400;

/** The functions whose guides end with a battle of that kind, also with a lost one. */
const GUIDED_FUNCTIONS: Record<number, readonly number[] | undefined> = {
  [PrepFightBattleConst.BATTLE_TYPE_DUP]: [
    FunctionOpenConst.FUNOPEN_DUP_EXP,
    FunctionOpenConst.FUNOPEN_DUP_MONEY,
    FunctionOpenConst.FUNOPEN_DUP_DAN,
  ],
  [PrepFightBattleConst.BATTLE_TYPE_DUP_STEP]: [FunctionOpenConst.FUNOPEN_DUP_STEP],
  [PrepFightBattleConst.BATTLE_TYPE_GENERAL]: [FunctionOpenConst.FUNOPEN_DUP_GENERAL],
  [PrepFightBattleConst.BATTLE_TYPE_HERO]: [FunctionOpenConst.FUNOPEN_DUP_HERO],
  [PrepFightBattleConst.BATTLE_TYPE_DUP_EXPEDITION]: [FunctionOpenConst.FUNOPEN_DUP_EXPEDITION],
};

/** The defeat panel of every kind of battle that has none of its own. */
export class FightEndFailPanel extends FightFailBasePanel implements IFightResult {
  override show(message: M_BATTLE_CALC): void {
    super.show(message);
    this.gCityType = message.cityType.value;
    this.gCityId = message.cityId;
    this.setWord('fightResultSkin_json.fightResult_11_png', 280);
    // The base's `show` has just rebuilt `gIconList`, so this must come after it. Only `y`
    // changes; the centred spacing in `x` stays.
    for (const icon of this.gIconList) icon.y = LINKS_Y;
    SkillTips.close();
  }

  protected override configUI(): void {
    super.configUI();
    // The divider sits at y 420, where it would cross the links that start at 400 here.
    this.gLine1.visible = false;
  }

  protected override deActive(): void {
    super.deActive();
    this.closeGuide();
  }

  private closeGuide(): void {
    const guide = GuideManager.getInstance();
    // A kind without an entry yields `undefined` and leaves the guide alone; otherwise one
    // matching function of the list is enough.
    if (!GUIDED_FUNCTIONS[this.gCityType]?.some((funId) => guide.checkGuideByFunId(funId))) return;
    GameDispatcher.getInstance().emit(EventName.SEND_NOMAL_GUIDE_ID, { finishId: 0 });
    if (this.gCityType === PrepFightBattleConst.BATTLE_TYPE_DUP_EXPEDITION) GuideDupExpeditionView.show(false);
  }
}
