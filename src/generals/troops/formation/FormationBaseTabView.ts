/*
 * Lays out what the study and refine pages have in common and fills it from the chosen slot. The
 * panel passes general and position to setData, which starts the base class's update; showSlot and
 * showCosts then write the name, the soldiers, the cost and the red dot. Subclasses supply the
 * cost line, the rule of the dot and the action of the button, and use compare to show the levels.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { UrlManager } from '#core/app/UrlManager';
import { Image } from '#core/lib/Image';
import { Label } from '#ui/widgets/Label';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import type { BaseLearnVo } from '../../data/troops/BaseLearnVo';
import type { ComparedLine } from '../../shared/attrLines';
import { LevelComparison } from '../../shared/LevelComparison';
import { FormationPreview } from '../preview/FormationPreview';
import type { Slot } from '../slots/Slot';
import { SlotBaseView } from '../slots/SlotBaseView';
import { FORMATIONS, type SlotKind } from '../slots/slotKinds';

const PAGE = { width: 676, height: 544 };

/** A page of the formation panel: the slot's name and soldiers over a comparison and the button that raises it. */
export abstract class FormationBaseTabView extends SlotBaseView {
  preview: FormationPreview;
  comparison: LevelComparison;
  costLabel: Label;
  growButton: SimpleButton;
  protected fullLevel: Image;
  private nameLabel: Label;

  protected override get kind(): SlotKind {
    return FORMATIONS;
  }

  /**
   * Both fields are set before the update, so that it doesn't mix the new general with the old
   * position.
   */
  setData(masterId: number, pos: number): void {
    this.masterId = masterId;
    this.pos = pos;
    this.updateView();
  }

  /** The rule of the button's red dot. */
  protected abstract canGrow(slot: Slot): boolean;

  /** The marked-up line above the button. */
  protected abstract costLine(slot: Slot, learnVo: BaseLearnVo): string;

  protected abstract onGrow(slot: Slot, learnVo: BaseLearnVo): void;

  /** Without a next level in the first line the formation is at its top. */
  protected compare(lines: readonly ComparedLine[], level: number): void {
    this.comparison.show(lines, this.subject, level);
    // Only the first line decides, so `lines` must not be empty. The top-level picture takes the
    // place of the cost and the button, and the three are never shown together.
    this.fullLevel.visible = !lines[0].next;
    this.costLabel.visible = this.growButton.visible = !this.fullLevel.visible;
  }

  protected override showSlot({ name, nameColor, general, learnVo }: Slot): void {
    this.nameLabel.set({ text: name, textColor: nameColor });
    // A slot in which nothing has been learned still shows its name, but its preview is reset so
    // that the soldiers of the slot before don't stay.
    if (learnVo) this.preview.setModel(general.tid, learnVo.id);
    else this.preview.resetModel();
  }

  protected override showCosts(slot: Slot): void {
    this.costLabel.htmlText = slot.learnVo ? this.costLine(slot, slot.learnVo) : '';
    // Asked for an empty slot too, so canGrow in a subclass must cope with a missing `learnVo`,
    // unlike costLine and onGrow.
    this.growButton.setBubble(this.canGrow(slot));
  }

  /**
   * FormationPanel holds its list back during a roll and listens for this event to bring it up to
   * date.
   */
  protected override onRollEnd(): void {
    GameDispatcher.getInstance().emit(EventName.UPDATE_FORMATION_LEARN_RESULT, { pos: this.pos });
  }

  protected override configUI(): void {
    this.set(PAGE);
    this.add(new Image(UrlManager.getFormationStudyBg()), { x: 2, y: 8, width: 672, height: 534 });
    this.nameLabel = this.add(new Label(), { horizontalCenter: 0, y: 20, size: 28, bold: true, stroke: 2 });
    this.preview = this.add(new FormationPreview(), { horizontalCenter: 0, y: 86 });
    // Background, name and preview are added first, so what the base class adds lies over them.
    // Its two areas are used only after this call.
    super.configUI();
    this.emptyArea.add(new Image('mainCity_json.lock_png'), { horizontalCenter: 0, y: 136 });
    const band = new Image('troopFormationStudy_json.bg_2_png').set({ horizontalCenter: 0, bottom: 138 });
    // Index 0 puts the band beneath the lock that was added just before.
    this.emptyArea.addChildAt(band, 0);

    const area = this.learnedArea;
    this.comparison = area.add(new LevelComparison(280, 37, 'formationRefine_json.bg_6_png'), { x: 31, y: 268 });
    this.costLabel = area.add(new Label(), { horizontalCenter: 0, y: 444, size: 22 });
    this.growButton = area.add(new SimpleButton('btnSkin_json.btn_3_png'), { horizontalCenter: 0, y: 473 });
    this.fullLevel = area.add(new Image('master_json.fullFormationLvl_png'), { horizontalCenter: 0, bottom: 20 });
    this.onFastTap(this.growButton, () => {
      // Read at the tap and not when the handler is made, so the button acts on the slot shown
      // now; without a learned formation it does nothing.
      const { slot } = this;
      if (slot?.learnVo) this.onGrow(slot, slot.learnVo);
    });
  }
}
