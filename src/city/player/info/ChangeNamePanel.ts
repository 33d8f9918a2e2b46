/*
 * Lets the player type or roll a name and asks for it through the game's dispatcher. The panel
 * stays open after the request and closes when the success event arrives, so a refused name can be
 * changed and tried again. In the naming step of the tutorial the hint for closing is hidden, taps
 * on the mask are held back, and declining reports the step as finished.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { FrameTimer } from '#core/lib/FrameTimer';
import { Image } from '#core/lib/Image';
import { RandomName } from '#core/login/RandomName';
import { captured, GameTouch } from '#engine';
import { GuideConst } from '#guide/GuideConst';
import { GuideManager } from '#guide/GuideManager';
import { PropsVo } from '#items/PropsVo';
import { Message } from '#ui/base/Message';
import { PopPanel } from '#ui/base/PopPanel';
import { FilterDirtyUtil } from '#ui/util/FilterDirtyUtil';
import { EditableText } from '#ui/widgets/EditableText';
import { Label } from '#ui/widgets/Label';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { stretched } from '#ui/widgets/stretched';
import { confirmButton } from '../parts';
import { word } from '../playerTexts';

const RENAME_CARD = 135001;
const MAX_NAME_LENGTH = 6;

/**
 * Asked anew at each use, since the tutorial may move on while the panel exists.
 */
const isNamingStep = () => GuideManager.getInstance().checkNeedGuide(GuideConst.GUIDE_INDEX_3);

/** Renames the role. Whether the name is allowed and the card is there is for the server to say. */
export class ChangeNamePanel extends PopPanel {
  private input: EditableText;
  private costLabel: Label;

  constructor() {
    super('', true, 2, 1);
    this.setSize(598, 362);
    this.setImgTitle('changeName');
  }

  /** A player who declines in the tutorial keeps his name, and is led on. */
  override onClickCloseHandler(): void {
    super.onClickCloseHandler();
    if (isNamingStep()) GameDispatcher.getInstance().emit(EventName.FINISH_GUIDE, GuideConst.GUIDE_INDEX_3);
  }

  protected override configUI(): void {
    // Shared by the drawn box and the input, so that the two cover the same area.
    const field = { y: 100, width: 300, height: 55, horizontalCenter: 0 };
    this.add(stretched('hollow'), field);
    this.input = this.add(new EditableText(), { ...field, size: 24, textColor: 0x74859e, maxChars: MAX_NAME_LENGTH });
    this.input.set({ textAlign: 'center', verticalAlign: 'middle', prompt: word('namePrompt') });
    this.input.restrict = EditableText.PLAIN_WORDS;
    const dice = new SimpleButton('systemSkin_json.icon_dice_png');
    this.onFastTap(this.add(dice, { x: 460, y: 100, width: 65, height: 60 }), this.rollName);
    this.costLabel = this.add(new Label(), { y: 175, size: 24, horizontalCenter: 0 });
    this.add(new Image('lineSkin_json.line_1_png'), { y: 240, width: 550, horizontalCenter: 0 });
    this.onSpendingTap(this.add(confirmButton(), { y: 260, horizontalCenter: 0 }), this.confirm);
  }

  protected override active(): void {
    this.costLabel.htmlText = `${word('costCaption')}${new PropsVo(RENAME_CARD).colorName}x1`;
    this.rollName();
    this.gImgCloseTxt.visible = !isNamingStep();
    // One tap too many on the story before it must not decline.
    this.listen(this, captured(GameTouch.TAP), (touch) => {
      if (touch.target === this.gBgMask && isNamingStep()) touch.stopPropagation();
    });
    this.listenBus(EventName.CHANGE_NAME_SUC, () => {
      Message.show(word('renamed'));
      // Calls `close` and not `onClickCloseHandler`, which stands for declining and would report
      // the guide step.
      this.close();
    });
  }

  protected override deActive(): void {
    // A retry still waiting would otherwise go on rolling after the panel has closed.
    FrameTimer.remove(this, this.rollName);
  }

  /** One try a frame, until a name without a banned word comes. */
  private rollName(): void {
    // Gives 0 or 1 with equal chance. A random 0.34 becomes 3 and then 1; 0.38 becomes 4 and then
    // 0. Rounding gives 0 and 10 only half the range of the other numbers, but both are even, so
    // even and odd each come to one half.
    const name = RandomName.getRandomName(Math.round(Math.random() * 10) % 2);
    // A name that the filter would alter counts as banned and is never shown; the next try waits
    // for a later frame instead of looping here.
    if (FilterDirtyUtil.filterDirty(name) !== name) {
      FrameTimer.add(1, 0, this, this.rollName);
      return;
    }
    // Ends the retries; otherwise the next one would replace the name just found, or one the
    // player has begun to type.
    FrameTimer.remove(this, this.rollName);
    this.input.text = name;
  }

  private confirm(): void {
    const name = this.input.text;
    if (name) GameDispatcher.getInstance().emit(EventName.REQ_CHANGE_NAME, { name });
    else Message.show(word('nameEmpty'));
  }
}
