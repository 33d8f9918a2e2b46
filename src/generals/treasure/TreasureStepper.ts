import { Image } from '#core/lib/Image';
import { BagManager } from '#items/BagManager';
import { PropsVo } from '#items/PropsVo';
import { MoneyType } from '#protocol';
import { BaseContainer, type Cancellable } from '#ui/base/BaseContainer';
import { Message } from '#ui/base/Message';
import { MoneyUtil } from '#ui/util/MoneyUtil';
import { PropsGrid } from '#ui/widgets/PropsGrid';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { linkWord, word } from '../link/linkTexts';
import { TreasureManager } from './TreasureManager';

/** Between an upgrade's result and the next automatic request. */
const PAUSE_FRAMES = 25;
const BUTTON = { y: 150, width: 170 };

const treasure = () => TreasureManager.getInstance();

/** The material of the treasure's upgrade and its two buttons: once, or again and again until something stops it. */
export class TreasureStepper extends BaseContainer {
  stepButton: SimpleButton;
  autoButton: SimpleButton;
  private gImgAuto: Image;
  private gGridConsume: PropsGrid;
  private gIsAutoClick: boolean;
  private pause: Cancellable | undefined;

  protected override configUI(): void {
    this.gIsAutoClick = false;
    this.gGridConsume = this.add(new PropsGrid(), { x: 189 });
    this.stepButton = this.add(new SimpleButton('btnSkin_json.btn_2_png'), { ...BUTTON, x: 55 });
    this.stepButton.label = linkWord('stepOnce');
    this.autoButton = this.add(new SimpleButton(), { ...BUTTON, x: 265 });
    this.gImgAuto = this.autoButton.add(new Image(), { horizontalCenter: 0, verticalCenter: 0, touchable: false });
    this.onTap(this.stepButton, this.onClickStepHandler);
    this.onTap(this.autoButton, this.onClickAutoStepHandler);
  }

  protected override active(): void {
    this.listen(BagManager.getInstance(), BagManager.BAG_UPDATE, this.updateGrid);
    this.listen(treasure(), TreasureManager.UPDATE_TREASURE, this.updateGrid);
    this.listen(treasure(), TreasureManager.TREASURE_UP_RESULT, this.checkAutoStep);
    this.listen(treasure(), TreasureManager.TREASURE_AUTOBUY_UPDATE, ({ data }) => {
      // An upgrade that was still on its way may have reached the top behind the prompt.
      if (!treasure().nextConfigVo) return;
      this.setAuto(data.isAutoClick);
      this.request(1);
    });
    // The result that would carry it on is lost, and nothing that spends is sent again.
    this.onReturn(this.stopAuto);
    this.updateGrid();
  }

  protected override deActive(): void {
    this.gIsAutoClick = false;
    treasure().isPopAutoBuy = true;
  }

  private onClickStepHandler(): void {
    if (this.gIsAutoClick) Message.show(word('isSteppingAlready'));
    else this.checkBuy(false);
  }

  private onClickAutoStepHandler(): void {
    if (this.gIsAutoClick) this.stopAuto();
    else this.checkBuy(true);
  }

  private checkBuy(isAuto: boolean): void {
    const isAutoBuy = this.decidePayment(isAuto);
    if (isAutoBuy === undefined) return;
    this.setAuto(isAuto);
    this.request(isAutoBuy);
  }

  /** After every result, a refusal too. */
  private checkAutoStep(): void {
    const isAutoBuy = this.gIsAutoClick ? this.decidePayment(true) : undefined;
    this.pause?.cancel();
    this.setAuto(isAutoBuy !== undefined);
    if (isAutoBuy !== undefined) this.pause = this.startFrameTimer(PAUSE_FRAMES, () => this.request(isAutoBuy), 1);
  }

  /** 0 to pay from the bag, 1 to buy what is missing; nothing when no upgrade is to be asked for, or not yet. */
  private decidePayment(isAutoClick: boolean): 0 | 1 | undefined {
    const manager = treasure();
    const row = manager.curConfigVo;
    if (manager.checkCanStep()) return 0;
    if (!row || !manager.nextConfigVo) return undefined;
    const list = [new PropsVo().setAwardPackgeData({ tid: row.consumeTid, num: row.consumeCount })];
    const gold = manager.getNeedGold(list);
    if (gold === 0) return undefined;
    if (!manager.isPopAutoBuy)
      return MoneyUtil.judgeNeedMoneyCountByType(MoneyType.GOLD_COIN, gold, true) ? 1 : undefined;
    manager.emit(TreasureManager.OPEN_AUTO_BUY_PANEL, { list, isAutoClick });
    return undefined;
  }

  private request(isAutoBuy: 0 | 1): void {
    treasure().emit(TreasureManager.REQ_TREASURE_UP, { isAutoBuy });
  }

  private stopAuto(): void {
    this.setAuto(false);
  }

  private setAuto(isOn: boolean): void {
    this.gIsAutoClick = isOn;
    if (!isOn) this.pause?.cancel();
    this.updateBtnState();
  }

  private updateGrid(): void {
    const row = treasure().curConfigVo;
    if (row) {
      this.gGridConsume.setData(row.consumeTid, row.consumeCount);
      this.gGridConsume.updateTxtRb(true);
      this.gGridConsume.showNameLabel();
    }
    this.updateBtnState();
  }

  private updateBtnState(): void {
    const isOn = this.gIsAutoClick;
    this.autoButton.source = isOn ? 'btnSkin_json.btn_2_png' : 'btnSkin_json.btn_3_png';
    this.gImgAuto.source = isOn ? 'masterLink_json.treasure_6_png' : 'masterLink_json.treasure_4_png';
    const isPaidFromBag = treasure().checkCanStep();
    this.autoButton.setBubble(!isOn && isPaidFromBag);
    // Where gold pays, a second quick tap must not.
    this.stepButton.fastTaps = isPaidFromBag;
  }
}
