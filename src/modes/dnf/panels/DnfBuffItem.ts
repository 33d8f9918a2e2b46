import { BuffTips } from '#battle/shared/BuffTips';
import type { BuffVo } from '#battle/simulation/buffs/BuffVo';
import { UrlManager } from '#core/app/UrlManager';
import { Image } from '#core/lib/Image';
import type { Pool } from '#core/lib/Pool';
import { BaseContainer } from '#ui/base/BaseContainer';
import { CellPools } from '#ui/widgets/cell/CellPools';

const RADIUS = 23;
const TIP = { x: 15, y: -15 };

/** The icon of a buff gained in the dungeon. A tap explains it. */
export class DnfBuffItem extends BaseContainer {
  private buff: BuffVo | undefined;
  private icon: Image;

  static creat(buff: BuffVo): DnfBuffItem {
    const item = DnfBuffItem.CACHE_POOL.take();
    item.buff = buff;
    return item;
  }

  static cache(item: DnfBuffItem): void {
    DnfBuffItem.CACHE_POOL.release(item);
  }

  private static get CACHE_POOL(): Pool<DnfBuffItem> {
    return CellPools.of(DnfBuffItem);
  }

  /** Takes it off its parent and puts it into the pool. */
  reset(): void {
    this.removeFromParent();
    this.buff = undefined;
    DnfBuffItem.cache(this);
  }

  protected override configUI(): void {
    const size = { width: 2 * RADIUS, height: 2 * RADIUS };
    this.set(size);
    this.icon = this.add(new Image(), size);
    // Each touch closes the tip, so each tap must open it again.
    this.onFastTap(this, () => {
      const { x, y } = this.localToStage(TIP.x, TIP.y);
      if (this.buff) BuffTips.show(this.buff.id, x, y);
    });
  }

  protected override active(): void {
    if (this.buff) this.icon.loadByURL(UrlManager.getBuffIcon(this.buff.icon));
  }

  protected override deActive(): void {
    this.icon.reset();
  }
}
