/*
 * Fits the shared page to god equipment, whose pictures, title included, differ by sub type. The
 * title is set on each full redraw, while bag changes touch only the cost and the button.
 */
import type { PropsVo } from '#items/PropsVo';
import { PropsEquipSubType } from '#protocol';
import { GodEquipAwakenManager } from '../GodEquipAwakenManager';
import type { Word } from '../godGearTexts';
import { type AwakenNotice, GodAwakenViewBase } from './GodAwakenViewBase';
import { GodEquipAwakenShowGrid } from './GodEquipAwakenShowGrid';

const { GOD_WEAPON } = PropsEquipSubType;

/** The awakening page of god equipment. */
export class GodEquipAwakenView extends GodAwakenViewBase {
  protected get manager(): GodEquipAwakenManager {
    return GodEquipAwakenManager.getInstance();
  }

  protected get helpText(): Word {
    return 'equipmentHelp';
  }

  override updateData(): void {
    // Set before the shared part, which returns early without a piece; the title then falls back
    // to picture 1.
    this.title.source = this.pictureOf('awakenTitle', this.manager.subject);
    super.updateData();
  }

  /** Its pictures are numbered by sub type, from 1. */
  protected pictureOf(name: AwakenNotice | 'awakenTitle', piece: PropsVo | undefined): string {
    // GOD_WEAPON itself gives 1, the sub type after it 2.
    return `godEquip_json.${name}_${Number(piece?.subType ?? GOD_WEAPON) - GOD_WEAPON + 1}_png`;
  }

  protected getSlotGrid(): GodEquipAwakenShowGrid {
    return GodEquipAwakenShowGrid.getGrid();
  }

  protected onBagUpdate(): void {
    this.updateMaterial();
  }
}
