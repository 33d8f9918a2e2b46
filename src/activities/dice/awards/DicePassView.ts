/*
 * Shows the awards for finishing the board, with a paid reset while any are left. It draws on
 * activation and again when the manager has a new state, and closes once that state puts the
 * figure on another square. Playing again only emits a request, so the view stays open until the
 * answer arrives.
 */
import { Image } from '#core/lib/Image';
import { Box } from '#engine';
import { MoneyType } from '#protocol';
import { SucBasePanel } from '#ui/base/SucBasePanel';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import { MoneyUtil } from '#ui/util/MoneyUtil';
import { Label } from '#ui/widgets/Label';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { AwardGrid } from '#welfare/shared/AwardGrid';
import { DiceManager } from '../DiceManager';

const MIDDLE = 532;
const AWARD_PITCH = 140;
/** Of the OK button, beside the other one and alone. */
const OK_X = { beside: 582, alone: 448 };

/** The figure has reached the last square: shows what that brings, and offers another go. */
export class DicePassView extends SucBasePanel {
  private awards: AwardGrid;
  private againGroup: Box;
  private costLabel: Label;
  private okButton: SimpleButton;

  constructor() {
    super('', true, -1, -1, false);
    this.setSize(1064, 330);
  }

  protected override get titleRes(): string {
    return 'suc_dice';
  }

  protected override configUI(): void {
    super.configUI();
    this.gImgBg.height = 407;
    this.gContentGp.add(new Image('diceSkin_json.passFont_png'), { x: 364, y: 28 });
    this.awards = this.add(new AwardGrid({ pitch: AWARD_PITCH, hasNames: true }), { y: 75 });
    this.againGroup = this.add(new Box(), { touchEnabled: false });
    this.againGroup.add(new Image('diceSkin_json.costBg_png'), { x: 303, y: 296 });
    this.againGroup.add(new Image(MoneyUtil.getMoneyIconUrlByType(MoneyType.GOLD_COIN)), { x: 320, y: 282 });
    this.costLabel = this.againGroup.add(new Label(), { x: 372, y: 295, size: 24, textColor: 0xdbdbdb });
    const again = this.againGroup.add(new SimpleButton('diceSkin_json.againBtn_png'), { x: 295, y: 328 });
    this.onTap(again, this.playAgain);
    this.okButton = this.add(new SimpleButton('diceSkin_json.okBtn_png'), { y: 330 });
    this.onTap(this.okButton, this.leave);
  }

  protected override active(): void {
    super.active();
    const manager = DiceManager.getInstance();
    // A state with the figure still on the last square may have changed the resets left, so it is
    // drawn again.
    this.listen(manager, DiceManager.UPDATE_INFO, () => {
      if (manager.startPos === manager.maxPos) this.draw();
      else this.close();
    });
    this.draw();
  }

  private draw(): void {
    const { passAwardList, resetCount, resetCost } = DiceManager.getInstance();
    this.awards.show(passAwardList);
    // Centres the row on 532, not counting the gap of 28 after the last award. Three awards are 3
    // * 140 - 28 = 392 wide, so they start at 532 - 196 = 336.
    this.awards.x = MIDDLE - (AWARD_PITCH * passAwardList.length - 28) / 2;
    // Without a reset left the offer disappears, and the OK button moves from 582 to 448.
    this.againGroup.visible = resetCount > 0;
    this.okButton.x = resetCount > 0 ? OK_X.beside : OK_X.alone;
    const canPay = MoneyUtil.getMoneyCountByType(MoneyType.GOLD_COIN) >= resetCost;
    this.costLabel.htmlText = HtmlUtil.condition(`x${resetCost}`, canPay);
  }

  private playAgain(): void {
    // Yesterday's board is not reset for gold: leaving it asks for the current state instead.
    if (DiceManager.getInstance().resetType === 1) this.leave();
    else DiceManager.getInstance().emit(DiceManager.REQ_RESET);
  }

  private leave(): void {
    const manager = DiceManager.getInstance();
    this.close();
    // The controller answers this event by asking for the board's state. On a board of today,
    // closing is all that happens.
    if (manager.resetType === 1) manager.emit(DiceManager.DAY_RESET);
  }
}
