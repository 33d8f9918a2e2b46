/*
 * Draws the row of order buttons and turns a tap into an order, or its cancellation, on the game
 * bus. The `ORDERS` table drives it: an entry says where its button stands, which city and
 * tutorial step belong to it, how to tell from the two unit states that it is in force, and which
 * events to send. `buttons` runs parallel to the table, so one index serves both. A tap changes no
 * picture itself; the buttons are redrawn when `FightManager` reports a new state.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import type { DataEventType } from '#engine';
import { GuideConst } from '#guide/GuideConst';
import { GuideManager } from '#guide/GuideManager';
import { BaseContainer } from '#ui/base/BaseContainer';
import { Message } from '#ui/base/Message';
import { FightManager } from '../../../FightManager';
import { FightState } from '../../../FightState';
import { word } from '../../screenTexts';
import { OrderControl } from '../HudControl';
import { FightOperatingBtn } from './FightOperatingBtn';

interface Order {
  /** Its place in the row, from 1. */
  type: number;
  /** Taking this campaign city opens it. */
  cityId: number;
  /** The tutorial step at which it is the next to open. */
  step: number;
  /**
   * Orders overlap: with general and soldiers both on ATTACK, the entries of types 3, 2 and 1 are
   * in force together.
   */
  isInForce(general: FightState, soldiers: FightState): boolean;
  give: DataEventType<void>;
  lift: DataEventType<void>;
}

const { ATTACK, BACK } = FightState;
const BUTTON_STEP = 110;

/** In the order in which they open, which is that of `OrderControl`. */
const ORDERS: readonly Order[] = [
  {
    type: 3,
    cityId: 102,
    step: GuideConst.GUIDE_INDEX_2,
    isInForce: (general, soldiers) => general === ATTACK && soldiers === ATTACK,
    give: EventName.FIGHT_ORDER_ALL_GO,
    lift: EventName.FIGHT_ORDER_ALL_STAND,
  },
  {
    type: 2,
    cityId: 103,
    step: GuideConst.GUIDE_INDEX_5,
    isInForce: (_, soldiers) => soldiers === ATTACK,
    give: EventName.FIGHT_ORDER_SOLDIER_GO,
    lift: EventName.FIGHT_ORDER_SOLDIER_STAND,
  },
  {
    type: 1,
    cityId: 104,
    step: GuideConst.GUIDE_INDEX_7,
    isInForce: (general) => general === ATTACK,
    give: EventName.FIGHT_ORDER_HERO_GO,
    lift: EventName.FIGHT_ORDER_HERO_STAND,
  },
  {
    type: 4,
    cityId: 105,
    step: GuideConst.GUIDE_INDEX_9,
    isInForce: (general, soldiers) => general === BACK && soldiers === BACK,
    give: EventName.FIGHT_ORDER_ESCAPE,
    lift: EventName.FIGHT_ORDER_ALL_STAND,
  },
];

function isInForce(order: Order): boolean {
  const { attackMasterState, attackSoldierState } = FightManager.getInstance();
  return order.isInForce(attackMasterState, attackSoldierState);
}

/** The four order buttons: general, soldiers, all, retreat. A tap on an order in force halts those who follow it. */
export class FightOperatingView extends BaseContainer {
  /** One for each of `ORDERS`. */
  private buttons: FightOperatingBtn[];

  /**
   * Works while controls count from 1 in the order of `ORDERS`; sorting the table by `type` would
   * hand out the wrong buttons.
   */
  getButton(control: OrderControl): FightOperatingBtn {
    return this.buttons[control - 1];
  }

  protected override configUI(): void {
    this.buttons = ORDERS.map((order) => {
      // Table order is not screen order: the first entry has type 3 and so stands at x = 220, the
      // third has type 1 and stands at 0.
      const button = this.add(new FightOperatingBtn(order.type), { x: (order.type - 1) * BUTTON_STEP });
      button.setCity(order.cityId);
      button.addEventListener(FightOperatingBtn.TAP_BTN, () => this.toggle(order), this);
      return button;
    });
  }

  protected override active(): void {
    const fight = FightManager.getInstance();
    this.listen(fight, FightManager.ATTACK_MASTER_STATE_CHANGE, this.drawOrders);
    this.listen(fight, FightManager.ATTACK_SOLDIER_STATE_CHANGE, this.drawOrders);
    this.listenBus(EventName.SHOW_HIDE_FIGHT_OPERAT_BTN, ({ data: { type, state } }) => {
      // Values outside the enum are skipped, since no button answers to them.
      if (type in OrderControl) this.getButton(type).isOpen = state === 1;
    });
    this.drawOrders();
    this.lockForTutorial();
  }

  private drawOrders(): void {
    for (const [index, button] of this.buttons.entries()) button.source = button.getPicture(isInForce(ORDERS[index]));
  }

  /** The next order to open names its city; those after it are only locked. */
  private lockForTutorial(): void {
    // With no step pending `next` is -1 and each button is open. With `next` = 1 the first is
    // open, the second is locked and names its city, and the last two are locked without a text.
    const next = ORDERS.findIndex(({ step }) => GuideManager.getInstance().checkNeedGuide(step));
    for (const [index, button] of this.buttons.entries()) {
      button.isOpen = next < 0 || index < next;
      button.isShowDes = index === next;
    }
  }

  private toggle(order: Order): void {
    const { isFighting, isAutoFight } = FightManager.getInstance();
    if (!isFighting) return;
    if (isAutoFight) Message.show(word('inAutoFight'));
    else GameDispatcher.getInstance().emit(isInForce(order) ? order.lift : order.give);
  }
}
