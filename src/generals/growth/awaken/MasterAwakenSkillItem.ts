/*
 * Draws the skill icon, its name with the level, and a mask with a padlock over it while the
 * general has no star. setData must run before a tap can explain anything, as it stores the skill
 * id and sets the lock that showTip goes by.
 */
import { UrlManager } from '#core/app/UrlManager';
import { Image } from '#core/lib/Image';
import { Box, type GameTouch } from '#engine';
import { AlignType } from '#ui/base/AlignType';
import { BaseContainer } from '#ui/base/BaseContainer';
import { ItemTips } from '#ui/util/ItemTips';
import { Label } from '#ui/widgets/Label';
import type { MasterVo } from '../../data/MasterVo';
import { SkillManager } from '../../data/skills/SkillManager';
import { word } from '../growthTexts';

const ICON = { x: 17, y: 17, width: 67, height: 67 };

/** A general's awakening skill, locked before his first star; a tap explains it. */
export class MasterAwakenSkillItem extends BaseContainer {
  private skillId: number;
  private icon: Image;
  private lock: Box;
  private nameLabel: Label;

  setData({ awakeSkill, awakenLv }: MasterVo): void {
    const skill = SkillManager.getInstance().getSkillConfigVo(awakeSkill);
    this.skillId = awakeSkill;
    // The lock's visibility is also the state that showTip reads, so hiding it for another reason
    // would open the tip as well.
    this.lock.visible = awakenLv === 0;
    this.icon.source = skill && skill.icon > 0 ? UrlManager.getAwakenSkillIconUrl(skill.icon) : '';
    // Without a star the level shown is 0, whatever lv the skill's own record has. A skill with no
    // record leaves both name and icon blank.
    this.nameLabel.text = skill ? skill.name + word('level', awakenLv > 0 ? skill.lv : 0) : '';
  }

  protected override configUI(): void {
    this.set({ width: 100, height: 102 });
    this.add(new Image('master_json.bg_awakeSkill_png'));
    this.icon = this.add(new Image(), ICON);
    this.lock = this.add(new Box(), { visible: false });
    this.lock.add(new Image('master_json.mask_awakeSkill_png'), { ...ICON, alpha: 0.7 });
    this.lock.add(new Image('master_json.lock_2_png'), { x: 10, y: 16 });
    this.nameLabel = this.add(new Label(), { horizontalCenter: 0, y: 100, size: 18 });
    this.onTap(this, this.showTip);
  }

  private showTip(touch: GameTouch): void {
    // Leaves before stopPropagation, so a tap on a locked skill still reaches the containers
    // around it, while a tap that opens the tip ends here.
    if (this.lock.visible) return;
    touch.stopPropagation();
    // The tip is placed in stage coordinates, so a point near the top middle of the icon is
    // converted first.
    const { x, y } = this.localToStage(46, 8);
    ItemTips.open('skill', this.skillId, x, y, AlignType.Bottom);
  }
}
