import { Box, type Props } from '#engine';
import { BaseContainer } from '#ui/base/BaseContainer';
import { EditableText } from '#ui/widgets/EditableText';
import { Label } from '#ui/widgets/Label';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { Image } from '../lib/Image';
import { LoginBg } from '../loader/LoginBg';
import { LoadingCover } from './LoadingCover';

const WIDTH = 510;
const FORM_WIDTH = 350;
const FORM_TOP = 96;
/** So that the dialog hides all of the logo behind it. */
const LIFT = 16;
const FIELD_PADDING = 10;
const GOLD = 0xf9daa4;

/** A form of the login, on a dialog in the middle of the login picture. While it shows, the loading view steps aside. */
export class LoginFormBase extends BaseContainer {
  protected override active(): void {
    LoadingCover.getInstance().set(this, true);
  }

  protected override deActive(): void {
    LoadingCover.getInstance().set(this, false);
  }

  /** Builds the dialog and returns the box, 350 wide, that the form's parts go into. */
  protected addDialog(title: string, formHeight: number): Box {
    this.percentWidth = this.percentHeight = 100;
    this.add(new LoginBg());
    const height = FORM_TOP + formHeight + 40;
    const dialog = this.add(new Box(), { width: WIDTH, height, horizontalCenter: 0, verticalCenter: -LIFT });
    dialog.add(new Image('bgSkin_json.bg_panel_2_png', [30, 30, 10, 10]), { width: WIDTH, height });
    dialog.add(new Image('bgSkin_json.bg_panel_3_png', [19, 0, 1, 0]), { x: 18, y: 72, width: WIDTH - 36 });
    dialog.add(new Image('bgSkin_json.bg_title_1_png', [250, 0, 1, 0]), { x: 17, y: 17, width: WIDTH - 34 });
    dialog.add(new Label(title), { horizontalCenter: 0, y: 28, size: 30, bold: true, textColor: GOLD });
    return dialog.add(new Box(), { x: (WIDTH - FORM_WIDTH) / 2, y: FORM_TOP });
  }

  /** A one-line input on a field that fills the given place. */
  protected addInput(
    form: Box,
    place: { x: number; y: number; width: number; height: number },
    props: Props<EditableText>,
  ): EditableText {
    form.add(new Image('bgSkin_json.bg_2_png', [10, 5, 1, 1]), place);
    const inside = { ...place, x: place.x + FIELD_PADDING, width: place.width - 2 * FIELD_PADDING };
    return form.add(new EditableText(), { ...inside, size: 24, verticalAlign: 'middle', ...props });
  }

  /** The form's one vermilion button; its caption lies near (130, 180). */
  protected addSubmitButton(form: Box, caption: string, onSubmit: () => void): SimpleButton {
    const button = form.add(new SimpleButton('btnSkin_json.btn_3_png', caption), {
      x: 95,
      y: 172,
      width: 160,
      scale9Grid: [55, 12, 12, 37],
      labelSize: 30,
    });
    this.onTap(button, onSubmit);
    return button;
  }
}
