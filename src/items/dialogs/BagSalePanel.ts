/*
 * Lets the player set a number with a stepper and sends it as a sell request for one bag stack.
 * `setData` loads the item and the stepper's upper bound, `active` puts the count back to 1, and
 * the button handler emits `SEND_ITEM_SELL` and closes the panel. The dialog changes no stock
 * itself.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { Image } from '#core/lib/Image';
import { Message } from '#ui/base/Message';
import { PopPanel } from '#ui/base/PopPanel';
import { Label } from '#ui/widgets/Label';
import { NumberStepper } from '#ui/widgets/NumberStepper';
import { PropsBaseGrid } from '#ui/widgets/PropsBaseGrid';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { stretched } from '#ui/widgets/stretched';
import { PropsConst } from '../PropsConst';
import type { PropsVo } from '../PropsVo';
import { word } from './dialogTexts';

/** The cell and the stepper stand a little right of the panel's middle. */
const ON_AXIS = { horizontalCenter: 18 };

/** Asks how many of an item to sell. */
export class BagSalePanel extends PopPanel {
  private itemId: number;
  private nameLabel: Label;
  private cell: PropsBaseGrid;
  private stepper: NumberStepper;
  private description: Label;

  constructor() {
    super('', true);
    this.setSize(1136, 640);
  }

  setData(item: PropsVo): void {
    // The request needs the stack's own id, not the `tid` of its kind, so this is all that is kept
    // of the item.
    this.itemId = item.id;
    this.nameLabel.htmlText = item.colorName;
    this.description.htmlText = item.des;
    this.cell.setDataByPropVo(item);
    // A stack larger than one request can carry is sold in several rounds.
    this.stepper.maximum = Math.min(item.count, PropsConst.MAX_REQUEST_COUNT);
  }

  protected override configUI(): void {
    this.add(stretched('well'), { x: 24, y: 24, width: 1088, height: 592 });
    this.add(new Image('itemSkin_json.item_box_4_png'), { ...ON_AXIS, y: 71 });
    this.nameLabel = this.add(new Label(), { ...ON_AXIS, y: 50, size: 26 });
    this.cell = this.add(new PropsBaseGrid(), { x: 530, y: 100 });
    this.stepper = this.add(new NumberStepper(391, true), { x: 350, y: 250 });
    this.add(new Image('lineSkin_json.line_1_png'), { ...ON_AXIS, y: 490, width: 860, height: 8 });
    this.description = this.add(new Label(), { ...ON_AXIS, y: 522, width: 860, size: 24, lineSpacing: 8 });
    this.description.set({ textAlign: 'center', textColor: 0xd9c6a4 });
    const sellButton = new SimpleButton('btnSkin_json.btn_2_png', word('sell'));
    this.onTap(this.add(sellButton, { ...ON_AXIS, y: 400 }), this.onClickBtnHandler);
  }

  protected override active(): void {
    // `setData` changes only the maximum, so without this a count from an earlier showing could
    // remain.
    this.stepper.text = 1;
  }

  private onClickBtnHandler(): void {
    const count = this.stepper.value;
    // A zero count shows a hint and leaves the panel open for another try.
    if (count <= 0) {
      Message.show(word('chooseAmount'));
      return;
    }
    GameDispatcher.getInstance().emit(EventName.SEND_ITEM_SELL, { id: this.itemId, count });
    this.close();
  }
}
