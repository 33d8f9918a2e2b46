import { GeneralListItemBase } from '#equipment/window/GeneralListItemBase';
import { QualityBadge } from '#generals/shared/QualityBadge';
import { SubMasterManager } from '../roster/SubMasterManager';

/** A general in the sub-generals' window; his dot is that of the sub-general he carries. */
export class SubMasterListItem extends GeneralListItemBase {
  private quality: QualityBadge;

  protected override configUI(): void {
    super.configUI();
    this.quality = this.add(new QualityBadge('Small'), { x: 165, y: 13 });
  }

  protected override drawHead(): void {
    super.drawHead();
    this.quality.show(this.data);
  }

  protected override hasDot(): boolean {
    const roster = SubMasterManager.getInstance();
    return roster.checkSubMasterFlag(roster.getVoByMasterId(this.data.id));
  }
}
