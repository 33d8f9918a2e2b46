/*
 * Answers the events that open the melee's side panels. The activeness boxes and the rules open
 * directly, while the activity panel is looked up by the manager's current `actId`. Panels are
 * kept as singletons, so opening one again shows the same instance.
 */
import { Controller } from '#core/app/Controller';
import { EventName } from '#core/app/EventName';
import { singleton } from '#core/lib/singleton';
import { C_MELEE_ACTIVITY_PANEL, MELEE_ACT_ID } from '#protocol';
import { HelpTipView } from '#ui/base/HelpTipView';
import { MeleeManager } from '../MeleeManager';
import { word } from './activityTexts';
import { MeleeActiveBoxPanel } from './MeleeActiveBoxPanel';
import type { MeleeActivityPanelBase } from './MeleeActivityPanelBase';
import { MeleeCenterPanel } from './MeleeCenterPanel';
import { MeleeDonatePanel } from './MeleeDonatePanel';
import { MeleeStrikePanel } from './MeleeStrikePanel';

/**
 * Holds classes, not instances: a panel is not built until it is first opened. A new activity
 * needs its entry here.
 */
const PANELS = new Map<number, new () => MeleeActivityPanelBase>([
  [MELEE_ACT_ID.strike, MeleeStrikePanel],
  [MELEE_ACT_ID.centre, MeleeCenterPanel],
  [MELEE_ACT_ID.donate, MeleeDonatePanel],
]);

/** Opens what the melee offers beside its map: the activeness boxes, the running activity, and the rules of all. */
export class MeleeActivityController extends Controller {
  static getInstance(): MeleeActivityController {
    return singleton(MeleeActivityController);
  }

  protected override listNotification(): void {
    this.on(EventName.OPEN_MELEE_ACTIVE_BOX, () => singleton(MeleeActiveBoxPanel).open());
    this.on(EventName.OPEN_MELEE_ACTIVITY_HELP, this.showRules);
    this.on(EventName.OPEN_MELEE_ACTIVITY_PANEL, this.openActivity);
  }

  private showRules(): void {
    HelpTipView.show(word('rules'));
  }

  private openActivity(): void {
    const Panel = PANELS.get(MeleeManager.getInstance().actId);
    // An `actId` without a panel shows the rules, and nothing is requested.
    if (!Panel) {
      this.showRules();
      return;
    }
    singleton(Panel).open();
    // The panel is already open with what the manager holds, and redraws when its own update event
    // comes.
    this.socket.send(C_MELEE_ACTIVITY_PANEL.of({}));
  }
}
