/*
 * Layers a background, a skill icon and a dark shade, and takes no touches itself. setData swaps
 * the icon and shows the shade for an inactive skill.
 */
import { UrlManager } from '#core/app/UrlManager';
import { Image } from '#core/lib/Image';
import { Box, Shape } from '#engine';
import { SubMasterSkillManager } from '../SubMasterSkillManager';

const ICON = { x: 7, y: 7, width: 79, height: 79 };

/** The icon of a skill on its ground, shaded while the skill is not active. */
export class SubMasterSkillUpGrid extends Box {
  private readonly icon: Image;
  private readonly shade = new Shape().rect(ICON.x, ICON.y, ICON.width, ICON.height, { fill: 0x000000, alpha: 0.4 });

  constructor() {
    super();
    this.touchable = false;
    this.add(new Image('subMaster_json.skillGridBg_png'));
    this.icon = this.add(new Image(), ICON);
    // Added after the icon and with the same rectangle, so that it covers the icon exactly.
    this.add(this.shade);
  }

  setData(skillId: number, isActive: boolean): void {
    const skill = SubMasterSkillManager.getInstance().getSkillBaseVo(skillId);
    // An unknown skill empties the picture, so the icon of an earlier skill does not remain.
    this.icon.source = skill ? UrlManager.getSubMasterSkillIconUrl(skill.icon) : '';
    this.shade.visible = !isActive;
  }
}
