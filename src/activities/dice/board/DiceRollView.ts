/*
 * Shows the roll button, what the next tap on it costs, and the throw of the die. updateBtnState
 * reads the counts from the manager and chooses between free rolls, material and reset.
 * showBlackMask hides the button, plays the throw and calls back once the value is shown; stop
 * undoes this at any moment. The view decides nothing about rolling: a tap only emits ROLL, and
 * its owner answers.
 */
import { UrlManager } from '#core/app/UrlManager';
import { Image } from '#core/lib/Image';
import { Box, eventType, GameTouch, stopTweens, type Timeout } from '#engine';
import { PropsVo } from '#items/PropsVo';
import { MoneyType } from '#protocol';
import { BaseContainer } from '#ui/base/BaseContainer';
import { Effect } from '#ui/effect/Effect';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import { ItemTips } from '#ui/util/ItemTips';
import { MoneyUtil } from '#ui/util/MoneyUtil';
import { Label } from '#ui/widgets/Label';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { DiceManager } from '../DiceManager';
import { word } from '../diceTexts';

const ROLL_EFFECT = 10069;
const DIE = { x: 676, y: 432 };
const BUTTON = { x: 1061, y: 500, size: 160 };
const GREEN = '#05CF33';
const ICON_SCALE = 0.56;

const face = (value: number) => `diceSkin_json.dice_${value}_png`;

/** The roll button with its price, and the die that it throws. */
export class DiceRollView extends BaseContainer {
  static readonly ROLL = eventType('diceRoll');

  private gBtnRoll: SimpleButton;
  private gImgRollState: Image;
  private gLabDiceMoney: Label;
  private gMoneyGp: Box;
  private gImgMoney: Image;
  private gLabCost: Label;
  private gLabFree: Label;
  private gResetGp: Box;
  private gImgReset: Image;
  private gLabReset: Label;
  private gImgEff: Image;
  /** Stands in the button's place while the figure walks. */
  private valueImage: Image;
  private rollEffect: Effect | undefined;
  private effectEnd: Timeout | undefined;

  /** Throws the die, and calls back when it has shown its face. */
  showBlackMask(value: number, done: () => void): void {
    // Ends an earlier throw first. As stop shows the button again, the hiding has to follow it.
    this.stop();
    this.setButtonShown(false);
    this.rollEffect = this.startEffect(Effect.createEffect(ROLL_EFFECT), DIE.x, DIE.y);
    // The same face goes into two pictures: one appears where the die lands and fades, the other
    // stays in the button's place during the walk.
    this.gImgEff.source = this.valueImage.source = face(value);
    // The throw runs 1000 ms, the face stands for 600 and fades in 300, so done is called after
    // about 1900 ms. If stop comes first, the timeout is cancelled or the tween stopped, and done
    // is not called.
    this.effectEnd = this.startTimeout(1000, () => {
      this.rollEffect?.reset();
      this.gImgEff.alpha = 1;
      this.startTween(this.gImgEff)
        .wait(600)
        .to({ alpha: 0 }, 300)
        .call(() => {
          this.valueImage.visible = true;
          done();
        });
    });
  }

  /** Ends the throw, wherever it is, and brings the button back. */
  stop(): void {
    // Before the first throw there is neither timeout nor effect, and both calls are skipped.
    this.effectEnd?.cancel();
    this.rollEffect?.reset();
    stopTweens(this.gImgEff);
    this.gImgEff.alpha = 0;
    this.valueImage.visible = false;
    this.setButtonShown(true);
  }

  updateBtnState(isAtEnd: boolean): void {
    const { materialCount, freeCount, resetCount } = DiceManager.getInstance();
    this.gLabDiceMoney.text = String(materialCount);
    this.gResetGp.visible = isAtEnd;
    // At the end free rolls don't count: with 2 of them left the price is shown all the same, as
    // the button now stands for a reset. Elsewhere the free label and the price take turns.
    this.gLabFree.visible = !isAtEnd && freeCount > 0;
    this.gMoneyGp.visible = !this.gLabFree.visible;
    this.gImgRollState.set({
      source: `diceSkin_json.${isAtEnd ? 'resetFont' : 'rollFont'}_png`,
      x: isAtEnd ? 1094 : 1076,
    });
    // Follows the same order as the visibility above, so that the part on show is the one that
    // gets filled.
    if (isAtEnd) this.showReset(resetCount);
    else if (freeCount > 0) this.gLabFree.htmlText = word('freeRolls') + HtmlUtil.color(freeCount, GREEN);
    else this.showMaterial();
  }

  protected override configUI(): void {
    this.gBtnRoll = this.add(new SimpleButton('diceSkin_json.rollBtn_png'), { x: BUTTON.x, y: BUTTON.y });
    this.onTap(this.gBtnRoll, () => this.emit(DiceRollView.ROLL));
    this.gImgRollState = this.add(new Image(), { y: BUTTON.y + 104, touchable: false });
    const middle = BUTTON.x + BUTTON.size / 2;
    this.gLabFree = this.add(new Label(), { x: middle - 110, y: 676, width: 220, size: 24, textAlign: 'center' });
    this.gLabFree.set({ ...Label.OUTLINED, touchable: false });
    this.gMoneyGp = this.add(new Box(), { x: middle - 60, y: 656 });
    this.gImgMoney = this.gMoneyGp.add(new Image());
    this.gLabCost = this.gMoneyGp.add(new Label(), { x: 62, y: 20, size: 24, ...Label.OUTLINED });
    this.gMoneyGp.addEventListener(GameTouch.TAP, this.showMaterialTips, this);
    this.buildStock();
    this.buildReset();
    // Kept present but transparent, since the throw works on its alpha alone.
    this.gImgEff = this.add(new Image(), { ...DIE, centered: true, alpha: 0, touchable: false });
    this.valueImage = this.add(new Image(), { x: middle, y: BUTTON.y + BUTTON.size / 2, centered: true });
    this.valueImage.set({ visible: false, touchable: false });
  }

  /** How many of the material the player has. */
  private buildStock(): void {
    const stock = this.add(new Box(), { x: 1150, y: 290, touchable: false });
    stock.add(new Image('diceSkin_json.costBg_png'), { width: 116, height: 34 });
    stock.add(new Image(this.materialIcon), { x: -12, y: -10, scaleX: ICON_SCALE, scaleY: ICON_SCALE });
    this.gLabDiceMoney = stock.add(new Label(), { x: 46, y: 6, width: 62, size: 22, textAlign: 'center' });
  }

  private buildReset(): void {
    // Hidden until updateBtnState finds the figure at the end.
    this.gResetGp = this.add(new Box(), { touchable: false, visible: false });
    this.gImgReset = this.gResetGp.add(new Image());
    this.gLabReset = this.gResetGp.add(new Label(), { x: 306, y: 236, width: 668, size: 26, textAlign: 'center' });
    this.gLabReset.set(Label.OUTLINED);
  }

  private get material(): PropsVo {
    return new PropsVo(DiceManager.getInstance().materialTid);
  }

  private get materialIcon(): string {
    return UrlManager.getPropIconUrl(this.material.icon);
  }

  private showReset(resetCount: number): void {
    const { resetCost } = DiceManager.getInstance();
    const canReset = resetCount > 0;
    // The two pictures differ in place as well as in source, so the position is set along with the
    // source.
    this.gImgReset.set(
      canReset
        ? { source: 'diceSkin_json.resetAgain_png', x: 306, y: 139 }
        : { source: 'diceSkin_json.overFont_png', x: 326, y: 160 },
    );
    this.gLabReset.htmlText = canReset ? word('resetsLeft', HtmlUtil.color(resetCount, GREEN)) : '';
    // The gold icon is drawn at full size. The same image shows the material at 0.56, so each of
    // the two methods has to set the scale or it would inherit the other's.
    this.gImgMoney.set({ source: MoneyUtil.getMoneyIconUrlByType(MoneyType.GOLD_COIN), scaleX: 1, scaleY: 1 });
    const canPay = MoneyUtil.getMoneyCountByType(MoneyType.GOLD_COIN) >= resetCost;
    this.gLabCost.htmlText = HtmlUtil.condition(resetCost, canPay);
  }

  private showMaterial(): void {
    const { materialNum, materialCount } = DiceManager.getInstance();
    this.gImgMoney.set({ source: this.materialIcon, scaleX: ICON_SCALE, scaleY: ICON_SCALE });
    // With a price of 1 and nothing in stock the condition is false; with 3 in stock it is true.
    // The label shows the price either way.
    this.gLabCost.htmlText = HtmlUtil.condition(`x${materialNum}`, materialCount >= materialNum);
  }

  private showMaterialTips(): void {
    ItemTips.show(this.material);
  }

  private setButtonShown(isShown: boolean): void {
    // The caption is a separate image on top of the button and would stay behind if only the
    // button were hidden.
    this.gBtnRoll.visible = this.gImgRollState.visible = isShown;
  }
}
