import { GameManager } from '#core/app/GameManager';
import { singleton } from '#core/lib/singleton';
import { Emitter, eventType } from '#engine';
import type { M_EQUIP_SHOP } from '#protocol';
import { ShopBaseVo } from '../ShopBaseVo';
import { EquipMallVo } from './EquipMallVo';

/** The equipment mall as the server last sent it; the client counts nothing itself. */
export class EquipMallManager extends Emitter {
  static readonly UPDATE_DATA = eventType('UPDATE_DATA');
  static readonly UPDATE_REFRESH = eventType('UPDATE_REFRESH');
  static readonly FLAG_VALUE_CHANGE = eventType('flag_change');
  /** Seconds of cool-down from which no refresh is possible. */
  static readonly TIME = 36_000;

  blessLv = 0;
  blessNum = 0;
  blessMax = 0;
  /** In server seconds. */
  cdEndTime = 0;
  /** The price of clearing the cool-down, and the clearings left. */
  costGold = 0;
  cdTimes = 0;
  /** The quality from which goods are worth a question before they are refreshed away. */
  goodColor = 0;
  /** In the server's order. */
  equipMallList: readonly EquipMallVo[] = [];
  /** For the rest of the run, a clearing or a refresh does not ask first. */
  todayNoTips = false;
  refreshTodayNoTips = false;

  static getInstance(): EquipMallManager {
    return singleton(EquipMallManager);
  }

  /** In seconds. */
  get cdLeft(): number {
    return Math.max(this.cdEndTime - GameManager.getInstance().clientTime, 0);
  }

  /** A refresh is possible. */
  get isFlag(): boolean {
    return this.cdLeft < EquipMallManager.TIME;
  }

  /** A refresh would take away a good find. Goods without a limit are none. */
  get isTips(): boolean {
    return this.equipMallList.some(({ canBuyCount, item }) => canBuyCount > 0 && (item?.color ?? 0) >= this.goodColor);
  }

  parseEquipMallData(message: M_EQUIP_SHOP): void {
    this.blessLv = message.level.value;
    this.blessNum = message.blessNum.value;
    this.blessMax = message.blessMax.value;
    this.cdEndTime = message.cdEndTime;
    this.costGold = message.clearCdCost.value;
    this.cdTimes = message.leftClearTimes.value;
    this.goodColor = message.colorLimit.value;
    this.equipMallList = ShopBaseVo.withKnownItems(message.itemList).map((it) => new EquipMallVo().parseMsgData(it));
    this.emit(EquipMallManager.UPDATE_DATA);
    this.emit(EquipMallManager.FLAG_VALUE_CHANGE);
  }

  getEquipMallVo(id: number): EquipMallVo | undefined {
    return this.equipMallList.find((goods) => goods.id === id);
  }
}
