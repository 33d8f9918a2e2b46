/*
 * Shows one `CityTaxVo` as a card and turns a tap on its button into a request. New data redraws
 * the whole card, while a timer redraws just the waiting time. The button serves both kinds of
 * collection: `isFreeNow` decides its look, its label and the path that `collect` takes. The card
 * sends nothing to the server itself but emits `REQ_GET_AWARD` on the manager, and it changes when
 * new data is set.
 */
import { GameManager } from '#core/app/GameManager';
import { Image } from '#core/lib/Image';
import { ArrowDir } from '#guide/GuideShowVo';
import { GuideUtil } from '#guide/GuideUtil';
import { MoneyType } from '#protocol';
import { askUnlessMuted } from '#ui/base/askUnlessMuted';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import { Message } from '#ui/base/Message';
import { ColorUtil } from '#ui/util/ColorUtil';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import { MoneyUtil } from '#ui/util/MoneyUtil';
import { TimeUtil } from '#ui/util/TimeUtil';
import { Label } from '#ui/widgets/Label';
import { MoneyLine } from '#ui/widgets/MoneyLine';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { MUTED } from '../player/parts';
import { playerWord } from '../player/playerTexts';
import { AwardRow } from '../shared/AwardRow';
import { CityTaxConst } from './CityTaxConst';
import { CityTaxManager } from './CityTaxManager';
import type { CityTaxVo } from './CityTaxVo';

/** One kind of tax: what it gives, how often it can still be collected, and the button that does so. */
export class CityTaxItem extends BaseItemRenderer<CityTaxVo> {
  private ground: Image;
  private nameLabel: Label;
  private awards: AwardRow;
  private freeLabel: Label;
  private paidLabel: Label;
  private waitLabel: Label;
  private price: MoneyLine;
  private button: SimpleButton;

  /**
   * The tutorial's tap runs the same `collect` as an ordinary one, so both obey the same rules.
   */
  pointAtButton(): void {
    GuideUtil.pointAt(this.button, { arrowDir: ArrowDir.DOWN, touchCB: this.collect, touchCBThisObj: this });
  }

  protected override configUI(): void {
    this.width = 398;
    this.ground = this.add(new Image());
    this.nameLabel = this.add(new Label(), { y: 16, size: 26, horizontalCenter: 0 });
    this.awards = this.add(new AwardRow(), { y: 100, right: 22 });
    this.freeLabel = this.add(new Label(), { x: 36, y: 244, size: 22, textColor: MUTED });
    this.paidLabel = this.add(new Label(), { right: 36, y: 244, size: 22, textColor: MUTED });
    this.waitLabel = this.add(new Label(), { y: 276, size: 20, horizontalCenter: 0, textColor: ColorUtil.GREEN_NUM });
    this.price = this.add(new MoneyLine(), { x: 280, y: 316 });
    this.button = this.add(new SimpleButton('btnSkin_json.btn_3_png'), { x: 129, y: 304, width: 140 });
    this.onTap(this.button, this.collect);
  }

  protected override active(): void {
    this.startTimer(1, this.drawWait);
  }

  protected override dataChanged(): void {
    const { type, awardList, freeTime, costTime, gold, isFreeNow } = this.data;
    // The picture is named after the currency, not the kind of tax, so a new kind needs a card for
    // its `MoneyType` value.
    this.ground.source = `cityTax_json.card_${CityTaxConst.getMoneyTypeByType(type)}_png`;
    this.nameLabel.text = CityTaxConst.getTabNameByType(type);
    this.awards.setItems(awardList);
    this.freeLabel.htmlText = playerWord('taxFreeLeft', HtmlUtil.condition(freeTime, freeTime > 0));
    this.paidLabel.htmlText = playerWord('taxPaidLeft', HtmlUtil.condition(costTime, costTime > 0));
    this.price.setData('', MoneyType.GOLD_COIN, String(gold));
    // The price shows just when the next tap would cost gold: no free collection is ready and a
    // paid one is left.
    this.price.visible = !isFreeNow && costTime > 0;
    this.button.set({
      source: isFreeNow ? 'btnSkin_json.btn_3_png' : 'btnSkin_json.btn_2_png',
      label: playerWord(isFreeNow ? 'taxFree' : 'taxPaid'),
      gray: !isFreeNow && costTime === 0,
    });
    // Fills in the waiting time at once, without waiting for the timer's next turn.
    this.drawWait();
  }

  /** At 0 it waits for the server, which sends the list anew. */
  private drawWait(): void {
    const { freeTime, state } = this.data;
    // `state` is a point in time, not a duration: with 1000 against a client time of 940, 60
    // seconds are left. The lower bound keeps a passed time from showing as negative.
    const left = TimeUtil.seconds2Common(Math.max(0, state - GameManager.getInstance().clientTime));
    // Empty when no free collection is left to wait for, or when one is ready already.
    this.waitLabel.text = freeTime > 0 && state !== 0 ? playerWord('taxNextFree', left) : '';
  }

  /**
   * Takes the first case that fits: free, used up, or paid. The gold is checked before the
   * question is put, so a player who cannot pay is not asked to confirm.
   */
  private collect(): void {
    const { type, isFreeNow, costTime, gold } = this.data;
    const manager = CityTaxManager.getInstance();
    // Holds the kind read at the tap, so a confirmation given later still collects that kind even
    // if the card has new data by then.
    const request = () => manager.emit(CityTaxManager.REQ_GET_AWARD, type);
    if (isFreeNow) request();
    else if (costTime === 0) Message.show(playerWord('taxUsedUp'));
    else if (MoneyUtil.judgeNeedMoneyCountByType(MoneyType.GOLD_COIN, gold)) {
      const text = playerWord('taxAsk', gold, CityTaxConst.getTabNameByType(type));
      // `todayNoTips` is passed by name: it is the field of the manager that holds the player's
      // wish not to be asked again.
      askUnlessMuted(text, manager, 'todayNoTips', request, { checkLabel: playerWord('doNotAsk') });
    }
  }
}
