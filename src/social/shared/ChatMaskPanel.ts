import { Box, GameTouch } from '#engine';
import { Backdrop } from '#ui/base/Backdrop';
import { BaseContainer } from '#ui/base/BaseContainer';

/** The base of what pops up over a part of the screen, and closes when a touch begins anywhere beside it. */
export class ChatMaskPanel extends BaseContainer {
  constructor() {
    super();
    this.addEventListener(Box.ADDED_TO_STAGE, this.unsettle, this);
    this.addChildAt(new Backdrop(0), 0).addEventListener(GameTouch.BEGIN, () => this.isSettled && this.close());
  }

  close(): void {
    this.removeFromParent();
  }
}
