/*
 * Draws a task of the board with its name, its first award and a line about its state. The name
 * and award change only with the data, while the state line is also redrawn by a timer. The
 * selection frame follows the list's selection and does not touch the manager.
 */
import type { Image } from '#core/lib/Image';
import { type GuildTaskSocketVo, GuildTaskState } from '#protocol';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import { ThingTipManager } from '#ui/base/ThingTipManager';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import { Label } from '#ui/widgets/Label';
import { PropsBaseGrid } from '#ui/widgets/PropsBaseGrid';
import { stretched } from '#ui/widgets/stretched';
import { AwardUtil } from '#welfare/shared/AwardUtil';
import { GuildManager } from '../../GuildManager';
import { taskProgress } from './taskProgress';
import { taskWord } from './taskTexts';

const SIZE = { width: 272, height: 98 };

/** One task of the board. */
export class GuildTaskItem extends BaseItemRenderer<GuildTaskSocketVo> {
  private nameLabel: Label;
  private stateLabel: Label;
  private award: PropsBaseGrid;
  private frame: Image;

  protected override configUI(): void {
    this.set(SIZE);
    this.add(stretched('card'), SIZE);
    this.nameLabel = this.add(new Label(), { x: 16, y: 16, size: 24 });
    this.stateLabel = this.add(new Label(), { x: 16, y: 56, size: 20 });
    this.award = this.add(new PropsBaseGrid(), { x: 188, y: 14, scale: 0.62, touchable: false });
    this.frame = this.add(stretched('selection'), { ...SIZE, visible: false });
  }

  protected override active(): void {
    // The state text can change with time although no new data arrives, so it is drawn again on
    // the timer.
    this.startTimer(1, this.drawState);
  }

  protected override dataChanged(): void {
    const { taskColor, taskName, state, awardList } = this.data;
    // The colour finds the table row and the name key then finds the entry in it. If either is
    // absent, the name is drawn as empty text.
    const name = GuildManager.getInstance().getTaskBaseVo(taskColor.value)?.taskNameDic.get(taskName.value)?.name;
    this.nameLabel.htmlText = HtmlUtil.quality(name ?? '', taskColor.value);
    this.award.setDataByPropVo(AwardUtil.fromMessage(awardList)[0]);
    ThingTipManager.setTipIcon(this, state.value === GuildTaskState.CLAIMABLE, SIZE.width - 26, -2);
    // Drawn at once, so that a card with new data does not show the former task's state until the
    // next tick.
    this.drawState();
  }

  protected override selectedChanged(): void {
    this.frame.visible = this.selected;
  }

  private drawState(): void {
    const row = GuildManager.getInstance().getTaskBaseVo(this.data.taskColor.value);
    // An empty progress text falls through to the offer text, which tells how many generals the
    // task takes, or 0 without a table row.
    this.stateLabel.htmlText = taskProgress(this.data) || taskWord('offered', row?.limit ?? 0);
  }
}
