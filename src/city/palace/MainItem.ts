import { SimpleButton } from '#ui/widgets/SimpleButton';

/** The tall picture button of one function of the palace. */
export class MainItem extends SimpleButton {
  constructor(picture: string) {
    super(`palace_json.${picture}_png`);
    this.width = 230;
    this.height = 430;
  }

  showDot(isShown: boolean): void {
    this.setBubble(isShown, -4, 4);
  }
}
