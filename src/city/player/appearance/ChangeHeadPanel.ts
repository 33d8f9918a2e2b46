/*
 * Lists the player's generals, one for each base general, and asks for the head of the one tapped
 * last. A tap on a cell only stores its `tid`; the confirm button sends it out on the game's
 * dispatcher. The list is rebuilt on each activation, so generals gained since then appear.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { Image } from '#core/lib/Image';
import { UpQualityManager } from '#generals/data/growth/UpQualityManager';
import { MasterManager } from '#generals/data/MasterManager';
import type { MasterVo } from '#generals/data/MasterVo';
import { BaseContainer } from '#ui/base/BaseContainer';
import { ZorScroller } from '#ui/base/ZorScroller';
import { Label } from '#ui/widgets/Label';
import { confirmButton } from '../parts';
import { word } from '../playerTexts';
import { ChangeHeadItem } from './ChangeHeadItem';

const NO_CHOICE = -1;

/** The page on which the player takes the head of one of the generals. */
export class ChangeHeadPanel extends BaseContainer {
  private list: ZorScroller<ChangeHeadItem>;
  private chosenTid: number;

  /** Heads have no choice made beforehand. */
  selectTo(_data?: number): void {}

  protected override configUI(): void {
    this.chosenTid = NO_CHOICE;
    this.list = this.add(new ZorScroller(ChangeHeadItem, 784, 294), { x: 58, y: 132 });
    this.list.setClickItemCall(this, (index) => {
      // The index counts in the sorted list as shown, so the general is looked up there and not in
      // the roster.
      this.chosenTid = this.list.items[index].tid;
    });
    this.add(new Image('bgSkin_json.bg_15_png'), { x: 32, y: 432, width: 784 });
    const hint = new Label(word('recruitForHeads'));
    this.add(hint, { x: 32, y: 438, width: 784, size: 22, textColor: 0x8799b4, textAlign: 'center' });
    this.onTap(this.add(confirmButton(), { x: 356, y: 482 }), () => {
      GameDispatcher.getInstance().emit(EventName.REQ_CHANGE_HEAD, { head: this.chosenTid });
    });
  }

  protected override active(): void {
    const roster = MasterManager.getInstance();
    // Several generals can share a base, and the first one met in the dictionary stands for them
    // all. If two entries both give base 10, the second finds the key taken and is left out.
    const byBase = new Map<number, MasterVo>();
    for (const general of roster.getMasterDic().values()) {
      const baseTid = UpQualityManager.getInstance().getBaseTidByTargetTid(general.tid);
      if (!byBase.has(baseTid)) byBase.set(baseTid, general);
    }
    this.list.dataProvider = [...byBase.values()].sort(roster.sortTabListFunc);
  }
}
