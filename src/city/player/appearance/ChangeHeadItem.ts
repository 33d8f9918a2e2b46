/*
 * Shows a general's head and name in a cell, with one mark for the head being worn and one for the
 * selection. New data, a change of selection and a change of the player's own head all lead to the
 * same redraw of the marks.
 */
import { Image } from '#core/lib/Image';
import { RoleManager } from '#core/role/RoleManager';
import { RoleVo } from '#core/role/RoleVo';
import type { MasterVo } from '#generals/data/MasterVo';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import { Label } from '#ui/widgets/Label';
import { RoleHead } from '#ui/widgets/RoleHead';

/** One general whose head the player may wear. */
export class ChangeHeadItem extends BaseItemRenderer<MasterVo> {
  private head: RoleHead;
  private nameLabel: Label;
  private wornMark: Image;
  private selectedMark: Image;

  get dataVo(): MasterVo | undefined {
    return this.data;
  }

  protected override configUI(): void {
    this.width = 125;
    this.height = 150;
    this.head = this.add(new RoleHead(), { x: 12, y: 12, touchable: false });
    this.nameLabel = this.add(new Label(), { y: 116, size: 22, horizontalCenter: 0 });
    this.wornMark = this.add(new Image('appearance_json.2_png'), { y: 30, horizontalCenter: 0 });
    this.selectedMark = this.add(new Image('appearance_json.1_png'), { y: 26, horizontalCenter: 0 });
  }

  protected override active(): void {
    this.listen(RoleManager.getInstance().roleInfo, RoleVo.CHANGE_PLAYER_HEAD, this.drawMarks);
    this.drawMarks();
  }

  protected override dataChanged(): void {
    this.head.headId = this.data.tid;
    this.nameLabel.text = this.data.name;
    this.drawMarks();
  }

  protected override selectedChanged(): void {
    this.drawMarks();
  }

  private drawMarks(): void {
    // The optional access lets the marks be drawn while the cell has no data yet.
    const isWorn = this.dataVo?.tid === RoleManager.getInstance().roleInfo.playerAvatarId;
    this.wornMark.visible = isWorn;
    // The worn mark takes precedence: a selected general whose head is already worn shows that
    // mark alone, so the two never overlap.
    this.selectedMark.visible = this.selected && !isWorn;
  }
}
