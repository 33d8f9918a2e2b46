/*
 * Shows one row of the level-up list, which holds either an experience item or a link, never both.
 * `setPropsData` and `setLink` choose the content, and `setContent` switches the visible half and
 * the height. Rows come from a pool through `getMasterLvlUpItem` and go back through `dispose`. A
 * press on the use button runs `feed`, which checks the limits, may ask the player first, and then
 * emits the request to use items; the row's count follows from the bag's update event.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { SoundUtil } from '#core/lib/SoundUtil';
import { Box, GameTouch } from '#engine';
import { BagManager } from '#items/BagManager';
import type { PropsGetVo } from '#items/PropsGetVo';
import { PropsVo } from '#items/PropsVo';
import { Alert } from '#ui/base/Alert';
import { BaseContainer } from '#ui/base/BaseContainer';
import { Message } from '#ui/base/Message';
import { ColorUtil } from '#ui/util/ColorUtil';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import { OpenLinkUtil } from '#ui/util/OpenLinkUtil';
import { CellPools } from '#ui/widgets/cell/CellPools';
import { Label } from '#ui/widgets/Label';
import { PropsBaseGrid } from '#ui/widgets/PropsBaseGrid';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { stretched } from '#ui/widgets/stretched';
import { MasterManager } from '../../data/MasterManager';
import { MasterFlagManager } from '../../flags/MasterFlagManager';
import { word } from '../panelTexts';

/** A row of the level-up view: one kind of experience item with its use button, or a link to where such items are. */
export class MasterLvlUpItem extends BaseContainer {
  useButton: SimpleButton;
  private itemGroup: Box;
  private cell: PropsBaseGrid;
  private nameLabel: Label;
  private countLabel: Label;
  private desLabel: Label;
  private linkLabel: Label;
  private masterId: number;
  /**
   * At most one of `item` and `link` is set; both are undefined while the row lies in the pool.
   */
  private item: PropsVo | undefined;
  private link: PropsGetVo | undefined;

  static getMasterLvlUpItem(): MasterLvlUpItem {
    return CellPools.of(MasterLvlUpItem).take();
  }

  setPropsData(tid: number, masterId: number): void {
    const item = new PropsVo(tid);
    // Must come before `updateCount`, which does nothing without an item.
    this.setContent(item, undefined);
    this.masterId = masterId;
    this.cell.setDataByPropVo(item);
    this.nameLabel.htmlText = item.colorName;
    this.desLabel.htmlText = item.des;
    // The count stands 12 to the right of the name, so it is placed after the name has its text
    // and width.
    this.countLabel.x = this.nameLabel.x + this.nameLabel.width + 12;
    this.updateCount();
  }

  setLink(link: PropsGetVo): void {
    this.setContent(undefined, link);
    this.linkLabel.htmlText = HtmlUtil.hrefAndU(link.name, link.uiCode, ColorUtil.GREEN_STR);
  }

  /**
   * Gives the row back to the pool for another use. Clearing item and link makes a late bag event
   * or tap on it do nothing.
   */
  override dispose(): void {
    this.removeFromParent();
    this.setContent(undefined, undefined);
    CellPools.release(this);
  }

  protected override configUI(): void {
    this.width = 520;
    this.add(stretched('card'), { percentWidth: 100, percentHeight: 100 });
    const group = this.add(new Box());
    this.itemGroup = group;
    this.cell = group.add(new PropsBaseGrid(), { x: 8, y: 7, scale: 0.86, showMinCount: 0 });
    this.nameLabel = group.add(new Label(), { x: 114, y: 16, size: 24 });
    this.countLabel = group.add(new Label(), { y: 18, size: 22 });
    this.desLabel = group.add(new Label(), {
      x: 114,
      y: 52,
      width: 262,
      size: 18,
      lineSpacing: 4,
      textColor: 0xa58d70,
    });
    this.useButton = group.add(new SimpleButton('btnSkin_json.btn_3_png', word('use')));
    this.useButton.set({ x: 385, y: 25, width: 130, height: 61, playClickSound: false });
    // Not touchable, so that the tap goes to the row, which opens the link over its whole area.
    this.linkLabel = this.add(new Label(), { horizontalCenter: 0, verticalCenter: 0, size: 24, touchable: false });
    // Reacts when the finger goes down, without waiting for its release.
    this.useButton.addEventListener(GameTouch.BEGIN, this.useItems, this);
    this.onTap(this, () => this.link && OpenLinkUtil.open(this.link.uiCode));
  }

  protected override active(): void {
    this.listen(BagManager.getInstance(), BagManager.BAG_UPDATE, this.updateCount);
    this.listenBus(EventName.CHANGE_MASTER_EXP, ({ data }) => {
      // Link rows stay silent, and so do rows that serve another general.
      if (this.item && data.masterId === this.masterId) SoundUtil.playEffectSound('10007');
    });
  }

  private setContent(item: PropsVo | undefined, link: PropsGetVo | undefined): void {
    this.item = item;
    this.link = link;
    this.itemGroup.visible = item !== undefined;
    this.linkLabel.visible = link !== undefined;
    // `MasterLvlUpSubView` sizes its list by these heights.
    this.height = item ? 110 : 70;
  }

  private updateCount(): void {
    if (!this.item) return;
    const count = BagManager.getInstance().getPropsCountByTid(this.item.tid);
    // The row's own `PropsVo` was made from the kind alone, so the held amount is copied into it
    // at each bag update.
    this.item.count = count;
    this.countLabel.set({ text: `x${count}`, textColor: count > 0 ? ColorUtil.WHITE_NUM : ColorUtil.RED_NUM });
    // Grey is only a look here: a press still reaches `feed`, which then tells the player why
    // nothing is used.
    this.useButton.gray = count === 0;
  }

  private useItems(): void {
    if (this.item) feed(this.masterId, this.item.tid);
  }
}

/**
 * Uses as many as fill the level, or else all that are held. `isAgreed`: the player accepts the loss. By then earlier
 * presses may have been answered, so all is counted anew.
 */
function feed(userId: number, tid: number, isAgreed = false): void {
  // Looked up at each call, so an answer given later works with the general's present level and
  // experience.
  const general = MasterManager.getInstance().getMasterVoById(userId);
  if (!general || general.isPreData) return;
  const { level, exp, maxExp, maxLvllimit, awakenLv, lvlUpLimit } = general;
  const needed = MasterFlagManager.getInstance().getLvlUpConsumeNum(userId, tid);
  // Without a positive `needed`, all that is held is used.
  const count = needed > 0 ? needed : BagManager.getInstance().getPropsCountByTid(tid);
  // Asks only before the last level, where what goes beyond it is lost. With 500 per item, 3
  // needed and 1250 missing, 1500 > 1250 wastes some; 2 items for 1000 missing fit exactly and are
  // not questioned.
  const wastesExp = level + 1 >= maxLvllimit && needed * new PropsVo(tid).effectList[0] > maxExp - exp;
  // The refusals come before the question, so the player is not asked about a loss when nothing
  // could be used anyway.
  if (awakenLv < lvlUpLimit) Message.show(word('needsAwakening', lvlUpLimit));
  else if (level >= maxLvllimit) Message.show(word('atLevelLimit'));
  else if (count === 0) Message.show(word('tooFewItems'));
  else if (wastesExp && !isAgreed) {
    // Runs all the checks again with the consent given; only the question itself is skipped.
    const onOk = () => feed(userId, tid, true);
    Alert.ask({ text: word('askWasteExp'), okLabel: word('ok'), noLabel: word('cancel'), onOk });
  } else GameDispatcher.getInstance().emit(EventName.USE_PROP_BY_TID, { tid, userId, count, isJumpView: false });
}
