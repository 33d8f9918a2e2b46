import { singleton } from '#core/lib/singleton';

/** Knows whether the pack that unlocks the totem is on offer. */
export class TotemRechargeManager {
  isOpen = false;

  static getInstance(): TotemRechargeManager {
    return singleton(TotemRechargeManager);
  }
}
