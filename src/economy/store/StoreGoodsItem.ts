import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { GoodsCellBase } from '../GoodsCellBase';
import type { StoreVo } from './StoreVo';

/** One goods of the store that the shop window shows. */
export class StoreGoodsItem extends GoodsCellBase<StoreVo> {
  protected override get showsPieces(): boolean {
    return true;
  }

  protected buy(): void {
    GameDispatcher.getInstance().emit(EventName.STORE_BUY_REQ, { id: this.data.id, count: 1 });
  }
}
