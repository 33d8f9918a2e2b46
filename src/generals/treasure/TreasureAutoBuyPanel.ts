/*
 * Asks the player to agree to buying missing material with gold. `setData` shows the shortage and
 * the price and keeps the request; `consent` checks the gold and then emits an event on the
 * manager, so the upgrade itself is carried on elsewhere. The tick box lets the player turn off
 * the question for later purchases.
 */
import { BagManager } from '#items/BagManager';
import type { PropsVo } from '#items/PropsVo';
import { MoneyType } from '#protocol';
import { PopPanel } from '#ui/base/PopPanel';
import { MoneyUtil } from '#ui/util/MoneyUtil';
import { CheckBox } from '#ui/widgets/CheckBox';
import { Label } from '#ui/widgets/Label';
import { MoneyLine } from '#ui/widgets/MoneyLine';
import { PropsGrid } from '#ui/widgets/PropsGrid';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { linkWord, word } from '../link/linkTexts';
import { TreasureManager } from './TreasureManager';

/** Asks before gold is spent on the material that an upgrade of the treasure lacks. */
export class TreasureAutoBuyPanel extends PopPanel {
  /**
   * Kept only to be handed back with the consent, so that the listener knows which kind of upgrade
   * was interrupted.
   */
  private isAutoClick: boolean;
  private list: readonly PropsVo[];
  private question: Label;
  private cell: PropsGrid;
  private price: MoneyLine;
  private unasked: CheckBox;

  constructor() {
    super('', true, 2, 1);
    this.setSize(616, 440);
    this.setTitle(linkWord('buyTitle'), true);
    this.setInnerBg(569, 256);
  }

  /** After `open`. The list holds the one item that an upgrade takes. */
  setData(isAutoClick: boolean, list: readonly PropsVo[]): void {
    // Only the first entry is shown, and it has to exist: an empty list would throw here.
    const [{ tid, count, colorName }] = list;
    const gold = TreasureManager.getInstance().getNeedGold(list);
    this.isAutoClick = isAutoClick;
    this.list = list;
    // The panel is reused, so a tick from an earlier opening is taken away.
    this.unasked.onlySelected = false;
    // Names what is lacking and not what is needed: with 10 required and 7 in the bag it says 3.
    this.question.htmlText = linkWord('shortBy', colorName, count - BagManager.getInstance().getPropsCountByTid(tid));
    this.cell.setData(tid, count);
    this.cell.updateTxtRb(true);
    this.price.setPrice(MoneyUtil.getMoneyTidByType(MoneyType.GOLD_COIN), gold, linkWord('price'));
  }

  protected override configUI(): void {
    this.question = this.add(new Label(), { horizontalCenter: 0, y: 104, size: 24 });
    this.cell = this.add(new PropsGrid(), { x: 170, y: 150 });
    this.price = this.add(new MoneyLine(24), { x: 304, y: 188 });
    this.unasked = this.add(new CheckBox(linkWord('buyUnasked')), { horizontalCenter: 0, y: 278 });
    // Both buttons differ only in picture, text and x, so one helper places them in the same row.
    const button = (picture: string, label: string, x: number) =>
      this.add(new SimpleButton(picture), { x, y: 350, width: 160, label });
    this.onTap(button('btnSkin_json.btn_2_png', word('cancel'), 108), this.close);
    this.onTap(button('btnSkin_json.btn_3_png', word('ok'), 348), this.consent);
  }

  private consent(): void {
    const treasure = TreasureManager.getInstance();
    // Closes before the check, so the dialog is gone even if the gold does not suffice.
    this.close();
    // The price is asked for anew and not taken from the label, as it may have changed while the
    // dialog was open.
    if (!MoneyUtil.judgeNeedMoneyCountByType(MoneyType.GOLD_COIN, treasure.getNeedGold(this.list), true)) return;
    // Reached only when the gold suffices: a tick on a failed purchase, or on a cancelled one,
    // does not turn off the question.
    if (this.unasked.selected) treasure.isPopAutoBuy = false;
    treasure.emit(TreasureManager.TREASURE_AUTOBUY_UPDATE, { isAutoClick: this.isAutoClick });
  }
}
