/*
 * Shows one general as a card and lets a tap put him on the selected task or take him off it. The
 * card keeps no choice of its own: it compares its general's id with the list in the guild manager
 * whenever it gets data. A tap changes that list only, and the manager's change event then leads
 * the owning panel to hand out the generals again.
 */
import { Image } from '#core/lib/Image';
import { Box, Shape } from '#engine';
import type { MasterVo } from '#generals/data/MasterVo';
import { HeadMode, MasterHeadGrid } from '#generals/shared/MasterHeadGrid';
import { QualityBadge } from '#generals/shared/QualityBadge';
import { StarCount } from '#generals/shared/StarCount';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import { Message } from '#ui/base/Message';
import { ColorUtil } from '#ui/util/ColorUtil';
import { ImageFront } from '#ui/widgets/ImageFront';
import { Label } from '#ui/widgets/Label';
import { stretched } from '#ui/widgets/stretched';
import { GuildManager } from '../../GuildManager';
import { word } from './taskTexts';

const SIZE = { width: 313, height: 124 };

/** A general who could go on the selected task. A tap chooses him or takes him back. */
export class GuildTaskFightItem extends BaseItemRenderer<MasterVo> {
  private head: MasterHeadGrid;
  private stars: StarCount;
  private badge: QualityBadge;
  private nameLabel: Label;
  private level: ImageFront;
  private veil: Box;

  protected override configUI(): void {
    this.set(SIZE);
    this.add(stretched('card'), SIZE);
    this.head = this.add(new MasterHeadGrid(), { x: 7, y: 6 });
    this.badge = this.add(new QualityBadge('Small'), { x: 77, y: 76 });
    this.nameLabel = this.add(new Label(), { x: 128, y: 16, size: 20 });
    this.stars = this.add(new StarCount(), { x: 124, y: 44 });
    this.add(new Image('master_json.Lv_png'), { x: 128, y: 91 });
    this.level = this.add(new ImageFront(), { x: 156, y: 91 });
    // Added last so that it lies over the head, the name and the level and dims the whole card.
    this.veil = this.add(new Box(), SIZE);
    this.veil.add(new Shape()).rect(0, 0, SIZE.width, SIZE.height, { fill: 0x000000, alpha: 0.4 });
    this.veil.add(new Image('prepFightSkin_json.prepFight_3_png'), { x: 227, y: 47 });
    this.onTap(this, this.toggle);
  }

  protected override dataChanged(): void {
    const { id, tid, starLvl, fullName, color, level } = this.data;
    this.head.show(tid, HeadMode.KIND, false);
    this.stars.count = starLvl;
    this.badge.show(this.data);
    this.nameLabel.set({ htmlText: fullName, textColor: ColorUtil.getPropColor(color) });
    this.level.setText(level, 'front_black', 0);
    // Written for both outcomes, so a card that is given another general does not keep the mark of
    // the former one.
    this.veil.visible = GuildManager.getInstance().selectedTaskMasterList.includes(id);
  }

  private toggle(): void {
    const manager = GuildManager.getInstance();
    const { selectedTaskMasterList: chosen, taskLimit } = manager;
    // Taking back is tested before the limit: with 3 of 3 chosen, a tap on one of the three must
    // still free his place, while a tap on a fourth only shows the message. The manager's add
    // method refuses duplicates but does not look at the limit, so the limit is kept here.
    if (chosen.includes(this.data.id)) manager.deleteTaskSelectId(this.data.id);
    else if (chosen.length >= taskLimit) Message.show(word('enoughGenerals'));
    else manager.addTaskSelectId(this.data.id);
  }
}
