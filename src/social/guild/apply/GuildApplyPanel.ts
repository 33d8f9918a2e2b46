/*
 * Lists the applicants from GuildManager, with the member count above and two buttons below that
 * refuse or accept all of them at once. The data flows one way: the manager's events call fill,
 * which reads the list, the guild and the player's rights afresh. Answers go back as AGREE_APPLY
 * events on the same manager, so the list shrinks only when the manager reports a new one.
 */
import { Image } from '#core/lib/Image';
import { GuildApplyAnswer } from '#protocol';
import { Message } from '#ui/base/Message';
import { PopPanel } from '#ui/base/PopPanel';
import { ZorScroller } from '#ui/base/ZorScroller';
import { Label } from '#ui/widgets/Label';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { GuildManager } from '../../GuildManager';
import { word } from '../guildTexts';
import { GuildApplyItem } from './GuildApplyItem';

/** Who wants to join the guild. The leader and the vice leaders answer here. */
export class GuildApplyPanel extends PopPanel {
  private list: ZorScroller<GuildApplyItem>;
  private countLabel: Label;
  private buttons: SimpleButton[];

  constructor() {
    super('', true, 2, 1);
    this.setSize(773, 565);
    this.setImgTitle('guild_apply');
    this.setInnerBg(727, 390);
  }

  protected override configUI(): void {
    this.add(new Image('guildSkin_json.apply_title_png'), { x: 22, y: 80 });
    this.countLabel = this.add(new Label(), { right: 90, y: 32, size: 24 });
    this.list = this.add(new ZorScroller(GuildApplyItem, 730, 338), { x: 22, y: 122 });
    const place = { y: 484, width: 150, height: 55 };
    const refuseAll = this.add(new SimpleButton('btnSkin_json.btn_2_png', word('refuseAll')), { ...place, x: 170 });
    const acceptAll = this.add(new SimpleButton('btnSkin_json.btn_3_png', word('acceptAll')), { ...place, x: 453 });
    this.buttons = [refuseAll, acceptAll];
    this.onTap(refuseAll, () => this.answerAll(GuildApplyAnswer.REFUSE_ALL));
    this.onTap(acceptAll, () => {
      // The limit is tested before anything is sent, and without a guild the tap does nothing.
      const { guildVo } = GuildManager.getInstance();
      if (guildVo?.isFull) Message.show(word('ownGuildFull'));
      else if (guildVo) this.answerAll(GuildApplyAnswer.ACCEPT_ALL);
    });
  }

  /**
   * Besides the two events, fill runs once at opening, to show what the manager already holds. The
   * scroll is reset here and not in fill, which also runs while someone reads the list.
   */
  protected override active(): void {
    const manager = GuildManager.getInstance();
    this.listen(manager, GuildManager.GUILD_UPDATE_APPLY_LIST, this.fill);
    this.listen(manager, GuildManager.GUILD_DETAILED_INFO_COMPLETE, this.fill);
    this.list.scrollV = 0;
    this.fill();
  }

  private fill(): void {
    const { applyList, guildVo, isOfficer } = GuildManager.getInstance();
    this.list.replaceAllDataProvider(applyList);
    this.list.stopAnimation();
    // The count and the rights of the buttons need a guild; without one only the list is replaced.
    if (!guildVo) return;
    this.countLabel.text = `${guildVo.memberNumNow}/${guildVo.memberNumLimit}`;
    for (const button of this.buttons) button.visible = isOfficer;
  }

  /**
   * An empty list gives a notice and sends no request. The answer concerns all applicants, so the
   * id is a fixed '0' and not a player's.
   */
  private answerAll(type: GuildApplyAnswer): void {
    const manager = GuildManager.getInstance();
    if (manager.applyList.length === 0) Message.show(word('noApplicants'));
    else manager.emit(GuildManager.AGREE_APPLY, { type, id: '0' });
  }
}
