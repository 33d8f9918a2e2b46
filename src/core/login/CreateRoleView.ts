import { eventType } from '#engine';
import { LanguageUtil } from '#ui/util/LanguageUtil';
import { CheckBox } from '#ui/widgets/CheckBox';
import { EditableText } from '#ui/widgets/EditableText';
import { Label } from '#ui/widgets/Label';
import type { SimpleButton } from '#ui/widgets/SimpleButton';
import { log } from '../lib/log';
import { LoginFormBase } from './LoginFormBase';
import { LoginText } from './loginTexts';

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
    const form = this.addDialog(LanguageUtil.getStaticLanguage(LoginText.CREATE_TITLE), 233);
    form.add(new Label(LanguageUtil.getStaticLanguage(LoginText.NAME_CAPTION)), {
      y: 4,
      size: 22,
      textColor: 0xa58d70,
    });
    const prompt = LanguageUtil.getStaticLanguage(LoginText.NAME_PROMPT, MAX_NAME_LENGTH);
    const limits = { maxChars: MAX_NAME_LENGTH, restrict: EditableText.PLAIN_WORDS };
    this.nameInput = this.addInput(form, { x: 0, y: 40, width: 350, height: 40 }, { ...limits, prompt });
    this.sexButtons = [601, 602].map((text, index) => {
      const button = form.add(new CheckBox(LanguageUtil.getLanguage(text)), { x: 90 * index, y: 120 });
      button.textField.set({ y: 8, size: 24, textColor: 0xf3e4c2 });
      button.addEventListener(CheckBox.CHANGE, () => this.chooseSex(index + 1), this);
      return button;
    });
    this.createButton = this.addSubmitButton(form, LanguageUtil.getLanguage(101173), this.onCreate);
    this.chooseSex(1);
  }

  private chooseSex(sex: number): void {
    this.sex = sex;
    for (const [index, button] of this.sexButtons.entries()) button.onlySelected = index + 1 === sex;
  }

  private onCreate(): void {
    const role = { name: this.nameInput.text, sex: this.sex };
    log.info('create  ->', role.name, role.sex);
    this.emit(CreateRoleView.CREATE, role);
  }
}
