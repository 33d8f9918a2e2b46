/*
 * Draws what an equipment slot requires and, on opening, emits the slot on the game dispatcher.
 * The equipment controller hears that event and opens the material panel, so the slot needs to
 * know neither of them.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { PropsEquipSubType } from '#protocol';
import { ColorUtil } from '#ui/util/ColorUtil';
import { type RequirementLook, SacrificeShowGridBase } from '../../sacrifice/SacrificeShowGridBase';
import type { GodAwakenConsumeVo } from '../GodAwakenConsumeVo';
import { GodEquipAwakenManager } from '../GodEquipAwakenManager';
import { word } from '../godGearTexts';

/** A sacrifice slot of god equipment. */
export class GodEquipAwakenShowGrid extends SacrificeShowGridBase<GodAwakenConsumeVo> {
  protected get manager(): GodEquipAwakenManager {
    return GodEquipAwakenManager.getInstance();
  }

  protected draw({ type, color, stepLv }: GodAwakenConsumeVo): RequirementLook {
    this.drawGeneric('godEquip_json.consume_png');
    // Only a slot that asks for GOD_WEAPON names the kind; others show just the colour name.
    const kind = type === PropsEquipSubType.GOD_WEAPON ? word('equipment') : '';
    return { star: stepLv, name: ColorUtil.getNameByColor(color) + kind, color };
  }

  protected openMaterial(slot: GodAwakenConsumeVo): void {
    GameDispatcher.getInstance().emit(EventName.OPEN_GOD_EQUIP_AWAKEN_MATERIAL, slot);
  }
}
