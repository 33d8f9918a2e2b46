/*
 * Renders one stage of an emergency and offers its fight. The look follows from two questions,
 * whether the stage is passed and whether the one before it is; both are worked out on demand from
 * the row data and SuddenManager. The fight method asks them again on a tap, so the button's look
 * is not what holds a player back.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { Image } from '#core/lib/Image';
import { MasterHeadGrid } from '#generals/shared/MasterHeadGrid';
import { PrepFightBattleConst } from '#protocol';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import { Message } from '#ui/base/Message';
import { ZorScroller } from '#ui/base/ZorScroller';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { SuddenManager, type SuddenStage } from './SuddenManager';
import { SuddenPropsGrid } from './SuddenPropsGrid';
import { word } from './suddenTexts';

const NAME_Y = 106;

/** One stage of an emergency: its first defender, its drops, and the fight. */
export class SuddenDupItem extends BaseItemRenderer<SuddenStage> {
  fightButton: SimpleButton;
  private head: MasterHeadGrid;
  private drops: ZorScroller<SuddenPropsGrid>;
  private stamp: Image;

  private get isPassed(): boolean {
    return this.data.state === SuddenManager.PASSED;
  }

  private get isReached(): boolean {
    const { preId } = this.data.row;
    // A stage without a predecessor is open at once. Otherwise the predecessor must be passed; one
    // that belongs to no running emergency has state 0 and so keeps this stage waiting.
    return preId <= 0 || SuddenManager.getInstance().getSuddenDupStateById(preId) === SuddenManager.PASSED;
  }

  protected override configUI(): void {
    this.set({ width: 676, height: 148 });
    this.add(new Image('suddenSkin_json.itemBg_png'));
    this.head = this.add(new MasterHeadGrid(), { x: 24, y: 7 });
    this.drops = this.add(new ZorScroller(SuddenPropsGrid, 338, 130, -12, 0, 'columns'), { x: 160, y: 14 });
    this.drops.scrollPolicyV = 'off';
    const button = new SimpleButton('btnSkin_json.btn_3_png', word('fight'));
    this.fightButton = this.add(button, { x: 514, y: 44, width: 140, height: 61 });
    this.stamp = this.add(new Image('suddenSkin_json.haspass_png'), { x: 526, y: 34, scale: 1.2 });
    this.onTap(button, this.fight);
  }

  protected override dataChanged(): void {
    const { firstGuard, name, showDrop } = this.data.row;
    const { isPassed, isReached } = this;
    if (firstGuard) this.head.show(firstGuard);
    else this.head.reset();
    this.head.showName(NAME_Y);
    // The head is captioned with the stage's name from its row.
    this.head.changeName(name);
    this.drops.dataProvider = showDrop;
    this.stamp.visible = isPassed;
    // A passed stage shows the stamp in place of the button, an open one a button with a bubble,
    // and a waiting one a gray button that still takes taps, so that fight can tell the player
    // why.
    this.fightButton.set({ visible: !isPassed, gray: !isReached });
    this.fightButton.setBubble(!isPassed && isReached);
  }

  private fight(): void {
    // The stage's id travels as cityId; the battle type is what marks it as an emergency's stage.
    const opening = { cityId: this.data.row.id, battleType: PrepFightBattleConst.BATTLE_TYPE_SUDDEN };
    if (this.isPassed) Message.show(word('alreadyPassed'));
    else if (!this.isReached) Message.show(word('earlierFirst'));
    else GameDispatcher.getInstance().emit(EventName.OPEN_PREP_FIGHT_SELECT_PANEL, opening);
  }
}
