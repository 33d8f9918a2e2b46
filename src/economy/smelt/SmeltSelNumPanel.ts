/*
 * Lets the player choose a count for one stack and sends it out as SMELT_SELECT_COUNT. `setData`
 * fills the controls that `configUI` made and remembers the item's id; both buttons then go
 * through `answer`, which emits that id with the count and closes the panel. The selection itself
 * is not touched here.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { PropsConst } from '#items/PropsConst';
import type { PropsVo } from '#items/PropsVo';
import { PopPanel } from '#ui/base/PopPanel';
import { Label } from '#ui/widgets/Label';
import { NumberStepper } from '#ui/widgets/NumberStepper';
import { PropsBaseGrid } from '#ui/widgets/PropsBaseGrid';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { ownWord, word } from './smeltTexts';

/** Asks how many of a stack to smelt. */
export class SmeltSelNumPanel extends PopPanel {
  private itemId: number;
  private grid: PropsBaseGrid;
  private nameLabel: Label;
  private ownedLabel: Label;
  private stepper: NumberStepper;

  constructor() {
    super('', true, 2, 1);
    this.setSize(560, 430);
    this.setImgTitle('smelt_count');
    this.setInnerBg(514, 250);
  }

  /**
   * Each call replaces the range and the value left by the last stack. The top is the smaller of
   * the stack and the request limit: if the limit were 500, a stack of 800 would offer 1 to 500.
   */
  setData({ id, tid, count, colorName }: PropsVo): void {
    this.itemId = id;
    this.grid.setData(tid);
    this.nameLabel.htmlText = colorName;
    this.ownedLabel.text = ownWord('owned', count);
    this.stepper.minimum = 1;
    this.stepper.maximum = Math.min(count, PropsConst.MAX_REQUEST_COUNT);
    this.stepper.text = 1;
  }

  protected override configUI(): void {
    this.grid = this.add(new PropsBaseGrid(), { x: 110, y: 100 });
    this.nameLabel = this.add(new Label(), { x: 244, y: 120, size: 26 });
    this.ownedLabel = this.add(new Label(), { x: 244, y: 168, size: 22 });
    this.stepper = this.add(new NumberStepper(391, true), { x: 84, y: 240 });
    const allButton = this.add(new SimpleButton('btnSkin_json.btn_2_png', ownWord('all')), { x: 100, y: 342 });
    const okButton = this.add(new SimpleButton('btnSkin_json.btn_3_png', word('confirm')), { x: 330, y: 342 });
    // "All" answers with the stepper's top, which is less than the stack when the request limit is
    // lower.
    this.onTap(allButton, () => this.answer(this.stepper.maximum));
    this.onTap(okButton, () => this.answer(this.stepper.value));
  }

  /**
   * Only the id and the count travel, so the listener has to find the stack again and check the
   * count against it.
   */
  private answer(count: number): void {
    GameDispatcher.getInstance().emit(EventName.SMELT_SELECT_COUNT, { id: this.itemId, count });
    this.close();
  }
}
