import { UrlManager } from '#core/app/UrlManager';
import { Image } from '#core/lib/Image';
import type { MasterConfigVo } from '#generals/data/MasterConfigVo';
import { PubHeadSubView } from '#recruit/shared/PubHeadSubView';

/** Above all that a draw card lays over the figure. */
const PLATE_Y = 215;

/** The general of a draw card, the lower part of his figure in the shade. */
export class FamousPubHeadSubView extends PubHeadSubView {
  private readonly shade = new Image().set({ x: 7, y: 7 });

  constructor() {
    super();
    this.addChildAt(this.shade, 1);
    this.setName('', PLATE_Y);
    this.touchable = false;
  }

  override setData(record: MasterConfigVo): void {
    super.setData(record);
    this.shade.loadByURL(UrlManager.getMasterPreBgUrl(record.color));
  }
}
