/*
 * Lays out and refreshes the page that advances the selected item by one step. The forge holds the
 * selection and its advance manager holds the step records and the chosen copies; the page keeps
 * only its widgets. A full refresh redraws both halves and then goes on to the material and the
 * attributes, which bag, chooser and detail events also refresh on their own. A tap on the button
 * merely emits an event on the dispatcher, and the success comes back through the advance manager.
 */
import { GameDispatcher } from '#core/app/GameDispatcher';
import { Image } from '#core/lib/Image';
import { Box, type EventType, type GameEvent, type Timeout } from '#engine';
import { EquipManager } from '#items/EquipManager';
import type { PropsVo } from '#items/PropsVo';
import { hearBag } from '#items/shared/hearBag';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import type { CopyCellBase } from '../CopyCellBase';
import { CopyRow } from '../CopyRow';
import { hearWorn } from '../gearUpdates';
import { AdvanceHalf } from './AdvanceHalf';
import { EquipAdvanceManagerBase } from './EquipAdvanceManagerBase';
import { addCentred, ForgePageBase, PAGE_MIDDLE, PAGE_WIDTH } from './ForgePageBase';
import { word } from './forgeTexts';

/** What the advance pages of the two forges do not share. */
export interface AdvancePageKind {
  events: Record<'advance' | 'openChooser' | 'chosen', EventType<GameEvent<void>>>;
  Cell: new () => CopyCellBase;
  /** How far the halves stand from the middle, to which a lone one moves. */
  spread: number;
  /** Plates behind the attributes, and a title over the copies. */
  isDecorated: boolean;
}

/**
 * The change is made on a clone, so the selected item keeps its own step: an item at step 2 gives
 * a preview at step 3.
 */
const oneStepOn = (item: PropsVo): PropsVo => Object.assign(item.clone(), { generalId: 0, step: item.step + 1 });

/** The page on which a forge's item advances: this step beside the next, over the copies that it costs. */
export abstract class AdvanceViewBase extends ForgePageBase {
  row: CopyRow;
  advanceButton: SimpleButton;
  present: AdvanceHalf;
  private next: AdvanceHalf;
  /**
   * Holds all that makes sense only while a further step exists: the next half, the copies, the
   * button and the hint. Hiding it hides them together.
   */
  private nextGroup: Box;
  private successStart: Timeout | undefined;

  protected abstract get kind(): AdvancePageKind;

  updateData(): void {
    const { selecteEquip: item, advance } = this.forge;
    if (!item) return;
    const { nextStep } = advance;
    const step = advance.getAdvanceBaseVo(item.tid, item.step);
    // Matters only without a next step. An item that has a record for its present step is then at
    // the end; one without a record has no steps to show.
    const aloneOn = step ? 'advanceMaxBg' : 'advanceInitBg';
    this.setBackground(nextStep ? 'advanceBg' : aloneOn);
    this.present.show(item, step);
    // Only this half moves. With a spread of 150 it stands at 338 - 150 = 188 beside the next one,
    // and at 338 when alone.
    this.present.x = PAGE_MIDDLE - (nextStep ? this.kind.spread : 0);
    this.nextGroup.visible = !!nextStep;
    if (nextStep) this.next.show(oneStepOn(item), nextStep);
    this.updateMaterial();
    this.updateAtt();
  }

  updateMaterial(): void {
    this.row.updateMaterial();
    this.advanceButton.setBubble(this.row.isReady);
  }

  updateAtt(): void {
    const { selecteEquip: item, advance } = this.forge;
    const listed = item && this.present.showAttributes(item);
    // Undefined means that the details have not arrived, so the plate stays as it is until
    // EQUIP_DETAIL_UPDATE calls this again. A count of 0 is a real answer and must get past this
    // test to hide the plate.
    if (!item || listed === undefined) return;
    this.present.plate.visible = listed > 0;
    if (advance.nextStep) this.next.showAttributes(oneStepOn(item));
  }

  playEffectEnd(): void {
    this.marker.showSuccess('buildSkin_json.advanceSuc_png');
  }

  protected override buildPage(): void {
    const { events, Cell, spread, isDecorated } = this.kind;
    this.present = this.add(new AdvanceHalf());
    const group = this.add(new Box());
    this.nextGroup = group;
    this.next = group.add(new AdvanceHalf(), { x: PAGE_MIDDLE + spread });
    this.row = group.add(new CopyRow(this.forge.advance, Cell, events.openChooser), { x: 340, y: 350 });
    this.advanceButton = group.add(new SimpleButton('buildSkin_json.advanceBtn_png'), { x: PAGE_MIDDLE - 67, y: 440 });
    addCentred(group, PAGE_MIDDLE, 510, 18, word('advanceHint')).set({ x: 0, width: PAGE_WIDTH, textColor: 0xa58d70 });
    // With nothing selected the tap ends here and no event goes out.
    this.onTap(this.advanceButton, () => this.forge.selecteEquip && GameDispatcher.getInstance().emit(events.advance));
    if (!isDecorated) return;
    for (const { plate } of [this.present, this.next]) plate.source = 'buildSkin_json.stoneAttBg_png';
    group.add(new Image('buildSkin_json.advanceMaterial_png'), { x: PAGE_MIDDLE, y: 328, centered: true });
  }

  protected override active(): void {
    const { forge } = this;
    this.whileActive(hearBag(this.updateMaterial, this));
    this.whileActive(hearWorn(forge.store, this.updateData, this));
    this.listen(forge, forge.changeEvent, this.onSelectionChange);
    this.listen(EquipManager.getInstance(), EquipManager.EQUIP_DETAIL_UPDATE, this.updateAtt);
    this.listen(forge.advance, EquipAdvanceManagerBase.ADVANCE_BACK, this.onAdvanced);
    this.listenBus(this.kind.events.chosen, this.updateMaterial);
    // Comes after the listeners are in place and catches up with whatever changed while the page
    // was inactive.
    this.updateData();
  }

  protected override deActive(): void {
    this.forge.advance.clearSelectList();
  }

  private onSelectionChange(): void {
    // The chosen copies lie in the manager, not in the page, so they must go before the redraw;
    // otherwise the row would start with copies picked for the former item.
    this.forge.advance.clearSelectList();
    this.updateData();
  }

  private onAdvanced(): void {
    // The effect starts from a timeout of 0, not inside the event. A further success that arrives
    // before then replaces the waiting start, so the two show one effect.
    this.successStart?.cancel();
    this.successStart = this.startTimeout(0, this.playEffectEnd);
  }
}
