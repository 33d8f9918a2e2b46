import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { GoodsCellBase } from '../GoodsCellBase';
import { MallManager } from './MallManager';
import type { MallVo } from './MallVo';
import { word } from './mallTexts';

/** A goods of the mall in another shop's window. Its button buys one. */
export class MallCellBase extends GoodsCellBase<MallVo> {
  protected override get limitText(): string {
    return super.limitText || word('noLimit');
  }

  protected buy(): void {
    MallManager.getInstance().selecteId = this.data.id;
    GameDispatcher.getInstance().emit(EventName.MALL_BUY_REQ, 1);
  }
}
