/*
 * Lists the contest's log from BiWuManager and asks for a fresh copy each time it becomes active.
 */
import { Image } from '#core/lib/Image';
import { PopPanel } from '#ui/base/PopPanel';
import { ZorScroller } from '#ui/base/ZorScroller';
import { BiWuManager } from '../BiWuManager';
import { BiWuLogItem } from './BiWuLogItem';

const LIST = { x: 30, y: 84, width: 690, height: 465 };

/** The player's contest fights, as attacker or defender. */
export class BiWuLogPanel extends PopPanel {
  private list: ZorScroller<BiWuLogItem>;

  constructor() {
    super('', true, 2, 1);
    this.setSize(750, 580);
    this.setImgTitle('biWuLog');
    this.setInnerBg(704, 479);
  }

  protected override configUI(): void {
    const { width, height, ...corner } = LIST;
    this.list = this.add(new ZorScroller(BiWuLogItem, width, height), corner);
    const shade = new Image('bgSkin_json.bg_shade_png');
    // Covers the last 34 pixels of the list, from y = 84 + 465 - 34 = 515, and lets touches
    // through to the entries beneath.
    this.add(shade, { x: LIST.x, y: LIST.y + height - 34, width, height: 34, touchable: false });
  }

  /**
   * Listening starts before the request, so the answer can't be missed. Until it arrives, the list
   * the manager already holds is shown.
   */
  protected override active(): void {
    const manager = BiWuManager.getInstance();
    this.listen(manager, BiWuManager.UPDATE_LOG, this.updateDataProvider);
    this.updateDataProvider();
    manager.emit(BiWuManager.REQ_LOG);
  }

  protected override deActive(): void {
    this.list.stopAnimation();
    this.list.scrollV = 0;
  }

  private updateDataProvider(): void {
    this.list.replaceAllDataProvider(BiWuManager.getInstance().logList);
  }
}
