import { Controller } from '#core/app/Controller';
import { EventName } from '#core/app/EventName';
import { hearReconnect } from '#core/app/hearReconnect';
import { singleton } from '#core/lib/singleton';
import { C_QUIT_MELEE_CITY, M_MELEE_FIGHT_RESULT } from '#protocol';
import { PopPanel } from '#ui/base/PopPanel';
import { MeleeManager } from '../MeleeManager';
import { MeleeFightPanel } from './MeleeFightPanel';

/** Opens the fight at a city of the melee, and has it followed for as long as the player looks at it. */
export class MeleeFightController extends Controller {
  private panel: MeleeFightPanel | undefined;

  static getInstance(): MeleeFightController {
    return singleton(MeleeFightController);
  }

  protected override listNotification(): void {
    this.on(EventName.OPEN_MELEE_CITY_INFO, ({ data }) => this.openFight(data.cityId));
    // The map has been entered again by then: its controller hears these first.
    hearReconnect(this.askAgain, this);
  }

  protected override registerMsgHandler(): void {
    this.onMsg(M_MELEE_FIGHT_RESULT, ({ cityId, result }) => {
      const isWatched = this.panel?.isPop && cityId.value === MeleeManager.getInstance().fightCityId;
      if (isWatched) this.panel?.showResult(result.value);
    });
  }

  private openFight(cityId: number): void {
    MeleeManager.getInstance().fightCityId = cityId;
    this.panel = singleton(MeleeFightPanel);
    this.panel.addEventListener(PopPanel.CLOSE, this.leaveFight, this);
    this.panel.open();
  }

  private leaveFight(): void {
    this.socket.send(C_QUIT_MELEE_CITY.of({}));
  }

  private askAgain(): void {
    if (this.panel?.isPop) this.dispatcher.emit(EventName.SEND_MELEE_CITY_FIGHT_INFO);
  }
}
