import { Image } from '#core/lib/Image';
import { stopTweens } from '#engine';
import { BaseContainer } from '#ui/base/BaseContainer';
import { Effect } from '#ui/effect/Effect';
import { ColorUtil } from '#ui/util/ColorUtil';
import { Label } from '#ui/widgets/Label';
import { NumberSlotMachine } from '#ui/widgets/NumberSlotMachine';

const FLASH_EFFECT = 10024;
const FLASH_WIDTH = 203;
const CHANGE_HOLD_MS = 1500;
const CHANGE_MOVE_MS = 300;

/** The fighting power behind its mark, with the flash and the text that tell of a change. */
export class FightNumber extends BaseContainer {
  number: NumberSlotMachine;
  private changeLabel: Label;
  private flashEffect: Effect | undefined;

  constructor(changeSize: number) {
    super();
    this.changeLabel.size = changeSize;
  }

  /** The right end of the digits. */
  get numberRight(): number {
    return this.number.x + this.number.width;
  }

  flash(): void {
    const { x, y, width } = this.number;
    this.flashEffect?.reset();
    this.flashEffect = Effect.createEffect(FLASH_EFFECT);
    this.flashEffect.set({ needPlay: true, scaleX: (width + 35) / FLASH_WIDTH, scaleY: 0.5, blendMode: 'add' });
    this.startEffect(this.flashEffect, x + width / 2 + 8, y + 14);
  }

  /** The text stands a while and then rises; it fades on its way or, with `fadesAfter`, once it is up. */
  showChange(change: number, fadesAfter = false): void {
    const label = this.changeLabel;
    stopTweens(label);
    label.set({ x: this.numberRight - 3, y: this.number.y - 1, alpha: change === 0 ? 0 : 1 });
    if (change === 0) return;
    label.text = change > 0 ? `↑${change}` : `↓${-change}`;
    label.textColor = change > 0 ? ColorUtil.GREEN_NUM : ColorUtil.RED_NUM;
    const rise = this.startTween(label).wait(CHANGE_HOLD_MS);
    const y = this.number.y - 30;
    if (fadesAfter) rise.to({ y }, CHANGE_MOVE_MS).to({ alpha: 0 }, CHANGE_MOVE_MS);
    else rise.to({ y, alpha: 0 }, CHANGE_MOVE_MS);
  }

  protected override configUI(): void {
    this.touchable = false;
    this.add(new Image('mainUISkin_json.fight_png'));
    this.number = this.add(new NumberSlotMachine(), { x: 63, y: 7 });
    this.changeLabel = this.add(new Label(), { ...Label.OUTLINED, alpha: 0, inLayout: false });
  }

  protected override deActive(): void {
    this.changeLabel.alpha = 0;
  }
}
