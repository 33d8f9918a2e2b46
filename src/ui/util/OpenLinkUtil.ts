import type { LinkParams } from '#core/app/Feature';
import { FeatureRegistry } from '#core/app/FeatureRegistry';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { Message } from '../base/Message';
import { PopPanelManager } from '../base/PopPanelManager';
import { JumpCodes } from './JumpCodes';
import { languageTexts } from './languageTexts';

const word = languageTexts({ notOpen: 447 });

/** Opens another feature's screen without knowing that feature, and says so when the game does not have it. */
export class OpenLinkUtil extends JumpCodes {
  /** Opens the screen that a feature lists under this code in its `links`. */
  static open(code: number, params?: LinkParams): void {
    const link = FeatureRegistry.getInstance().link(code);
    if (!link) {
      OpenLinkUtil.showNotOpen();
      return;
    }
    const panels = PopPanelManager.getInstance();
    const before = panels.openPanels;
    link(params);
    const opened = panels.openPanels.filter((panel) => !before.includes(panel));
    // The sub panels from which the player comes would cover a full-screen one.
    if (opened.some(({ gIsSubPanel }) => !gIsSubPanel))
      panels.closeAll(panels.openPanels.filter((panel) => !panel.gIsSubPanel || opened.includes(panel)));
  }

  static checkHasOpenCode(code: number): boolean {
    return FeatureRegistry.getInstance().link(code) !== undefined;
  }

  /** Raises a screen's opening event on the bus. */
  static openByEvent<T>(...event: Parameters<typeof GameDispatcher.prototype.emit<T>>): void {
    GameDispatcher.getInstance().emit<T>(...event);
  }

  /** Tells the player that what was tapped is not open yet. */
  static showNotOpen(): void {
    Message.show(word('notOpen'));
  }
}
