import { RoleManager } from '#core/role/RoleManager';
import { Emitter, eventType } from '#engine';
import { GiftState, type KaifuCbgGiftSocketVo } from '#protocol';
import { GiftUtil } from '../../shared/GiftUtil';
import type { GiftsRow } from '../RankedRow';
import { RankedGiftVo } from './RankedGiftVo';

/** The gifts that a ranked activity sells. */
export class RankedGiftBaseManager extends Emitter {
  static readonly UPDATE_DATA = eventType('UPDATE_DATA');
  /** The page asks for a gift that is paid. */
  static readonly REQ_REC_GIFT = eventType<{ id: number }>('REQ_REC_GIFT');

  declare readonly copy: { gifts: GiftsRow };
  /** In the server's order. */
  private gifts: readonly RankedGiftVo[] = [];

  /** Whether a gift waits to be claimed, also one above the player's level. */
  get isFlag(): boolean {
    return this.gifts.some(({ state }) => state === GiftState.HAS_BUY);
  }

  updatePanelData(records: readonly KaifuCbgGiftSocketVo[]): void {
    this.gifts = records.map((record) => new RankedGiftVo(record));
    this.emit(RankedGiftBaseManager.UPDATE_DATA);
  }

  /** The server has granted it; false for a gift that is not listed. */
  markClaimed(id: number): boolean {
    const gift = this.getGiftVoById(id);
    if (!gift) return false;
    gift.state = GiftState.HAS_REC;
    this.emit(RankedGiftBaseManager.UPDATE_DATA);
    return true;
  }

  getGiftVoById(id: number): RankedGiftVo | undefined {
    return this.gifts.find((gift) => gift.id === id);
  }

  /** Those that the player's level allows, as they are shown. */
  getGiftList(): RankedGiftVo[] {
    const { playerLvl } = RoleManager.getInstance().roleInfo;
    return GiftUtil.inOrder(
      this.gifts.filter(({ lv }) => lv <= playerLvl),
      ({ id }) => id,
    );
  }
}
