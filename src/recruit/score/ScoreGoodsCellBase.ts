/*
 * Draws one offer of a score shop and lets the player exchange score for it. `setData` stores the
 * offer and redraws, and each update event of the family's manager redraws again, so the price
 * colour and the button picture follow the current score. A tap checks the score afresh, asks for
 * confirmation and then emits the request on that same manager. The cell changes no score itself.
 * Subclasses supply the family and the wording of the question.
 */
import { Image } from '#core/lib/Image';
import { PropsVo } from '#items/PropsVo';
import { Alert } from '#ui/base/Alert';
import { BaseContainer } from '#ui/base/BaseContainer';
import { Message } from '#ui/base/Message';
import { ColorUtil } from '#ui/util/ColorUtil';
import { StringUtil } from '#ui/util/StringUtil';
import { Label } from '#ui/widgets/Label';
import { PropsGrid } from '#ui/widgets/PropsGrid';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { stretched } from '#ui/widgets/stretched';
import type { SuperPubScoreAwardConfigVo } from '../data/SuperPubConfigVo';
import { SuperPubManagerBase } from '../data/SuperPubManagerBase';
import type { PubFamily } from '../PubFamily';
import { type Word, word } from '../pubTexts';

/** One goods of a super pub's score shop. */
export abstract class ScoreGoodsCellBase extends BaseContainer {
  private goods: SuperPubScoreAwardConfigVo | undefined;
  private masterType: number;
  private grid: PropsGrid;
  private nameLabel: Label;
  private priceLabel: Label;
  private button: SimpleButton;

  protected abstract get family(): PubFamily;

  protected abstract get question(): Word;

  get data(): SuperPubScoreAwardConfigVo | undefined {
    return this.goods;
  }

  setData(goods: SuperPubScoreAwardConfigVo, masterType: number): void {
    this.goods = goods;
    // Plays no part in the drawing; it only goes out with the exchange request.
    this.masterType = masterType;
    this.updateView();
  }

  protected override configUI(): void {
    this.set({ width: 185, height: 230 });
    this.add(stretched('card'), { percentWidth: 100, percentHeight: 100 });
    this.add(new Image('bgSkin_json.bg_11_png'), { x: 8, y: 8, width: 169, height: 28 });
    this.nameLabel = this.add(new Label(), { horizontalCenter: 0, y: 11, size: 22 });
    this.grid = this.add(new PropsGrid(), { horizontalCenter: 0, y: 35 });
    this.priceLabel = this.add(new Label(), { horizontalCenter: 0, y: 148, size: 22 });
    this.button = this.add(new SimpleButton(), { horizontalCenter: 0, y: 174, scale: 0.8 });
    this.onTap(this.button, this.exchange);
  }

  protected override active(): void {
    this.listen(this.family.superManager, SuperPubManagerBase.UPDATE_SUPER_PUB_DATA, this.updateView);
  }

  private updateView(): void {
    // The manager's update event may come before `setData` has given the cell an offer.
    if (!this.goods) return;
    const { tid, num, score } = this.goods;
    const item = new PropsVo(tid, num);
    // An exact match is enough: at a price of 100, a score of 100 gives green and 99 gives red.
    const canPay = this.family.superManager.score >= score;
    this.grid.setDataByPropVo(item);
    this.nameLabel.htmlText = StringUtil.getPropsName(item.colorName, 22);
    this.priceLabel.set({ text: word('price') + score, textColor: canPay ? ColorUtil.GREEN_NUM : ColorUtil.RED_NUM });
    // Only the picture turns grey. The button still takes taps, and `exchange` answers them with a
    // message.
    this.button.source = canPay ? 'btnTxtSkin_json.btn_rec_png' : 'btnTxtSkin_json.btn_rec_gray_png';
  }

  private exchange(): void {
    // Held in locals, so the answer to the question requests the offer that was asked about, even
    // if `setData` has given the cell another one meanwhile.
    const { goods, masterType } = this;
    const { superManager } = this.family;
    if (!goods) return;
    if (superManager.score < goods.score) {
      Message.show(word('scoreTooLow'));
      return;
    }
    Alert.ask({
      text: word(this.question, new PropsVo(goods.tid).colorName),
      okLabel: word('ok'),
      noLabel: word('cancel'),
      onOk: () => superManager.emit(SuperPubManagerBase.REQ_SUPER_PUB_SCORE_AWARD, { tid: goods.tid, masterType }),
    });
  }
}
