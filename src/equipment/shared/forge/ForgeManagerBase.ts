import { BagManager } from '#items/BagManager';
import type { PropsVo } from '#items/PropsVo';
import { GearSelectionBase } from '../GearSelectionBase';
import type { EquipAdvanceManagerBase } from './EquipAdvanceManagerBase';
import type { StrengthManagerBase } from './StrengthManagerBase';

/** One of the two forges: the item on its anvil, and the way to its rules. */
export abstract class ForgeManagerBase extends GearSelectionBase {
  /** The first of the four slots whose items it works on. */
  abstract readonly firstSlot: number;
  /** The address of a page's background. */
  abstract readonly backgroundUrl: (name: string) => string;

  abstract get strength(): StrengthManagerBase;

  abstract get advance(): EquipAdvanceManagerBase;

  /** Whether the forge can improve the item now, which then deserves a red dot. */
  checkEquipFlag(item: PropsVo | undefined): boolean {
    return this.strength.checkCanStrength(item) || this.advance.checkCanAdvance(item);
  }

  protected override findUnworn(id: number): PropsVo | undefined {
    return BagManager.getInstance().getPropsById(id);
  }
}
