/*
 * Shows a won battle with a row of generals above the awards. `show` first has the base open and
 * empty the panel, then draws heads and awards from the message. The heads wait until the base's
 * entry animation calls `startResultTween`.
 */
import { type Box, Stage } from '#engine';
import { MasterManager } from '#generals/data/MasterManager';
import { PropsVo } from '#items/PropsVo';
import { SkillTips } from '#items/shared/SkillTips';
import type { M_BATTLE_CALC } from '#protocol';
import { FightEndHeadItem } from '../screens/result/FightEndHeadItem';
import { FightWinBasePanel } from './FightWinBasePanel';
import type { IFightResult } from './IFightResult';

const HEADS = { y: 252, step: 140 };

/** The win panel of every kind of battle that has none of its own: the generals' experience over the awards. */
export class FightEndPanel extends FightWinBasePanel implements IFightResult {
  private heads: FightEndHeadItem[];
  private awardBar: Box;

  override show(message: M_BATTLE_CALC): void {
    // Comes first because it runs `clean`, which would dispose of heads and awards drawn before
    // it.
    super.show(message);
    this.gCityType = message.cityType.value;
    this.gCityId = message.cityId;
    this.setHeads(message.generalList, message.generalExp);
    this.setAwardList(PropsVo.fromAwards(message.award));
    this.awardBar.visible = message.award.length > 0;
    SkillTips.close();
  }

  protected override configUI(): void {
    super.configUI();
    // Set here and not in an initializer: `configUI` runs within the base constructor, before this
    // class's initializers would.
    this.heads = [];
    this.gLine2.visible = false;
    this.awardBar = this.addAwardBar();
  }

  protected override startResultTween(): void {
    for (const head of this.heads) head.startResultTween();
    // The base allows closing at once, without waiting for the heads.
    super.startResultTween();
  }

  protected override clean(): void {
    super.clean();
    // `splice(0)` empties the list while handing out its heads, so a second `clean` disposes of
    // nothing twice.
    for (const head of this.heads.splice(0)) head.dispose();
  }

  private setHeads(generalIds: readonly number[], expGained: number): void {
    // Ids for which the manager has no general are dropped and leave no gap in the row.
    const generals = generalIds.flatMap((id) => MasterManager.getInstance().getMasterVoById(id) ?? []);
    // Centres the row: three heads span 2 * 140 plus one head's width, and half of what remains of
    // the design width is the left margin.
    const left = (Stage.DESIGN_WIDTH - FightEndHeadItem.WIDTH - (generals.length - 1) * HEADS.step) / 2;
    this.heads = generals.map((general, index) => {
      const head = this.gGroupBg.add(new FightEndHeadItem(), { x: Math.floor(left + index * HEADS.step), y: HEADS.y });
      head.setData(general, expGained);
      return head;
    });
  }
}
