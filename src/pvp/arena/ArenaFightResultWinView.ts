/*
 * Shows the arena's victory in two stages. First show fills the panel from the battle message and
 * puts the old rank in the number; then startResultTween gives it the new one. The heads of the
 * generals are collected as they are made, so that clean can dispose of them.
 */
import { FightWinBasePanel } from '#battle/shared/FightWinBasePanel';
import { placeInRow } from '#battle/shared/generalRow';
import type { IFightResult } from '#battle/shared/IFightResult';
import { Image } from '#core/lib/Image';
import { type Box, Row, Scroller } from '#engine';
import { MasterManager } from '#generals/data/MasterManager';
import { HeadMode, MasterHeadGrid } from '#generals/shared/MasterHeadGrid';
import { PropsVo } from '#items/PropsVo';
import type { M_BATTLE_CALC } from '#protocol';
import { NumberSlotMachine } from '#ui/widgets/NumberSlotMachine';
import { ArenaManager } from './ArenaManager';

const STRIP = { x: 219, y: 240, width: 818, height: 168 };
const RANK_Y = 186;

/** The arena's victory: the player's rank rolls to the new one, over the generals who fought and the awards. */
export class ArenaFightResultWinView extends FightWinBasePanel implements IFightResult {
  private rankLine: Row;
  private rank: NumberSlotMachine;
  private sameRank: Image;
  private strip: Scroller;
  private heads: MasterHeadGrid[];
  private awardBar: Box;
  private newRank: number;

  override show(message: M_BATTLE_CALC): void {
    super.show(message);
    this.gCityType = message.cityType.value;
    this.gCityId = message.cityId;
    // The first argument is the new rank. When it is missing or 0, the rank row gives way to the
    // image at the same height.
    this.newRank = message.args.at(0) ?? 0;
    this.rankLine.visible = this.newRank > 0;
    this.sameRank.visible = !this.rankLine.visible;
    // The arena has not been asked anew, so this is still the rank before the fight.
    if (this.newRank > 0) this.rank.setValue(ArenaManager.getInstance().myRank, 1, false);
    this.showGenerals(message.generalList);
    this.setAwardList(PropsVo.fromAwards(message.award));
    this.awardBar.visible = message.award.length > 0;
  }

  protected override configUI(): void {
    super.configUI();
    this.heads = [];
    this.gLine1.visible = false;
    // Just below the strip of generals, which ends at 240 + 168 = 408.
    this.gLine2.y = 420;
    this.rankLine = this.gContentGp.add(new Row({ gap: 2, align: 'center' }), { x: 400, y: RANK_Y });
    this.rankLine.add(new Image('fightResultSkin_json.fightResult_4_png'));
    this.rank = this.rankLine.add(new NumberSlotMachine());
    this.rankLine.add(new Image('fightResultSkin_json.fightResult_5_png'));
    this.sameRank = this.gContentGp.add(new Image('fightResultSkin_json.fightResult_7_png'), { x: 520, y: RANK_Y });
    this.strip = this.gContentGp.add(new Scroller(), { ...STRIP, scrollPolicyH: 'off', touchEnabled: false });
    this.awardBar = this.addAwardBar();
  }

  protected override startResultTween(): void {
    // The number still holds the rank set in show: from 120 to 95, say, it starts at 120 and is
    // given 95 here.
    if (this.newRank > 0) this.rank.setValue(this.newRank);
    super.startResultTween();
  }

  protected override clean(): void {
    super.clean();
    // Taking the heads out of the list keeps a second clean from disposing of them again.
    for (const head of this.heads.splice(0)) head.dispose();
  }

  /**
   * Adds to the heads already there, so clean must run between two results.
   */
  private showGenerals(ids: readonly number[]): void {
    for (const [index, id] of ids.entries()) {
      const general = MasterManager.getInstance().getMasterVoById(id);
      // A general missing from the roster is skipped but keeps his place: if the third of five is
      // unknown, the others stay at 0, 1, 3 and 4, with a gap between.
      if (!general) continue;
      const x = placeInRow(index, ids.length);
      const head = this.strip.content.add(MasterHeadGrid.getMasterHeadGrid(), { x, y: 25 });
      this.heads.push(head);
      head.show(id, HeadMode.OWN_LEVEL);
      head.showName(-25);
      head.changeName(general.fullName);
    }
  }
}
