/*
 * Lists a holiday's exchanges, with a countdown and a button for the shortcuts. It redraws on bag
 * updates as well as on new exchange data, since whether an exchange is possible depends on both.
 */
import { forCopy } from '#core/lib/forCopy';
import { BagManager } from '#items/BagManager';
import { ZorScroller } from '#ui/base/ZorScroller';
import { CountdownLabel } from '#ui/widgets/CountdownLabel';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { TIME_LEFT } from '../../activityTexts';
import { HubPageBase } from '../../HubPageBase';
import type { ExchangeCopy } from './ExchangeRow';
import { word } from './exchangeTexts';
import { NationalExchangeBaseManager } from './NationalExchangeBaseManager';
import { NationalExchangeItem } from './NationalExchangeItem';

/** The page of a holiday's exchanges. */
export class NationalExchangePanel extends HubPageBase {
  declare readonly copy: ExchangeCopy;
  private list: ZorScroller<NationalExchangeItem>;

  private get manager(): NationalExchangeBaseManager {
    return this.copy.Manager.getInstance();
  }

  protected override configUI(): void {
    super.configUI();
    this.add(new CountdownLabel(() => this.manager.remainTime, TIME_LEFT), { right: 190, y: 232 });
    const ways = new SimpleButton('btnSkin_json.btn_20_png', word('preLinks'));
    this.add(ways, { right: 34, y: 222, labelSize: 20 });
    // The page only asks for the window; the controller of the same holiday listens on this
    // manager and opens it.
    this.onTap(ways, () => this.manager.emit(NationalExchangeBaseManager.OPEN_PRE_LINK_PANEL));
    const { width } = NationalExchangeItem.SIZE;
    const list = new ZorScroller(forCopy(NationalExchangeItem, this.copy), width, 372, 0, 4);
    this.list = this.add(list, { x: 17, y: 290 });
    this.list.scrollPolicyH = 'off';
  }

  /**
   * Draws at once as well, because the data may have come before the page listened.
   */
  protected override active(): void {
    this.listen(BagManager.getInstance(), BagManager.BAG_UPDATE, this.draw);
    this.listen(this.manager, NationalExchangeBaseManager.UPDATE_DATA, this.draw);
    this.draw();
  }

  protected override deActive(): void {
    this.list.scrollV = 0;
  }

  /**
   * A bag update leaves the manager's list as it was. It is handed over again for the cells, whose
   * dots and item counts depend on the bag.
   */
  private draw(): void {
    this.list.replaceAllDataProvider(this.manager.getExchangeList());
  }
}
