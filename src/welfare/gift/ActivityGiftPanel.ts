import { HubPanelBase } from '#activities/HubPanelBase';
import type { TabData } from '#ui/widgets/TabData';
import { ownWord } from '../offers/offerTexts';
import { ACTIVITY_GIFT_TYPE } from './ActivityGiftConst';
import { ActivityGiftManager } from './ActivityGiftManager';
import { DirectBuyManager } from './DirectBuyManager';
import { DirectBuyPage } from './DirectBuyPage';

/** The window of the gifts on sale; the direct gifts are its one page. */
export class ActivityGiftPanel extends HubPanelBase {
  constructor() {
    super(HubPanelBase.WELFARE_LOOK);
  }

  protected get flags(): ActivityGiftManager {
    return ActivityGiftManager.getInstance();
  }

  protected get tabDatas(): TabData<number>[] {
    return [this.tab(ACTIVITY_GIFT_TYPE.DIRECT_BUY, ownWord('directBuy'))];
  }

  protected override get titleSource(): string {
    return 'offers_json.title_gift_png';
  }

  protected initClasss(): void {
    this.gClass[ACTIVITY_GIFT_TYPE.DIRECT_BUY] = DirectBuyPage;
  }

  /** The flags are kept by gift, not by page. */
  protected override hasDot(): boolean {
    return DirectBuyManager.getInstance().checkIsHasCanRec();
  }
}
