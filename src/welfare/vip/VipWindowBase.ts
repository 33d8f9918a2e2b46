import { Stage } from '#engine';
import { PopPanel } from '#ui/base/PopPanel';

/** The base of the VIP windows: as large as the stage, without a frame, and fit to be the page of another. */
export class VipWindowBase extends PopPanel {
  constructor() {
    super('', true, -1, 1);
    this.setSize(Stage.DESIGN_WIDTH, Stage.DESIGN_HEIGHT);
    this.gBtnClose?.move(1080, 61);
    // A tap beside the picture reaches the backdrop.
    this.touchEnabled = false;
    this.gTitle.visible = false;
    this.isShowMainUI = true;
    this.openSound = 'click_pay';
  }

  /** As a page it has neither backdrop nor close button. */
  isShowMask(visible: boolean): void {
    this.gBgMask.visible = visible;
    this.gBtnClose?.set({ visible });
  }
}
