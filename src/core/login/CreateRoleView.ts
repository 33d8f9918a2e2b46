/*
 * Shows a name field and two boxes for the sex, and emits CREATE with what they hold when the
 * button is tapped. It sends no query and does not close itself: that is left to the listener, so
 * the player can correct a refused name on the same form.
 */
import { eventType } from '#engine';
import { languageTexts } from '#ui/util/languageTexts';
import { CheckBox } from '#ui/widgets/CheckBox';
import { EditableText } from '#ui/widgets/EditableText';
import { Label } from '#ui/widgets/Label';
import type { SimpleButton } from '#ui/widgets/SimpleButton';
import { log } from '../lib/log';
import { LoginFormBase } from './LoginFormBase';
import { loginWord } from './loginTexts';

const word = languageTexts({ male: 601, female: 602, create: 101173 });

const MAX_NAME_LENGTH = 6;

export interface NewRole {
  name: string;
  /** 1 a man, 2 a woman. */
  sex: number;
}

/** The form on which an account without a role names its first one. The server judges the name. */
export class CreateRoleView extends LoginFormBase {
  static readonly CREATE = eventType<NewRole>('CREATE');

  nameInput: EditableText;
  /** For sex 1 and 2. */
  sexButtons: CheckBox[];
  createButton: SimpleButton;
  private sex: number;

  protected override configUI(): void {
    const form = this.addDialog(loginWord('createTitle'), 233);
    form.add(new Label(loginWord('nameCaption')), {
      y: 4,
      size: 22,
      textColor: 0xa58d70,
    });
    // The same constant goes into the prompt and into the field's limit, so the two agree.
    const prompt = loginWord('namePrompt', MAX_NAME_LENGTH);
    const limits = { maxChars: MAX_NAME_LENGTH, restrict: EditableText.PLAIN_WORDS };
    this.nameInput = this.addInput(form, { x: 0, y: 40, width: 350, height: 40 }, { ...limits, prompt });
    // The sex is the index plus one: the man's box at x 0 gives 1, the woman's at x 90 gives 2.
    this.sexButtons = [word('male'), word('female')].map((text, index) => {
      const button = form.add(new CheckBox(text), { x: 90 * index, y: 120 });
      button.textField.set({ y: 8, size: 24, textColor: 0xf3e4c2 });
      button.addEventListener(CheckBox.CHANGE, () => this.chooseSex(index + 1), this);
      return button;
    });
    this.createButton = this.addSubmitButton(form, word('create'), this.onCreate);
    // Last, because chooseSex goes through sexButtons. It also gives the sex a value before the
    // first tap on the button.
    this.chooseSex(1);
  }

  private chooseSex(sex: number): void {
    this.sex = sex;
    // Sets both boxes, not only the tapped one, so that the earlier choice is cleared.
    for (const [index, button] of this.sexButtons.entries()) button.onlySelected = index + 1 === sex;
  }

  private onCreate(): void {
    const role = { name: this.nameInput.text, sex: this.sex };
    log.info('create  ->', role.name, role.sex);
    this.emit(CreateRoleView.CREATE, role);
  }
}
