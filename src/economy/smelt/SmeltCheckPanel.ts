/*
 * Offers eight tick boxes, six for qualities and two for growth, and keeps them in a map under
 * their setting keys. Opening fills the ticks from SmeltManager, and confirming sends the ticked
 * keys as an event. The page isn't part of that event; the controller adds it from the manager.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { PopPanel } from '#ui/base/PopPanel';
import { ColorUtil } from '#ui/util/ColorUtil';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import { CheckBox } from '#ui/widgets/CheckBox';
import { Label } from '#ui/widgets/Label';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { SmeltConst } from './SmeltConst';
import { SmeltManager } from './SmeltManager';
import { ownWord, word } from './smeltTexts';

const PER_ROW = 3;
const HEADING = { x: 52, size: 22, textColor: 0xa58d70 };

/** The quick-select settings of the page shown: which qualities it takes, grown or not. */
export class SmeltCheckPanel extends PopPanel {
  private boxes: Map<number, CheckBox>;

  constructor() {
    super('', true, 2, 1);
    this.setSize(640, 480);
    this.setImgTitle('smelt_check');
    this.setInnerBg(594, 300);
  }

  protected override configUI(): void {
    // Has to exist before the first addBox, which fills it. The map keeps the order of adding, so
    // the keys are also sent in that order.
    this.boxes = new Map();
    this.add(new Label(ownWord('byQuality')), { ...HEADING, y: 98 });
    for (let quality: number = SmeltConst.CHECK_1; quality <= SmeltConst.CHECK_6; quality++) {
      // Qualities count from 1, rows and columns from 0. Quality 5 gives row 1 and column 1, which
      // places its box at x 255 and y 198.
      const [row, column] = [Math.floor((quality - 1) / PER_ROW), (quality - 1) % PER_ROW];
      this.addBox(quality, HtmlUtil.quality(ColorUtil.getNameByColor(quality), quality), column, 138 + row * 60);
    }
    this.add(new Label(ownWord('byGrowth')), { ...HEADING, y: 270 });
    this.addBox(SmeltConst.CHECK_7, ownWord('grownKey'), 0, 310);
    this.addBox(SmeltConst.CHECK_8, ownWord('freshKey'), 1, 310);
    const button = this.add(new SimpleButton('btnSkin_json.btn_3_png', word('confirm')), {
      horizontalCenter: 0,
      y: 392,
    });
    this.onTap(button, this.confirm);
  }

  protected override active(): void {
    const manager = SmeltManager.getInstance();
    // Read again at each opening, so ticks left unconfirmed last time are dropped.
    for (const [key, box] of this.boxes) box.onlySelected = manager.getCheckState(key) === 1;
    // These ticks must not be stored for another page.
    this.listen(manager, SmeltManager.TYPE_CHANGE, this.close);
  }

  private addBox(key: number, caption: string, column: number, y: number): void {
    const box = this.add(new CheckBox(caption), { x: 70 + column * 185, y });
    box.textField.set({ size: 24, y: 9, textColor: ColorUtil.WHITE_NUM });
    this.boxes.set(key, box);
  }

  private confirm(): void {
    // An empty array adds nothing to the result, so unticked boxes fall out. With no tick at all
    // an empty list is sent.
    const keys = [...this.boxes].flatMap(([key, box]) => (box.selected ? key : []));
    GameDispatcher.getInstance().emit(EventName.SMELT_SET_REQ, keys);
    this.close();
  }
}
