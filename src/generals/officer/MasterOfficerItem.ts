/*
 * Draws one row of the rank list and compares its rank with the one a general has reached. The row
 * isn't told which general that is: it reads `officerId` from the roster, so the panel must set
 * that id before it fills the list.
 */
import { Image } from '#core/lib/Image';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import { Label } from '#ui/widgets/Label';
import type { MasterOfficerConfigVo } from '../data/growth/MasterOfficerConfigVo';
import { MasterManager } from '../data/MasterManager';

/** One rank of the ladder, with the merit that reaches it; a star marks one that brings a skill. */
export class MasterOfficerItem extends BaseItemRenderer<MasterOfficerConfigVo> {
  private ground: Image;
  private nameLabel: Label;
  private featsLabel: Label;
  private skillMark: Image;

  protected override configUI(): void {
    this.set({ width: 300, height: 38 });
    this.ground = this.add(new Image(), { y: 1, width: 300, height: 36 });
    this.skillMark = this.add(new Image('iconSkin_json.icon_star_2_png'), { x: 5, y: 9, width: 20, height: 20 });
    this.nameLabel = this.add(new Label(), { x: 28, verticalCenter: 0, size: 20 });
    this.featsLabel = this.add(new Label(), { right: 14, verticalCenter: 0, size: 20 });
  }

  protected override dataChanged(): void {
    const roster = MasterManager.getInstance();
    const reached = roster.getMasterVoById(roster.officerId)?.officerLv ?? 0;
    const { lv, colorName, feats, skillId } = this.data;
    // With rank 3 reached, the texts of ranks 4 and up fade to 0.75, ranks 1 to 3 stay opaque, and
    // rank 3 alone gets the current-row ground. A general that isn't found counts as rank 0.
    const alpha = lv > reached ? 0.75 : 1;
    this.ground.source = lv === reached ? 'officerSkin_json.curRow_png' : 'bgSkin_json.bg_14_png';
    this.nameLabel.set({ htmlText: colorName, alpha });
    this.featsLabel.set({ text: String(feats), alpha });
    this.skillMark.visible = skillId > 0;
  }
}
