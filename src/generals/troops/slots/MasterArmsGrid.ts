/*
 * Draws one slot as a cell, and can be filled again and again. `setData` keeps the slot and
 * derives the icon, level, marks and name from it, while `checkBubble` can refresh the red dot
 * alone. The selection lives only in the outline's visibility, so refilling the cell does not
 * change it.
 */
import { Image } from '#core/lib/Image';
import { Box } from '#engine';
import { BaseContainer } from '#ui/base/BaseContainer';
import { ThingTipManager } from '#ui/base/ThingTipManager';
import { Label } from '#ui/widgets/Label';
import { stretched } from '#ui/widgets/stretched';
import type { BaseLearnVo } from '../../data/troops/BaseLearnVo';
import { AddSign } from '../../shared/AddSign';
import type { Slot } from './Slot';

const ICON = 90;

/** The cell of one troop or formation slot: its icon and level, or a lock, over its name. */
export class MasterArmsGrid extends BaseContainer {
  nameLabel: Label;
  /** The outline around the chosen cell. */
  protected outline: Image;
  /**
   * A slot looks up its record once, when it is built, so `learnVo` changes here only when
   * `setData` brings a new slot.
   */
  private slot: Slot | undefined;
  private face: Box;
  private icon: Image;
  private lock: Image;
  private addSign: AddSign;
  private useMark: Image;
  private levelLabel: Label;

  /** The record that it shows. */
  get learnVo(): BaseLearnVo | undefined {
    return this.slot?.learnVo;
  }

  get selected(): boolean {
    return this.outline.visible;
  }

  set selected(value: boolean) {
    this.outline.visible = value;
  }

  setData(slot: Slot): void {
    const { learnVo, isCanLearn } = slot;
    this.slot = slot;
    this.icon.source = learnVo ? slot.kind.getIcon(learnVo.id) : '';
    this.levelLabel.text = learnVo ? `Lv${learnVo.level}` : '';
    this.useMark.visible = learnVo?.isUsing ?? false;
    // An empty slot shows either the lock or the add sign: the lock while it cannot be learned
    // yet, the sign once it can.
    this.lock.visible = !learnVo && !isCanLearn;
    this.addSign.show(isCanLearn);
    this.nameLabel.set({ text: slot.name, textColor: slot.nameColor });
    this.checkBubble();
  }

  checkBubble(): void {
    // Before the first `setData` there is no slot, and so no dot.
    ThingTipManager.setTipIcon(this.face, this.slot?.hasDot ?? false, ICON - 20, -8);
  }

  protected override configUI(): void {
    this.set({ width: 124, height: 126, touchChildren: false });
    const face = this.add(new Box(), { horizontalCenter: 0, y: 7, width: ICON, height: ICON });
    this.face = face;
    face.add(stretched('well'), { width: ICON, height: ICON });
    this.icon = face.add(new Image(), { width: ICON, height: ICON });
    this.lock = face.add(new Image('master_json.lock_1_png'), { width: ICON, height: ICON });
    this.addSign = face.add(new AddSign(), { horizontalCenter: 0, verticalCenter: 0 });
    this.useMark = face.add(new Image('master_json.slotInUse_png'));
    this.levelLabel = face.add(new Label(), { ...Label.OUTLINED, right: 6, bottom: 5, size: 18 });
    this.outline = this.add(stretched('selection'), { visible: false });
    // Five pixels wider than the face on each side: 90 + 10 across, and 2 instead of 7 from the
    // top.
    this.outline.set({ horizontalCenter: 0, y: 2, width: ICON + 10, height: ICON + 10 });
    // Adding the face again moves it above the outline, which would otherwise cover it.
    this.addChild(face);
    this.nameLabel = this.add(new Label(), { horizontalCenter: 0, y: 103, size: 20 });
  }
}
