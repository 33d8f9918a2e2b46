/*
 * Draws one skill cell that is borrowed from a shared pool and given back by `dispose`.
 * `setSkillId` looks the skill up and keeps it in `data` only if it is of the adviser type; icon
 * and name are filled from `data`, and a tap opens the tip for it unless `tapAction` is set.
 */
import { UrlManager } from '#core/app/UrlManager';
import { Image } from '#core/lib/Image';
import { AlignType } from '#ui/base/AlignType';
import { BaseContainer } from '#ui/base/BaseContainer';
import { ThingTipManager } from '#ui/base/ThingTipManager';
import { ItemTips } from '#ui/util/ItemTips';
import { CellPools } from '#ui/widgets/cell/CellPools';
import { Label } from '#ui/widgets/Label';
import type { SkillConfigVo } from '../data/skills/SkillConfigVo';
import { SkillManager } from '../data/skills/SkillManager';
import { SkillType } from '../data/skills/SkillType';

/** A general's adviser skill; any other skill, or none, leaves it empty. A tap explains the skill. */
export class AdviserSkillGrid extends BaseContainer {
  data: SkillConfigVo | undefined;
  /** Runs on a tap in place of the explanation. */
  tapAction: (() => void) | undefined;
  private align: AlignType;
  private icon: Image;
  private lock: Image;
  private nameLabel: Label;

  static getGrid(): AdviserSkillGrid {
    return CellPools.of(AdviserSkillGrid).take();
  }

  set nameVisible(value: boolean) {
    this.nameLabel.visible = value;
  }

  set lockVisible(value: boolean) {
    this.lock.visible = value;
  }

  /**
   * `align` is only kept for the tip that a later tap opens; a call without it goes back to
   * `Custom`.
   */
  setSkillId(skillId: number, align = AlignType.Custom): void {
    const skill = SkillManager.getInstance().getSkillConfigVo(skillId);
    this.data = skill?.skillType === SkillType.ADVISER_SKILL ? skill : undefined;
    this.align = align;
    this.icon.source = this.data ? UrlManager.getAdviserSkillIconUrl(this.data.icon) : '';
    this.nameLabel.text = this.getTextName();
  }

  getTextName(): string {
    return this.data?.name ?? '';
  }

  /** Without a width the name stays on one line. */
  setTextName(html: string, size = 18, width = Number.NaN): void {
    this.nameLabel.set({ htmlText: html, size, width, visible: true });
  }

  addBubble(): void {
    ThingTipManager.setTipIcon(this, true, 80, 5);
  }

  removeBubble(): void {
    ThingTipManager.setTipIcon(this, false);
  }

  reset(): void {
    this.setSkillId(0);
    // Beyond emptying the text, this puts the size back to 18, drops a fixed width and makes the
    // label visible, so a caller's `nameVisible = false` does not outlast the reset.
    this.setTextName('');
    this.removeBubble();
    this.tapAction = undefined;
    this.lockVisible = false;
  }

  override dispose(): void {
    this.removeFromParent();
    this.reset();
    this.resetLook();
    // Release comes last: from here on `getGrid` may hand the cell to another owner, so its skill,
    // bubble, tap action and look must already be cleared.
    CellPools.release(this);
  }

  protected override configUI(): void {
    this.set({ width: 100, height: 100 });
    this.add(new Image('master_json.bg_awakeSkill_png'), { horizontalCenter: 0, verticalCenter: 0 });
    this.icon = this.add(new Image(), { x: 17, y: 17, width: 67, height: 67 });
    this.lock = this.add(new Image('master_json.lock_1_png'), { x: 11, y: 11, scale: 0.75, visible: false });
    this.nameLabel = this.add(new Label(), { horizontalCenter: 0, y: 97, size: 18, textAlign: 'center' });
    this.onTap(this, () => (this.tapAction ? this.tapAction() : this.showTip()));
  }

  showTip(): void {
    // The middle of the cell's width of 100, 10 below its top, turned into stage coordinates for
    // the tip.
    const { x, y } = this.localToStage(50, 10);
    if (this.data) ItemTips.open('skill', this.data.id, x, y, this.align);
  }
}
