/*
 * Draws one exchange in the list and lets the player choose how often to make it. Each new piece
 * of data redraws the whole cell from the entry's state: either the stepper and button show, or a
 * text saying why the exchange is refused. A tap only emits an event on the exchange manager,
 * whose controller does the sending.
 */
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import { ZorScroller } from '#ui/base/ZorScroller';
import { ColorUtil } from '#ui/util/ColorUtil';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import { Label } from '#ui/widgets/Label';
import { NumberStepper } from '#ui/widgets/NumberStepper';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { stretched } from '#ui/widgets/stretched';
import { NationalExchangeGrid } from '../../../holiday/exchange/NationalExchangeGrid';
import { WeekGiftPropsGrid } from '../../../shared/WeekGiftPropsGrid';
import { DupGeneralActExchangeBaseManager } from './DupGeneralActExchangeBaseManager';
import { type DupGeneralActExchangeConfigVo, ExchangeState } from './DupGeneralActExchangeConfigVo';
import type { ExchangeCopy } from './ExchangeRow';
import { word } from './exchangeTexts';

const SIZE = { width: 411, height: 236 };
/** The half beside the needed items. */
const RIGHT = { x: 214, width: 190 };
/** A stepper begins with room for a button that is not shown here. */
const STEPPER = { x: RIGHT.x - 82, y: 36, width: 267 };

/** The list cell of an exchange: what it takes and gives, and how many times are wanted. */
export class DupGeneralActExchangeItem extends BaseItemRenderer<DupGeneralActExchangeConfigVo> {
  /**
   * `declare` creates no field, so nothing here overwrites the value that forCopy supplies.
   */
  declare readonly copy: ExchangeCopy;
  private needs: ZorScroller<NationalExchangeGrid>;
  private awards: ZorScroller<WeekGiftPropsGrid>;
  private leftLabel: Label;
  private refusal: Label;
  private stepper: NumberStepper;
  private button: SimpleButton;
  /** The entry that the chosen number belongs to. */
  private chosenId: number;

  protected override configUI(): void {
    // No entry is remembered yet, so the first one with another id sets the stepper to 1.
    this.chosenId = 0;
    this.set(SIZE);
    this.add(stretched('card'), { ...SIZE, alpha: 0.6 });
    this.needs = this.add(new ZorScroller(NationalExchangeGrid, 204, 110, 0, 0, 'columns'), { x: 6, y: 8 });
    this.needs.scrollPolicyV = 'off';
    // The 12 taken from the width leaves 6 on either side.
    this.add(stretched('field'), { x: 6, y: 134, width: SIZE.width - 12, height: 96 });
    this.awards = this.add(new ZorScroller(WeekGiftPropsGrid, 388, 110, 16, 0, 'columns'), { x: 12, y: 130 });
    this.awards.scrollPolicyV = 'off';
    this.leftLabel = this.add(new Label(), { ...RIGHT, y: 12, size: 20, textAlign: 'center' });
    this.refusal = this.add(new Label(), { ...RIGHT, y: 66, size: 22, textAlign: 'center', wordWrap: true });
    this.refusal.textColor = ColorUtil.RED_NUM;
    // Runs from 214 - 82 = 132 to 399, so it reaches under the needed items' half.
    this.stepper = this.add(new NumberStepper(STEPPER.width), { x: STEPPER.x, y: STEPPER.y });
    // 37 is about half of what the button's width of 115 leaves of 190, which centres it in the
    // right half.
    this.button = this.add(new SimpleButton('btnTxtSkin_json.btn_exchange_png'), { x: RIGHT.x + 37, y: 76 });
    this.button.set({ width: 115, height: 54 });
    // The entry and the number are read at the tap, so this one listener serves whatever entry the
    // cell shows by then.
    this.onTap(this.button, () =>
      this.copy.Exchange.getInstance().emit(DupGeneralActExchangeBaseManager.REQ_EXCHANGE, {
        id: this.data.id,
        times: this.stepper.value,
      }),
    );
  }

  protected override dataChanged(): void {
    const { id, consumeList, awardList, exchangesLeft, totalExchangeNum, state, maxTimes } = this.data;
    this.needs.replaceAllDataProvider(consumeList);
    this.awards.replaceAllDataProvider(awardList);
    // With 5 exchanges allowed and 2 made, the text is given 3 and 5.
    this.leftLabel.htmlText = HtmlUtil.condition(word('left', exchangesLeft, totalExchangeNum), exchangesLeft > 0);
    const isPossible = state === ExchangeState.POSSIBLE;
    this.refusal.visible = !isPossible;
    this.refusal.text = word(state === ExchangeState.USED_UP ? 'noneLeft' : 'tooFew');
    this.button.visible = this.stepper.visible = isPossible;
    this.button.setBubble(isPossible);
    // With 3 exchanges left and 7 of an item that takes 3 each time, the bag allows 2, so the
    // maximum is 2 unless the request limit is lower.
    if (isPossible) this.stepper.maximum = maxTimes;
    // A bag or count update brings the same entry again, and the player's number must survive it.
    // Only a cell that is given another entry starts over at 1.
    if (id !== this.chosenId) this.stepper.text = 1;
    this.chosenId = id;
  }
}
