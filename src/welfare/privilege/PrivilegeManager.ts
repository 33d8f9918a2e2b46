import { singleton } from '#core/lib/singleton';
import { Emitter, eventType } from '#engine';
import { PRIVILEGE_STATE, type PRIVILEGE_TYPE, type PrivilegeListSocketVo } from '#protocol';
import { PrivilegeVo } from './PrivilegeVo';

/** Knows which privilege cards the player has. */
export class PrivilegeManager extends Emitter {
  static readonly PANEL_UPDATE = eventType('PANEL_UPDATE');

  private cards = new Map<number, PrivilegeVo>();

  static getInstance(): PrivilegeManager {
    return singleton(PrivilegeManager);
  }

  updatePanelData(list: readonly PrivilegeListSocketVo[]): void {
    this.cards = new Map(list.map((card) => [card.type, new PrivilegeVo(card)]));
    this.emit(PrivilegeManager.PANEL_UPDATE);
  }

  isHasActive(type: PRIVILEGE_TYPE): boolean {
    return this.cards.get(type)?.state === PRIVILEGE_STATE.ACTIVE;
  }
}
