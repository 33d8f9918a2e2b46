/*
 * Turns the opening events of the player's screens into calls on the panels themselves. Senders
 * need to know just the event, not the panel class. The panels are looked up inside the handlers,
 * so registering the events builds none of them. The events carry nothing the panels need, except
 * the game tip's, whose data chooses what it shows.
 */
import { Controller } from '#core/app/Controller';
import { EventName } from '#core/app/EventName';
import { singleton } from '#core/lib/singleton';
import { WorldAddTipPanel } from '../hud/popups/WorldAddTipPanel';
import { GameTipPanel } from '../shared/GameTipPanel';
import { ChangeAppearancePanel } from './appearance/ChangeAppearancePanel';
import { FeedBackPanel } from './feedback/FeedBackPanel';
import { ChangeNamePanel } from './info/ChangeNamePanel';
import { RolePanel } from './info/RolePanel';

/** Opens the player's own screen and its pop-ups. Each is made on its first opening and kept. */
export class PlayerPanelController extends Controller {
  static getInstance(): PlayerPanelController {
    return singleton(PlayerPanelController);
  }

  protected override listNotification(): void {
    this.on(EventName.OPEN_ROLE_PANEL, () => singleton(RolePanel).showPanel());
    this.on(EventName.OPEN_CHANGE_APPEARANCE_PANEL, () => singleton(ChangeAppearancePanel).open());
    this.on(EventName.OPEN_CHANGE_NAME_PANEL, () => singleton(ChangeNamePanel).open());
    this.on(EventName.OPEN_WORLD_ADD_TIP_PANEL, () => singleton(WorldAddTipPanel).open());
    this.on(EventName.OPEN_FEEDBACK_PANEL, () => singleton(FeedBackPanel).open());
    this.on(EventName.OPEN_GAME_TIP_PANEL, ({ data }) => {
      const panel = singleton(GameTipPanel);
      // The type goes in before the opening, so the panel does not open on the type of an earlier
      // tip.
      panel.setType(data);
      panel.open();
    });
  }
}
