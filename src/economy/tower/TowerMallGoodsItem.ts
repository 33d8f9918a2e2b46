/*
 * Adds two things to the common goods cell: a lock text for goods whose crusade chapter is not
 * reached, and a mark on needed items. Purchases leave as an event for a single piece.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { Image } from '#core/lib/Image';
import { GoodsCellBase } from '../GoodsCellBase';
import { shopWord } from '../shopTexts';
import { TowerMallManager } from './TowerMallManager';
import { TowerMallVo } from './TowerMallVo';

/** One goods of the tower mall, marked when a leading general lacks its item. */
export class TowerMallGoodsItem extends GoodsCellBase<TowerMallVo> {
  private neededMark: Image;

  protected override get lockText(): string {
    // `isOpen` is called without its flag, so drawing a locked cell pops up no message.
    return this.data.isOpen() ? '' : shopWord('needsChapter', TowerMallVo.crusadeName, this.data.towerLvLimit);
  }

  protected buy(): void {
    GameDispatcher.getInstance().emit(EventName.TOWER_MALL_BUY_REQ, { id: this.data.id, count: 1 });
  }

  protected override configUI(): void {
    super.configUI();
    this.neededMark = this.gContent.add(new Image('storeSkin_json.needFlag_png'), { x: 2, y: 2, touchable: false });
  }

  protected override drawGoods(): void {
    super.drawGoods();
    // Reads the set last worked out by `checkShowTids`; redrawing does not recompute it.
    this.neededMark.visible = TowerMallManager.getInstance().getIsShowByTid(this.data.itemTid);
  }
}
