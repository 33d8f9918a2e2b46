// What keeps the prices and red dots of these screens up to date.
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { RoleManager } from '#core/role/RoleManager';
import { RoleVo } from '#core/role/RoleVo';
import type { Cancellable } from '#ui/base/BaseContainer';
import { PriceUtil } from '#ui/util/PriceUtil';

/** Hears whenever the player may afford more or less than before. */
export function hearPurse(handler: () => void, owner: object): Cancellable[] {
  const { roleInfo } = RoleManager.getInstance();
  return [
    ...PriceUtil.hearAmounts(handler, owner),
    roleInfo.addEventListener(RoleVo.CHANGE_PLAYER_LVL, handler, owner),
  ];
}

/** Hears whenever the red dot of a slot may have changed. */
export function hearDots(handler: () => void, owner: object): Cancellable[] {
  const bus = GameDispatcher.getInstance();
  return [
    ...hearPurse(handler, owner),
    bus.addEventListener(EventName.UPDATE_MASTER_ATTR, handler, owner),
    bus.addEventListener(EventName.UPDATE_MASTER_TROOP_DATA, handler, owner),
    bus.addEventListener(EventName.UPDATE_MASTER_FORMATION_DATA, handler, owner),
  ];
}
