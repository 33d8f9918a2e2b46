/*
 * Fills the shared slot view with what belongs to formations: attribute lines in two columns, the
 * refine effect below them, and a note when studying is not open for the general. The upgrade
 * button sends no request here; it emits the event that opens the formation panel for the same
 * general and position. In return, a bus event can move this view to another slot.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { Image } from '#core/lib/Image';
import { FunctionOpenConst } from '#guide/FunctionOpenConst';
import { ColorUtil } from '#ui/util/ColorUtil';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import { Label } from '#ui/widgets/Label';
import type { BaseLearnVo } from '../../data/troops/BaseLearnVo';
import { FormationManager } from '../../data/troops/FormationManager';
import { isOpenFor } from '../../flags/conditions';
import { LabelGroup } from '../../shared/LabelGroup';
import { attrLine, percent } from '../slots/attrLines';
import type { Slot } from '../slots/Slot';
import { FORMATIONS, type SlotKind } from '../slots/slotKinds';
import { word } from '../troopTexts';
import { ATTR_TOP, TroopFormationTabBaseView } from './TroopFormationTabBaseView';

const LEFT = 30;
const COLUMN_STEP = 210;
const ROW_STEP = 35;

/** A general's formation slots; they are raised in the formation panel, to which it leads. */
export class FormationTabSubView extends TroopFormationTabBaseView {
  attrLines: LabelGroup;
  private closedNote: Label;

  protected override get kind(): SlotKind {
    return FORMATIONS;
  }

  protected override configUI(): void {
    super.configUI();
    const area = this.learnedArea;
    this.attrLines = area.add(new LabelGroup(), { x: 30, y: ATTR_TOP });
    area.add(new Image('master_json.line_1_png'), { horizontalCenter: 0, y: 354 });
    area.add(new Image('master_json.formationAttTip_png'), { horizontalCenter: 0, y: 370 });
    this.lvlUpGroup.button.label = word('study');
    // As a child of the upgrade group, the note moves and disappears together with the button.
    this.closedNote = this.lvlUpGroup.add(new Label(), { horizontalCenter: 0, y: 8, size: 18 });
    this.closedNote.set({ htmlText: word('studyClosed'), textColor: ColorUtil.RED_NUM });
  }

  protected override active(): void {
    super.active();
    // Follows a slot picked elsewhere, which then counts as the player's own choice and is marked.
    this.listenBus(EventName.CHANGE_FORMATION_POS, ({ data }) => this.updateSubViewByPos(data.pos));
  }

  /**
   * Without curLvlAttr the list counts as empty: no attribute lines are put, and the refine line
   * takes the first row.
   */
  protected override showLearned(_slot: Slot, { id, refineLvl, curLvlAttr = [] }: BaseLearnVo): void {
    this.attrLines.clear();
    for (const [i, attr] of curLvlAttr.entries()) {
      // Fills the columns row by row: index 3 falls in column 1 and row 1, so x is 240 and y is
      // 35.
      this.attrLines.put(attrLine(attr), LEFT + COLUMN_STEP * (i % 2), ROW_STEP * Math.floor(i / 2));
    }
    const refine = FormationManager.getInstance().getFormationRefineConfig(id, refineLvl);
    // A formation without a refine row, or with an effect of zero or less, gets no refine line.
    if (!refine || refine.effectValue <= 0) return;
    const line = word('refineEffectCaption') + refine.effectDes + HtmlUtil.green(percent(refine.effectValue));
    // The first row below the attributes: five of them take rows 0 to 2, so this line goes to y
    // 105.
    this.attrLines.put(line, LEFT, ROW_STEP * Math.ceil(curLvlAttr.length / 2));
  }

  protected override showCosts(slot: Slot): void {
    super.showCosts(slot);
    // Depends on the general, so it is asked again each time the costs are shown.
    this.closedNote.visible = !isOpenFor(slot.general, FunctionOpenConst.FUNOPEN_FORMATION_STUDY);
  }

  protected override onClickBtnLvlUpHandler({ general, pos }: Slot): void {
    GameDispatcher.getInstance().emit(EventName.OPEN_FORMATION_STUDY_PANEL, { masterVo: general, pos });
  }
}
