/*
 * Draws what an armour slot requires and, on opening, emits the slot on the game dispatcher, where
 * the armour controller hears it and opens the material panel. Slot and panel thus need no
 * reference to each other.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { PropsEquipSubType } from '#protocol';
import { ColorUtil } from '#ui/util/ColorUtil';
import { type RequirementLook, SacrificeShowGridBase } from '../../sacrifice/SacrificeShowGridBase';
import type { GodAwakenConsumeVo } from '../GodAwakenConsumeVo';
import { GodClothAwakenManager } from '../GodClothAwakenManager';
import { word } from '../godGearTexts';

/** A sacrifice slot of god armour. */
export class GodClothAwakenShowGrid extends SacrificeShowGridBase<GodAwakenConsumeVo> {
  protected get manager(): GodClothAwakenManager {
    return GodClothAwakenManager.getInstance();
  }

  protected draw({ type, color, stepLv }: GodAwakenConsumeVo): RequirementLook {
    this.drawGeneric('godCloth_json.consume_png');
    // Other types get the colour name alone, with no kind after it.
    const kind = type === PropsEquipSubType.GOD_CLOTH ? word('armour') : '';
    return { star: stepLv, name: ColorUtil.getNameByColor(color) + kind, color };
  }

  protected openMaterial(slot: GodAwakenConsumeVo): void {
    GameDispatcher.getInstance().emit(EventName.OPEN_GOD_CLOTH_AWAKEN_MATERIAL, slot);
  }
}
