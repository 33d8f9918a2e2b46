import { Controller } from '#core/app/Controller';
import { EventName } from '#core/app/EventName';
import { singleton } from '#core/lib/singleton';
import { DefenseChoseAdviserPanel } from './DefenseChoseAdviserPanel';
import { DefenseEnterPanel } from './DefenseEnterPanel';
import { DefenseFormationPanel } from './DefenseFormationPanel';

/** The teams are opened to send one to a city. */
const FOR_CITY = 2;

/** Opens the entry of the city defense, the player's teams and the list of their advisers. */
export class DefenseTeamController extends Controller {
  static getInstance(): DefenseTeamController {
    return singleton(DefenseTeamController);
  }

  protected override listNotification(): void {
    this.on(EventName.OPEN_DEFENSE_ENTER_PANEL, () => singleton(DefenseEnterPanel).open());
    this.on(EventName.OPEN_DEFENSE_FORMATION_PANEL, ({ data: { type, id = 0 } }) => {
      const panel = singleton(DefenseFormationPanel);
      panel.chooseForCity(type === FOR_CITY);
      panel.showId(id);
      panel.open();
    });
    this.on(EventName.OPEN_DEFENSE_ADVISER_SELECT_PANEL, ({ data }) => {
      const panel = singleton(DefenseChoseAdviserPanel);
      panel.open();
      panel.setBattleType(data.battleType);
    });
    this.on(EventName.CLOSE_DEFENSE_ADVISER_SELECT_PANEL, () => singleton(DefenseChoseAdviserPanel).close());
  }
}
