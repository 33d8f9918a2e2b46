/*
 * Turns the army events of the melee into messages to the server, and opens the panels for placing
 * and moving generals. Most events are passed straight on with their data; a few orders take part
 * of it from MeleeManager, which must be filled beforehand. The reply about a city's fight goes
 * back into the same manager.
 */
import { Controller } from '#core/app/Controller';
import { EventName } from '#core/app/EventName';
import { singleton } from '#core/lib/singleton';
import {
  C_ENTER_MELEE_CITY,
  C_MELEE_DISPOSE,
  C_MELEE_HEAL_GENERAL,
  C_MELEE_MOVE,
  C_MELEE_ORDER_DIVIDE,
  C_MELEE_ORDER_RETREAT,
  C_MELEE_ORDER_SOLO,
  C_MELEE_ORDER_STRIKE,
  M_MELEE_CITY_INFO,
} from '#protocol';
import { Message } from '#ui/base/Message';
import { MeleeManager } from '../MeleeManager';
import { MeleeMovePanel } from '../map/MeleeMovePanel';
import { MeleeDisposePanel } from '../placing/MeleeDisposePanel';
import { moveRefusal } from './moveRefusal';

/** Sends what the player orders his generals in the melee, and follows the fight that he looks at. */
export class MeleeArmyController extends Controller {
  private readonly gMgr = MeleeManager.getInstance();

  static getInstance(): MeleeArmyController {
    return singleton(MeleeArmyController);
  }

  protected override listNotification(): void {
    const { socket, gMgr } = this;
    this.on(EventName.OPEN_MELEE_DISPOSE, () => singleton(MeleeDisposePanel).open());
    this.on(EventName.SEND_MELEE_DISPOSE, ({ data: generalId }) => socket.send(C_MELEE_DISPOSE.of({ generalId })));
    this.on(EventName.OPEN_MELEE_MOVE, ({ data }) => this.openMove(data.cityId));
    // The list is copied into the message, so the message does not share the sender's array.
    this.on(EventName.SEND_GENERAL_MOVE, ({ data: { cityId, list } }) =>
      socket.send(C_MELEE_MOVE.of({ cityId, generalId: [...list] })),
    );
    this.on(EventName.SEND_MELEE_GENERAL_RELIVE, ({ data }) =>
      socket.send(C_MELEE_HEAL_GENERAL.of({ generalId: data.id })),
    );
    // The event carries no city; fightCityId must already name the one being looked at.
    this.on(EventName.SEND_MELEE_CITY_FIGHT_INFO, () =>
      socket.send(C_ENTER_MELEE_CITY.of({ cityId: gMgr.fightCityId })),
    );
    this.on(EventName.SEND_MELEE_STRIKE, ({ data: { cityId } }) => {
      // Striking mode ends as soon as the order goes out, without waiting for an answer.
      gMgr.strikeState = false;
      // The city comes from the event, but the general is the one stored in the manager earlier.
      socket.send(C_MELEE_ORDER_STRIKE.of({ cityId, generalId: gMgr.strikeGeneral }));
    });
    this.on(EventName.SEND_MELEE_SOLO, ({ data: generalId }) => socket.send(C_MELEE_ORDER_SOLO.of({ generalId })));
    this.on(EventName.SEND_MELEE_DIVIDE, ({ data: generalId }) => socket.send(C_MELEE_ORDER_DIVIDE.of({ generalId })));
    this.on(EventName.SEND_MELEE_RETREAT, ({ data }) =>
      socket.send(C_MELEE_ORDER_RETREAT.of({ generalId: [...data] })),
    );
  }

  protected override registerMsgHandler(): void {
    this.onMsg(M_MELEE_CITY_INFO, (message) => this.gMgr.parseMeleeCityInfoMsg(message));
  }

  private openMove(cityId: number): void {
    // A refusal is the text to show, and then no panel opens; an empty result means that the move
    // may be prepared.
    const refusal = moveRefusal(cityId);
    if (refusal) Message.show(refusal);
    else {
      // Set before opening, because the cells of the panel use it to tell who is already in that
      // city.
      this.gMgr.showCityId = cityId;
      singleton(MeleeMovePanel).open();
    }
  }
}
