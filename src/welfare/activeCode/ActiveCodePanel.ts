/*
 * Takes a code, checks its form and passes it on as an event; sending is left to the controller.
 * The field is emptied when the page becomes active and again on `UPDATE_ACTIVE_CODE`.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { Image } from '#core/lib/Image';
import { Message } from '#ui/base/Message';
import { PopTabView } from '#ui/base/PopTabView';
import { EditableText } from '#ui/widgets/EditableText';
import { Label } from '#ui/widgets/Label';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { stretched } from '#ui/widgets/stretched';
import { ownWord, word } from '../window/welfareTexts';

/**
 * The anchors make the whole input count: 6 to 30 Latin letters or digits. `AB12C` is too short,
 * and a space at either end fails too, as the input is not trimmed.
 */
const CODE_FORM = /^[A-Za-z0-9]{6,30}$/;
const FIELD = { x: 200, y: 420, width: 492, height: 55 };

/** The page on which the player types a gift code. */
export class ActiveCodePanel extends PopTabView {
  private input: EditableText;

  protected override configUI(): void {
    this.add(new Image('signIn_json.codeBanner_png'), { x: 4, y: 86 });
    this.add(stretched('field'), FIELD);
    this.input = this.add(new EditableText(), { ...FIELD, size: 26, textAlign: 'center', verticalAlign: 'middle' });
    this.input.set({ prompt: word('codePrompt') });
    const rule = this.add(new Label(ownWord('codeRule')), { x: FIELD.x, y: 492, width: FIELD.width });
    rule.set({ size: 20, textAlign: 'center', textColor: 0xa58d70 });
    this.onTap(this.add(new SimpleButton('signIn_json.btn_rec_gift_png'), { x: 346, y: 556 }), this.confirm);
  }

  protected override active(): void {
    this.listenBus(EventName.UPDATE_ACTIVE_CODE, this.clear);
    this.clear();
  }

  private clear(): void {
    this.input.text = '';
  }

  private confirm(): void {
    const code = this.input.text;
    // A code of the right form goes out without a message here. Empty input fails the pattern as
    // well, and gets its own wording.
    if (CODE_FORM.test(code)) GameDispatcher.getInstance().emit(EventName.REQ_ACTIVE_CODE, { code });
    else Message.show(word(code === '' ? 'codeEmpty' : 'codeMalformed'));
  }
}
