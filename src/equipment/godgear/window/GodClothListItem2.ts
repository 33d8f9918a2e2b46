import { MasterManager } from '#generals/data/MasterManager';
import type { PropsVo } from '#items/PropsVo';
import { PropsGrid } from '#ui/widgets/PropsGrid';
import { GearListItemBase } from '../../window/GearListItemBase';
import { GodClothManager } from '../GodClothManager';
import { word } from '../godGearTexts';

/** A piece as a list reads it: its step stands where a general has his stars. */
export const entryOf = (piece: PropsVo) => {
  const { id, name, color, strengthenLv, step } = piece;
  return { id, name, color, level: strengthenLv, awakenLv: step, piece };
};

export type PieceEntry = ReturnType<typeof entryOf>;

/** A piece of god armour in the list, with its wearer if it has one. */
export class GodClothListItem2 extends GearListItemBase<PieceEntry> {
  private cell: PropsGrid;

  protected override get footLine(): string {
    const wearer = MasterManager.getInstance().getMasterVoById(this.data.piece.generalId);
    return wearer ? word('wornBy', wearer.colorName) : '';
  }

  protected override configUI(): void {
    super.configUI();
    this.levelLabel.size = 18;
    this.cell = this.addChildAt(new PropsGrid().set({ x: 12, y: 7, scale: 0.93, touchable: false }), 1);
  }

  protected drawHead(): void {
    this.cell.setDataByPropVo(this.data.piece);
    this.cell.hideStepLabel();
  }

  protected hasDot(): boolean {
    return GodClothManager.getInstance().checkGodClothFlag(this.data.piece);
  }
}
