/*
 * Lets the player choose a count with a slider and sends a use request for one stack. `setData`
 * loads the item and selects as much as possible; buttons then go through `setCount`, while drags
 * raise the slider's change event, and both paths end in `onCountChangeHandler`. A subclass can
 * therefore correct every count in that one handler before the label is written.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { Image } from '#core/lib/Image';
import { Message } from '#ui/base/Message';
import { PopPanel } from '#ui/base/PopPanel';
import { languageTexts } from '#ui/util/languageTexts';
import { Label } from '#ui/widgets/Label';
import { PropsBaseGrid } from '#ui/widgets/PropsBaseGrid';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { PropsConst } from '../PropsConst';
import { PropsVo } from '../PropsVo';
import { CountSlider } from './CountSlider';

const word = languageTexts({ chooseAmount: 138 });

/** Asks how many of an item to use. Dialogs that count differently override its four handlers. */
export class BagUsePanel extends PopPanel {
  protected item: PropsVo;
  protected slider: CountSlider;
  protected countLabel: Label;
  private nameLabel: Label;
  private cell: PropsBaseGrid;

  constructor() {
    super('', true, 2, 1);
    this.setSize(618, 422);
    this.setImgTitle('bagUse');
    this.setInnerBg(572, 322, 23, 77, 4, [5, 5, 2, 2]);
  }

  /** The stack, or as much of it as one request carries. */
  protected get maxCount(): number {
    // Of 70000 items a single request takes 32767.
    return Math.min(this.item.count, PropsConst.MAX_REQUEST_COUNT);
  }

  setData(item: PropsVo): void {
    // Must come first, because `maxCount` reads the item.
    this.item = item;
    this.cell.setDataByPropVo(item);
    this.nameLabel.htmlText = item.colorName;
    // The limit is set before the value, so that the slider does not judge the new count by the
    // previous item's range.
    this.slider.setMaxValue(this.maxCount);
    this.setCount(this.maxCount);
  }

  protected override configUI(): void {
    // An empty item gives `maxCount` and the label something to read before `setData` is called.
    this.item = new PropsVo();
    this.add(new Image('itemSkin_json.item_box_4_png'), { x: 224, y: 78, width: 170, height: 170 });
    this.add(new Image('lineSkin_json.line_1_png'), { x: 14, y: 300, width: 590, height: 8 });
    for (const y of [79, 217]) {
      this.add(new Image('bgSkin_json.bg_caption_png'), { horizontalCenter: 0, y, width: 280, height: 31 });
    }
    this.nameLabel = this.add(new Label(), { horizontalCenter: 0, y: 82, size: 26, stroke: 3 });
    this.countLabel = this.add(new Label(), { horizontalCenter: 0, y: 220, size: 24, stroke: 3 });
    this.cell = this.add(new PropsBaseGrid(), { x: 253, y: 107 });
    const slider = new CountSlider({ width: 256, height: 28 }, { width: 45, height: 55 }, -64, 277);
    this.slider = this.add(slider, { x: 183, y: 260 });
    const useButton = this.add(new SimpleButton('smeltSkin_json.useBtn_png'), { horizontalCenter: 0, y: 319 });
    // Handlers are looked up on `this`, so a subclass's overrides are the ones registered.
    slider.addEventListener(CountSlider.EVENT_CHANGE, this.onCountChangeHandler, this);
    this.onTap(slider.minusButton, this.onClickMinBtnHandler);
    this.onTap(slider.plusButton, this.onClickMaxBtnHandler);
    this.onTap(useButton, this.onClickBtnHandler);
  }

  protected setCount(count: number): void {
    this.slider.value = count;
    // Called directly so that the label follows even when code, not a finger, moves the slider.
    this.onCountChangeHandler();
  }

  protected onCountChangeHandler(): void {
    // Shows the whole stack after the slash, not the request limit, as in 32767/70000.
    this.countLabel.text = `${this.slider.value}/${this.item.count}`;
  }

  protected onClickMinBtnHandler(): void {
    if (this.slider.value > 0) this.setCount(this.slider.value - 1);
  }

  protected onClickMaxBtnHandler(): void {
    if (this.slider.value < this.maxCount) this.setCount(this.slider.value + 1);
  }

  protected onClickBtnHandler(): void {
    const count = this.slider.value;
    // Reached with an empty stack or with the slider pulled to zero; the dialog stays open.
    if (count <= 0) {
      Message.show(word('chooseAmount'));
      return;
    }
    // `userId` is 0 because the use has no target, whereas the card and gift dialogs put a general
    // or a chosen entry there.
    GameDispatcher.getInstance().emit(EventName.USE_PROP_BY_ID, {
      id: this.item.id,
      userId: 0,
      count,
      isJumpView: false,
    });
    this.close();
  }
}
