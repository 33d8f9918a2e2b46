import { UrlManager } from '#core/app/UrlManager';
import { Image } from '#core/lib/Image';
import { Box } from '#engine';
import { ColorUtil } from '#ui/util/ColorUtil';

/** The icon of a break-through skill, 87 x 87; grey while the skill is closed. */
export class MasterTuPoSkillGrid extends Box {
  private readonly icon = this.add(new Image(), { x: 10, y: 10, width: 67, height: 67 });
  private readonly ring = this.add(new Image('master_json.bg_skill_png'));

  setData(skillId: number, isOpen: boolean): void {
    this.icon.source = UrlManager.getSkillIconUrl(skillId);
    for (const part of [this.icon, this.ring]) ColorUtil.setGray(part, !isOpen);
  }
}
