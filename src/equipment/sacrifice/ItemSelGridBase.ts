/*
 * Draws an item as a candidate for sacrifice and tells the base cell whether a general wears it.
 * The base handles taps, marks and refusals.
 */
import { MasterManager } from '#generals/data/MasterManager';
import type { PropsVo } from '#items/PropsVo';
import { PropsNameGrid } from '#ui/widgets/PropsNameGrid';
import { SacrificeSelGridBase } from './SacrificeSelGridBase';

/** A mount or a piece of god gear as a candidate. */
export abstract class ItemSelGridBase extends SacrificeSelGridBase<PropsVo> {
  private cell: PropsNameGrid;

  protected override get isBound(): boolean {
    // An id of 0 means no wearer, so the item can be chosen.
    return this.data.generalId > 0;
  }

  /** Coloured. */
  protected get wearerName(): string {
    // A general that is not found gives an empty text, never undefined.
    return MasterManager.getInstance().getMasterVoById(this.data.generalId)?.colorName ?? '';
  }

  protected override configUI(): void {
    super.configUI();
    this.cell = this.face.add(new PropsNameGrid());
  }

  protected override drawFace(): void {
    this.cell.setDataByPropVo(this.data);
  }
}
