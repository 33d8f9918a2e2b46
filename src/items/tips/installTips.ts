/*
 * Registers the function that opens each kind of card with ItemTips, so callers there need a key
 * and not the card's class.
 */
import { ItemTips } from '#ui/util/ItemTips';
import { SkillTips } from '../shared/SkillTips';
import { EquipTips } from './EquipTips';
import { GodClothTips } from './GodClothTips';
import { GodEquipTips } from './GodEquipTips';
import { HorseTips } from './HorseTips';
import { PropsTips } from './PropsTips';
import { SubMasterTips } from './subgeneral/SubMasterTips';

/** Lets the cells of every feature open the cards. */
export function installTips(): void {
  // The item cards' showTip methods name their class instead of using this, so they can be passed
  // unbound.
  ItemTips.register({
    props: PropsTips.showTip,
    equip: EquipTips.showTip,
    horse: HorseTips.showTip,
    godEquip: GodEquipTips.showTip,
    godCloth: GodClothTips.showTip,
    subMaster: SubMasterTips.showTip,
    skill: SkillTips.show,
  });
}
