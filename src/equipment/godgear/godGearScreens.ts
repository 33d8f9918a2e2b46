/*
 * Maps screen names to functions that open the windows of god gear. Most entries only emit an
 * event that carries a starting piece or a material need, so the opening is left to whatever
 * listens on the dispatcher. The two awakened entries instead open their panel directly and hand
 * it a worn piece. Only the entry for armour pieces reads link parameters.
 */
import { EventName } from '#core/app/EventName';
import type { Feature, LinkParams } from '#core/app/Feature';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { singleton } from '#core/lib/singleton';
import { BagManager } from '#items/BagManager';
import { PropsVo } from '#items/PropsVo';
import { ColorType, PropsEquipSubType } from '#protocol';
import { RoleEquipManager } from '../forge/RoleEquipManager';
import type { GodAwakenSucPanelBase } from './awaken/GodAwakenSucPanelBase';
import { GodClothAwakenSucPanel } from './awaken/GodClothAwakenSucPanel';
import { GodEquipAwakenSucPanel } from './awaken/GodEquipAwakenSucPanel';

const { GOD_WEAPON, GOD_CLOTH } = PropsEquipSubType;
const bus = () => GameDispatcher.getInstance();

/** On that bag piece; without one the window takes the first of its list. */
export function openGodClothPieces({ id = 0 }: LinkParams = {}): void {
  // A missing id counts as 0, and when the bag finds nothing an empty PropsVo goes out, so the
  // event has an equip in either case.
  bus().emit(EventName.OPEN_GOD_CLOTH_PANEL2, { equip: BagManager.getInstance().getPropsById(id) ?? new PropsVo() });
}

/** The first worn piece of a kind, else that kind's first slot. */
const sample = (subType: number) =>
  RoleEquipManager.getInstance().getEquipListBySubType(subType).at(0) ?? Object.assign(new PropsVo(), { pos: subType });

/**
 * A need for one violet piece of the given kind at step 0, numbered as slot 1.
 */
const anyViolet = (type: number) => ({ index: 1, type, color: ColorType.VIOLET, stepLv: 0, count: 1 });

/**
 * Does nothing while no piece of the kind is worn, since the panel would have no piece to show.
 */
function celebrate(Panel: new () => GodAwakenSucPanelBase, subType: number): void {
  const piece = RoleEquipManager.getInstance().getEquipListBySubType(subType).at(0);
  if (!piece) return;
  singleton(Panel).open();
  singleton(Panel).setData(piece);
}

export const godGearScreens: Feature['screens'] = {
  godEquip: () => bus().emit(EventName.OPEN_GOD_EQUIP_PANEL, { equip: sample(GOD_WEAPON) }),
  godEquipMaterial: () => bus().emit(EventName.OPEN_GOD_EQUIP_AWAKEN_MATERIAL, anyViolet(GOD_WEAPON)),
  godEquipAwakened: () => celebrate(GodEquipAwakenSucPanel, GOD_WEAPON),
  godCloth: () => bus().emit(EventName.OPEN_GOD_CLOTH_PANEL, { equip: sample(GOD_CLOTH) }),
  godClothPieces: openGodClothPieces,
  godClothMaterial: () => bus().emit(EventName.OPEN_GOD_CLOTH_AWAKEN_MATERIAL, anyViolet(GOD_CLOTH)),
  godClothAwakened: () => celebrate(GodClothAwakenSucPanel, GOD_CLOTH),
};
