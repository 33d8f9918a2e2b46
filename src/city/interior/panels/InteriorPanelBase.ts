import { PopPanel } from '#ui/base/PopPanel';

/** The frame of the interior's dialogs, which leave the HUD in view. */
export class InteriorPanelBase extends PopPanel {
  constructor(width: number, height: number, isAutoClose: boolean) {
    super('', true, 2, 1, true, isAutoClose);
    this.isShowMainUI = true;
    this.setSize(width, height);
  }
}
