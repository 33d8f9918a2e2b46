/*
 * Draws one round cell of the task strip and turns a tap on it into a selection. The manager holds
 * the state that the cells share: `currentDupId` marks the selected task and `nextSort` is the
 * furthest place that may be chosen. A tap writes only `currentDupId`; the cell's looks come from
 * `dataChanged`, which runs on new data, on activation and on `SELECTED_DUPID_CHANGE`.
 */
import { Image } from '#core/lib/Image';
import { RoleManager } from '#core/role/RoleManager';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import { Message } from '#ui/base/Message';
import { ColorUtil } from '#ui/util/ColorUtil';
import { Label } from '#ui/widgets/Label';
import { word } from './competitionTexts';
import type { DupCompetitionConfigListVo } from './DupCompetitionConfigListVo';
import { DupCompetitionManager } from './DupCompetitionManager';

const manager = () => DupCompetitionManager.getInstance();
const isWithinLevel = ({ need_lv }: DupCompetitionConfigListVo) =>
  RoleManager.getInstance().roleInfo.playerLvl >= need_lv;

/** One task in the strip of the competition's info panel. */
export class DupCompetitionPartItem extends BaseItemRenderer<DupCompetitionConfigListVo | undefined> {
  /** Four of them fill the strip, so that its last place is a whole step. */
  static readonly SIZE = 99;

  private ring: Image;
  private cover: Image;
  private nameLabel: Label;

  protected override configUI(): void {
    this.set({ width: DupCompetitionPartItem.SIZE, height: 95 });
    this.add(new Image('dupCompetition_json.yuan_png'), { x: 2 });
    this.ring = this.add(new Image('dupCompetition_json.selected_png'), { x: 2, visible: false });
    this.cover = this.add(new Image('dupCompetition_json.mask_png'), { x: 2, visible: false });
    const centred = { textAlign: 'center', verticalAlign: 'middle' } as const;
    this.nameLabel = this.add(new Label(), { x: 5, y: 3, width: 88, height: 88, size: 24, ...centred });
    this.onTap(this, this.select);
  }

  protected override active(): void {
    this.listen(manager(), DupCompetitionManager.SELECTED_DUPID_CHANGE, this.dataChanged);
    // The event reports only later changes, so the cell also draws once now to catch up with the
    // present selection.
    this.dataChanged();
  }

  protected override dataChanged(): void {
    const task = this.data;
    if (!task) return;
    const isSelected = task.dupId === manager().currentDupId;
    // With `nextSort` 2, the cells of sort 1 and 2 stay clear and sort 3 is covered.
    this.cover.visible = task.sort > manager().nextSort;
    this.ring.visible = isSelected;
    // Selection is asked before level, so a selected task shows its name even when the player is
    // below `need_lv`.
    if (isSelected) this.nameLabel.set({ text: task.name, textColor: ColorUtil.ORANGE_NUM });
    else if (isWithinLevel(task)) this.nameLabel.set({ text: task.name, textColor: ColorUtil.WHITE_NUM });
    else this.nameLabel.set({ text: task.need_lv + word('opensAtLevel'), textColor: ColorUtil.RED_NUM });
  }

  private select(): void {
    const task = this.data;
    if (!task) return;
    // The order matches the cover: a task out of turn is refused for that reason even if its level
    // is lacking too.
    if (task.sort > manager().nextSort) Message.show(word('earlierFirst'));
    else if (!isWithinLevel(task)) Message.show(word('levelTooLow'));
    else manager().currentDupId = task.dupId;
  }
}
