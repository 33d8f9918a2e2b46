import { SimpleButton } from '#ui/widgets/SimpleButton';

const [NORMAL, SELECTED] = ['btnSkin_json.btn_2_png', 'btnSkin_json.btn_3_png'];

/** A button of the category list, which shows whether it is selected. */
export class CategoryButton extends SimpleButton {
  constructor(width: number, height: number, labelSize: number) {
    super(NORMAL);
    this.width = width;
    this.height = height;
    this.labelSize = labelSize;
  }

  get selected(): boolean {
    return this.source === SELECTED;
  }

  set selected(value: boolean) {
    this.source = value ? SELECTED : NORMAL;
  }

  reset(): void {
    this.label = '';
    this.selected = false;
  }
}
