/*
 * Lays out the strip of slot cells and, below it, the reset, use and upgrade buttons that troops
 * and formations share. setData takes a new general and updateSubViewByPos a new position; both
 * set the fields first and then redraw through updateView. showSlot and showCosts bring cells,
 * title, prices and dots in line with the chosen slot. Subclasses supply the kind and what a tap
 * on the upgrade button does.
 */
import { Image } from '#core/lib/Image';
import { Label } from '#ui/widgets/Label';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { stretched } from '#ui/widgets/stretched';
import type { MasterVo } from '../../data/MasterVo';
import { SLOT_COUNT } from '../../data/troops/slots';
import { MasterArmsGrid } from '../slots/MasterArmsGrid';
import { PricedButton } from '../slots/PricedButton';
import { Slot } from '../slots/Slot';
import { SlotBaseView } from '../slots/SlotBaseView';
import { troopWord, word } from '../troopTexts';

const SIZE = 530;
const CELL_STEP = 127;
/** Where the attributes start. */
export const ATTR_TOP = 212;

/** The strip of a general's four troop or formation slots, over what the chosen one holds. */
export abstract class TroopFormationTabBaseView extends SlotBaseView {
  cells: MasterArmsGrid[];
  resetGroup: PricedButton;
  useButton: SimpleButton;
  lvlUpGroup: PricedButton;
  private titleLabel: Label;
  /** False while a general who uses no slot is shown and the player has not chosen one. */
  private isMarked: boolean;

  /** Shows the slot in use, or else stays on the last position. */
  setData(general: MasterVo): void {
    const inUse = this.kind.slotsOf(general).find(({ isUsing }) => isUsing);
    this.masterId = general.id;
    // With slot 2 in use this becomes 2, and a slot 0 in use counts too, as ?? lets zero through.
    // With none in use, the position carries over from the general shown before.
    this.pos = inUse?.pos ?? this.pos;
    this.isMarked = inUse !== undefined;
    this.updateView();
  }

  /**
   * An explicit choice, so the cell is marked even for a general who uses no slot.
   */
  updateSubViewByPos(pos: number): void {
    this.pos = pos;
    this.isMarked = true;
    this.updateView();
  }

  protected abstract onClickBtnLvlUpHandler(slot: Slot): void;

  protected override showSlot({ kind, general, learnVo }: Slot): void {
    for (const [pos, cell] of this.cells.entries()) {
      cell.setData(new Slot(kind, general, pos));
      // Without isMarked, a position merely carried over from another general would look like a
      // choice.
      cell.selected = this.isMarked && pos === this.pos;
    }
    this.titleLabel.htmlText = word(learnVo ? 'attributeBonus' : 'learnsOneOf');
    // Also true for an empty slot, but the button lies in the learned area and is seen only when
    // that is.
    this.useButton.visible = !learnVo?.isUsing;
  }

  protected override showCosts(slot: Slot): void {
    this.resetGroup.setGold(slot.resetCost);
    this.lvlUpGroup.button.setBubble(slot.hasDot);
    // The dots of slots that are not chosen can change as well, so the whole strip checks.
    for (const cell of this.cells) cell.checkBubble();
  }

  protected override configUI(): void {
    this.set({ width: SIZE, height: SIZE });
    this.add(stretched('hollow'), { y: 144, width: SIZE, height: SIZE - 144 });
    this.add(new Image('bgSkin_json.bg_6_png', [75, 13, 2, 2]), { x: 15, y: 150, width: SIZE - 30 });
    this.titleLabel = this.add(new Label(), { horizontalCenter: 0, y: 161, size: 24, textColor: 0xf3e4c2 });
    // Background and title are added before this, so that what the inherited part adds is drawn
    // over them.
    super.configUI();
    // Positions count from 0 and serve as indexes of cells: the first cell sits at x 12, the
    // fourth at 393.
    this.cells = Array.from({ length: SLOT_COUNT }, (_, pos) => {
      const cell = this.add(new MasterArmsGrid(), { x: 12 + CELL_STEP * pos, y: 8 });
      this.onTap(cell, () => this.updateSubViewByPos(pos));
      return cell;
    });
    const area = this.learnedArea;
    this.resetGroup = new PricedButton('btnSkin_json.btn_2_png', word('reset'));
    this.lvlUpGroup = new PricedButton('btnSkin_json.btn_3_png', word('upgrade'));
    this.useButton = new SimpleButton('btnSkin_json.btn_2_png', troopWord('use'));
    area.add(this.resetGroup, { left: 40, bottom: 16 });
    area.add(this.useButton, { horizontalCenter: 0, bottom: 16, labelSize: 22 });
    area.add(this.lvlUpGroup, { right: 40, bottom: 16 });
    // A reset draws a new entry and so goes through readyRoll, while use is a plain request.
    // Without a slot the three taps do nothing.
    this.onTap(this.resetGroup.button, () => this.slot && this.readyRoll(this.slot, 'reset'));
    this.onTap(this.useButton, () => this.slot?.request('use'));
    this.onTap(this.lvlUpGroup.button, () => this.slot && this.onClickBtnLvlUpHandler(this.slot));
  }
}
