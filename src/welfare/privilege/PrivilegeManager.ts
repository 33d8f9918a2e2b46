import { HubFlagManagerBase } from '#activities/HubFlagManagerBase';
import { raw } from '#core/config/raw';
import { singleton } from '#core/lib/singleton';
import { AwardPackageManager } from '#core/role/AwardPackageManager';
import type { AwardEntry } from '#core/role/AwardPackageVo';
import { SysParamConst } from '#core/role/SysParamConst';
import { SysParamManager } from '#core/role/SysParamManager';
import { eventType } from '#engine';
import { PRIVILEGE_STATE, PRIVILEGE_TYPE, type PrivilegeListSocketVo } from '#protocol';
import { PRIVILEGE_ROW, PrivilegeConfigVo } from './PrivilegeConfigVo';
import { PrivilegeVo } from './PrivilegeVo';

/** The cards that become active by a claim, each with the parameter that names its second award package. */
const BONUS_PARAMS: Partial<Record<number, number>> = {
  [PRIVILEGE_TYPE.MASTER]: SysParamConst.PRIVILEGE_MASTER_GIFT,
  [PRIVILEGE_TYPE.MONTHCARD]: SysParamConst.PRIVILEGE_MONTHCARD_GIFT,
};

/** Knows which privilege cards there are and which the player has. A card's flag is on while its award waits. */
export class PrivilegeManager extends HubFlagManagerBase {
  static readonly PANEL_UPDATE = eventType('PANEL_UPDATE');
  static readonly BUY_PRIVILEGE_UPDATE = eventType('BUY_PRIVILEGE_UPDATE');
  static readonly REC_PRIVILEGE_UPDATE = eventType('REC_PRIVILEGE_UPDATE');

  readonly isOpen = true;
  /** Some card is still to be bought. */
  isBubble = true;
  private configs = new Map<number, PrivilegeConfigVo>();
  private cards: Map<number, PrivilegeVo> | undefined;

  static getInstance(): PrivilegeManager {
    return singleton(PrivilegeManager);
  }

  /** The cards that are offered to the player by now. */
  get openConfigs(): PrivilegeConfigVo[] {
    return [...this.configs.values()].filter(({ isOpen }) => isOpen);
  }

  parseConfigData(table: unknown): void {
    const rows = [...raw.byId(raw.record(PRIVILEGE_ROW))(table)];
    this.configs = new Map(rows.map(([type, row]) => [type, new PrivilegeConfigVo(type, row)]));
  }

  updatePanelData(list: readonly PrivilegeListSocketVo[]): void {
    if (this.cards && list.length > this.cards.size) this.isBubble = true;
    const cards = list.map((card) => new PrivilegeVo(card));
    this.cards = new Map(cards.map((card) => [card.type, card]));
    for (const { type, state } of cards) {
      if (this.isActiveByRec(type)) this.setFlag(type, state === PRIVILEGE_STATE.HAS_BUY);
    }
    if (!cards.some(({ state }) => state === PRIVILEGE_STATE.UN_BUY)) this.isBubble = false;
    this.emit(PrivilegeManager.PANEL_UPDATE);
  }

  getConfigDic(): ReadonlyMap<number, PrivilegeConfigVo> {
    return this.configs;
  }

  getConfigVoByType(type: number): PrivilegeConfigVo | undefined {
    return this.configs.get(type);
  }

  getAwardListByType(type: number): readonly AwardEntry[] {
    return this.getConfigVoByType(type)?.awardList ?? [];
  }

  /** What the claim of a card gives besides its awards. */
  getBonusListByType(type: number): readonly AwardEntry[] {
    const param = BONUS_PARAMS[type];
    const packageId = param && SysParamManager.getInstance().getSysCount(param);
    return AwardPackageManager.getInstance().getAwardList(packageId ?? 0);
  }

  getDic(): ReadonlyMap<number, PrivilegeVo> {
    return this.cards ?? new Map();
  }

  getVoByType(type: number): PrivilegeVo | undefined {
    return this.cards?.get(type);
  }

  isHasActive(type: PRIVILEGE_TYPE): boolean {
    return this.getVoByType(type)?.state === PRIVILEGE_STATE.ACTIVE;
  }

  /** Whether a bought card becomes active only when its award is claimed. */
  isActiveByRec(type: number): boolean {
    return type in BONUS_PARAMS;
  }

  override hasFlag(): boolean {
    return this.isBubble || super.hasFlag();
  }
}
