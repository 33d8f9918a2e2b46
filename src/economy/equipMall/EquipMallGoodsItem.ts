/*
 * Gives the common goods cell an upright shape and sends its purchase as a global event. The base
 * class takes the differences from the overridden getters, and the controller checks the request
 * before anything reaches the server.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { GoodsCellBase, type GoodsCellLayout } from '../GoodsCellBase';
import type { EquipMallVo } from './EquipMallVo';

/**
 * One object serves all cells, so it must not be changed for a single one. Its height is that of
 * the goods area, which holds one row.
 */
const UPRIGHT: GoodsCellLayout = {
  width: 207,
  height: 318,
  ground: 'storeSkin_json.tallItemBg_png',
  name: { horizontalCenter: 0, y: 140 },
  item: { horizontalCenter: 0, y: 24 },
  pieces: { horizontalCenter: 0, y: 171 },
  price: { horizontalCenter: 0, y: 196 },
  button: { horizontalCenter: 0, y: 236 },
};

/** One goods of the equipment mall. */
export class EquipMallGoodsItem extends GoodsCellBase<EquipMallVo> {
  protected override get layout(): GoodsCellLayout {
    return UPRIGHT;
  }

  protected override get showsPieces(): boolean {
    return true;
  }

  protected override get limitText(): string {
    return '';
  }

  protected buy(): void {
    // One piece for each tap, which suits a request that cannot state a count.
    GameDispatcher.getInstance().emit(EventName.EQUIP_MALL_BUY_REQ, { id: this.data.id, count: 1 });
  }
}
