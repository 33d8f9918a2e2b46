/*
 * Draws the selected piece's awakening: its present step against the next, the effect texts, the
 * cost and the button. Each redraw reads the piece anew from the manager's subject, and the
 * smaller updates redraw only the part that a detail, choice or bag event touches. The chosen
 * sacrifices live in the manager, so they are dropped when the selection changes or the page goes
 * inactive. A tap on the button only emits a request, which a controller hears.
 */
import type { ComparedLine } from '#generals/shared/attrLines';
import { EquipManager } from '#items/EquipManager';
import type { PropsVo } from '#items/PropsVo';
import type { SimpleButton } from '#ui/widgets/SimpleButton';
import type { SacrificeShowGridBase } from '../../sacrifice/SacrificeShowGridBase';
import { LevelDesBox } from '../../shared/LevelDesBox';
import { risingLines } from '../../shared/risingLines';
import { SacrificeCostRow } from '../../shared/SacrificeCostRow';
import { GrowthPageBase } from '../../window/GrowthPageBase';
import type { GodAwakenConsumeVo } from '../GodAwakenConsumeVo';
import { GodAwakenManagerBase } from '../GodAwakenManagerBase';
import { type Word, word } from '../godGearTexts';

/** What stands in place of the next step. */
export type AwakenNotice = 'awakenMax' | 'awakenNo';

/** The awakening page of either kind of god gear: this step beside the next, their effects, and the cost. */
export abstract class GodAwakenViewBase extends GrowthPageBase {
  awakenButton: SimpleButton;
  private costRow: SacrificeCostRow<GodAwakenConsumeVo>;
  private desBox: LevelDesBox;

  protected abstract get manager(): GodAwakenManagerBase;

  protected abstract get helpText(): Word;

  updateData(): void {
    const { manager } = this;
    const piece = manager.subject;
    this.content.visible = piece !== undefined;
    if (!piece) return;
    // Three cases: with a next step no picture is needed; at the top the present step still has a
    // row, so 'awakenMax' shows; a piece with no row for either step gets 'awakenNo' and loses its
    // effect box.
    const hasNext = manager.getNextAwakenBaseVo(piece) !== undefined;
    const awakens = this.awakens(piece);
    this.nextGroup.visible = hasNext;
    this.desBox.visible = awakens;
    this.showState(hasNext ? '' : this.pictureOf(awakens ? 'awakenMax' : 'awakenNo', piece), !awakens);
    this.updateMaterial();
    this.updateDes();
    this.updateAtt();
  }

  updateMaterial(): void {
    const piece = this.manager.subject;
    // Without a piece or a next step the row is handed undefined, so there is no cost to show.
    this.costRow.show(piece && this.manager.getNextAwakenBaseVo(piece));
    this.awakenButton.setBubble(this.manager.checkCanAwaken(piece));
  }

  updateShowGrid(): void {
    this.costRow.updateShowGrid();
  }

  updateAtt(): void {
    const piece = this.manager.subject;
    this.compare(piece && this.awakens(piece) ? this.linesOf(piece) : []);
  }

  /** Only this step's effect and the next one's. */
  updateDes(): void {
    const { manager } = this;
    if (!manager.subject) return;
    const { tid, step } = manager.subject;
    const desOf = (level: number) => manager.getAwakenBaseVo(tid, level)?.des;
    // At step 0 the range is 1 to 1, for no effect is held yet; at step 2 it is 2 to 3.
    this.desBox.show({
      desOf,
      level: step,
      top: manager.getMaxStepByTid(tid),
      first: Math.max(step, 1),
      last: step + 1,
    });
  }

  showDes(isExpanded: boolean): void {
    this.desBox.showDes(isExpanded);
  }

  protected abstract pictureOf(notice: AwakenNotice, piece: PropsVo): string;

  protected abstract getSlotGrid(): SacrificeShowGridBase<GodAwakenConsumeVo>;

  protected abstract onBagUpdate(): void;

  protected override configUI(): void {
    super.configUI();
    this.addComparison();
    this.addCostCaption('godEquip_json.cost_png');
    this.costRow = this.nextGroup.add(new SacrificeCostRow(() => this.getSlotGrid()), GrowthPageBase.COST_PLACE);
    this.awakenButton = this.addGrowButton('godEquip_json.btn_awaken_png', () =>
      this.manager.emit(GodAwakenManagerBase.REQ_AWAKEN),
    );
    this.desBox = this.content.add(new LevelDesBox(), GrowthPageBase.DES_PLACE);
    this.addHelp(() => word(this.helpText));
  }

  protected override active(): void {
    const { manager } = this;
    this.onBagChange(this.onBagUpdate);
    this.onWornChange(this.updateData);
    this.onDetail(this.updateAtt);
    this.listen(manager.selection, manager.selection.changeEvent, this.onSelectionChange);
    this.listen(manager, GodAwakenManagerBase.SEL_MATERIAL, this.updateShowGrid);
    // Draws once at the end, since the events above tell only of later changes.
    this.updateData();
  }

  protected override deActive(): void {
    this.manager.clearSelectList();
  }

  private onSelectionChange(): void {
    this.manager.clearSelectList();
    this.updateData();
  }

  /**
   * Looks at both steps, since a piece not yet awakened may have a row only for the next one, and
   * a finished piece only for its own.
   */
  private awakens({ tid, step }: PropsVo): boolean {
    return [step, step + 1].some((it) => this.manager.getAwakenBaseVo(tid, it));
  }

  private linesOf(piece: PropsVo): ComparedLine[] {
    const details = EquipManager.getInstance();
    const next = this.manager.getNextAwakenBaseVo(piece);
    const stepName = (step: number) => step + word(this.manager.stepWord);
    const now = details.getEquipByVo(piece);
    // Without details of the present step, or without a next step, `then` stays empty; a later
    // detail event runs the comparison again.
    const then = now && next && details.getEquipByVo(Object.assign(piece.clone(), { step: next.step }));
    const steps = { current: stepName(piece.step), next: next && stepName(next.step) };
    return [steps, ...risingLines(now?.totalAttList, then?.totalAttList)];
  }
}
