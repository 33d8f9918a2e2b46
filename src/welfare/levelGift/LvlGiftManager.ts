/*
 * Joins the gift table with the server's list of claimed gifts and the player's level. The page
 * reads the sorted gifts and their states from here, and the welfare window gets one flag for them
 * all. Requests travel as events on this object, and INFO_COMPLETE tells listeners that a new list
 * is in.
 */
import { mapTable } from '#core/config/readTable';
import { singleton } from '#core/lib/singleton';
import { RoleManager } from '#core/role/RoleManager';
import { Emitter, eventType } from '#engine';
import { type M_LEVEL_AWARD_INFO, ReceiveState } from '#protocol';
import { WELFAREYPE } from '../window/WelfareConst';
import { WelfareManager } from '../window/WelfareManager';
import { LvlGiftBaseVo } from './LvlGiftBaseVo';

/** The level gifts, and which of them are claimed. */
export class LvlGiftManager extends Emitter {
  static readonly REQ_INFO = eventType('REQ_INFO');
  static readonly INFO_COMPLETE = eventType('INFO_COMPLETE');
  /** `id` is the gift's `index`. */
  static readonly REQ_GET_AWARD = eventType<{ id: number }>('REQ_GET_AWARD');

  /** The `index` of each claimed gift. */
  hasGetList: readonly number[] = [];
  /** Before the server's first list every gift would look unclaimed. */
  private hasList = false;
  /**
   * Keyed by index, and empty until the table is parsed.
   */
  private gifts = new Map<number, LvlGiftBaseVo>();

  static getInstance(): LvlGiftManager {
    return singleton(LvlGiftManager);
  }

  /** By index, the claimed ones last. */
  get baseList(): LvlGiftBaseVo[] {
    // Rank is 0 for unclaimed and 1 for claimed, and equal ranks fall back to the index. With
    // gifts 1, 2 and 3 and only 1 claimed, the order is 2, 3, 1.
    const rank = ({ index }: LvlGiftBaseVo) => Number(this.hasGetList.includes(index));
    return [...this.gifts.values()].sort((a, b) => rank(a) - rank(b) || a.index - b.index);
  }

  parseConfigData(table: unknown): void {
    this.gifts = mapTable(table, (key, row) => new LvlGiftBaseVo().parseConfigData(key, row));
  }

  getBaseVoByIndex(index: number): LvlGiftBaseVo | undefined {
    return this.gifts.get(index);
  }

  /**
   * The level is tested first, so a gift above the player's level counts as UnReceive whatever the
   * claimed list says.
   */
  getState({ index, lv }: LvlGiftBaseVo): ReceiveState {
    if (RoleManager.getInstance().roleInfo.playerLvl < lv) return ReceiveState.UnReceive;
    return this.hasGetList.includes(index) ? ReceiveState.HasReceive : ReceiveState.CanReceive;
  }

  /**
   * The new list replaces the old one as a whole. hasList must be set before checkRedIcon, which
   * would otherwise return without touching the flag.
   */
  parseMsgInfoHandler({ hadGainList }: M_LEVEL_AWARD_INFO): void {
    this.hasGetList = hadGainList.map((index) => index.value);
    this.hasList = true;
    this.emit(LvlGiftManager.INFO_COMPLETE);
    this.checkRedIcon();
  }

  /**
   * Before the first list it returns false and leaves the flag as it is. Later, one claimable gift
   * is enough: at player level 30, with the level 10 gift claimed and the level 20 gift not, the
   * flag goes on.
   */
  checkRedIcon(): boolean {
    if (!this.hasList) return false;
    const flag = [...this.gifts.values()].some((gift) => this.getState(gift) === ReceiveState.CanReceive);
    WelfareManager.getInstance().setFlag(WELFAREYPE.LVL_GIFT, flag);
    return flag;
  }
}
