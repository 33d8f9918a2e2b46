/*
 * Shows one resource as an icon with its amount and harvest time, or hides itself when its
 * building has none for this place.
 */
import { Image } from '#core/lib/Image';
import { Box } from '#engine';
import { MoneyUtil } from '#ui/util/MoneyUtil';
import { TimeUtil } from '#ui/util/TimeUtil';
import { Label } from '#ui/widgets/Label';
import type { SandFightBuildResourceVo } from '../model/SandFightBuildDetailVo';

/** What a building yields, and in what time. */
export class SandFightResourceItem extends Box {
  private readonly icon = this.add(new Image(), { width: 32, height: 32 });
  private readonly amount = this.add(new Label(), { x: 40, y: 5, size: 22 });

  /** Without a resource there is nothing to see. */
  setData(resource: SandFightBuildResourceVo | undefined): void {
    this.visible = resource !== undefined;
    if (!resource) return;
    this.icon.source = MoneyUtil.getMoneyIconUrlByTid(resource.itemId);
    // The harvest time is in seconds: 500 in 3600 seconds reads as 500, a slash, and one hour in
    // words.
    this.amount.text = `${resource.num}/${TimeUtil.seconds2ChineseTime1(resource.harvestTime)}`;
  }
}
