import { Box } from '#engine';
import { Backdrop } from '#ui/base/Backdrop';
import { BaseContainer } from '#ui/base/BaseContainer';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { Image } from '../lib/Image';
import { FULL_STAGE } from './LoginBg';

/** A framed window over a dimmed stage, for the time before the game's own panels exist. A tap beside it closes it. */
export class BaseLoginDialog extends BaseContainer {
  protected panel: Box;
  protected titleImage: Image;

  /** @param sheet holds its pictures; each program has its own */
  constructor(
    private readonly sheet: string,
    width: number,
    height: number,
  ) {
    super();
    this.set(FULL_STAGE);
    this.onTap(this.add(new Backdrop()), this.close);
    const panel = this.add(new Box(), { width, height, horizontalCenter: 0, verticalCenter: 0 });
    this.panel = panel;
    panel.add(new Image(this.picture('bulletin_panel_2'), [30, 30, 10, 10]), { width, height });
    panel.add(new Image(this.picture('bulletin_panel_3'), [19, 0, 1, 0]), { x: 18, y: 72, width: width - 36 });
    panel.add(new Image(this.picture('bulletin_title_1'), [250, 0, 1, 0]), { x: 18, y: 17, width: width - 36 });
    const well = { x: 25, y: 79, width: width - 50, height: height - 105 };
    panel.add(new Image(this.picture('login_bg_4'), [5, 5, 2, 2]), well);
    this.titleImage = panel.add(new Image());
    this.onTap(panel.add(new SimpleButton(this.picture('bulletin_btn_6')), { x: width - 68, y: 18 }), this.close);
  }

  close(): void {
    this.removeFromParent();
  }

  protected picture(name: string): string {
    return `${this.sheet}.${name}_png`;
  }
}
