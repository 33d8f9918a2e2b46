/*
 * Maps two config tables to the managers that parse them, and three screen names to functions that
 * open the forge through dispatcher events.
 */
import { EventName } from '#core/app/EventName';
import type { Feature } from '#core/app/Feature';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { SubRoleEquipManager } from '../equipment/SubRoleEquipManager';
import { SubBuildAdvanceManager } from './advance/SubBuildAdvanceManager';
import { SubBuildConst } from './SubBuildConst';
import { SubBuildStrengthManager } from './strength/SubBuildStrengthManager';

export const subForgeTables: Feature['tables'] = {
  sub_equip_strength: (table) => SubBuildStrengthManager.getInstance().parseConfigData(table),
  sub_equip_upgrade: (table) => SubBuildAdvanceManager.getInstance().parseConfigData(table),
};

function openOnFirstPiece(page: number): void {
  // Takes the first value in the dictionary's order. With no equipment `equip` is undefined and
  // the forge is not opened.
  const [equip] = SubRoleEquipManager.getInstance().getEquipDic().values();
  if (equip) GameDispatcher.getInstance().emit(EventName.OPEN_SUB_BUILD, { equip, page });
}

export const subForgeScreens: Feature['screens'] = {
  subForge: () => openOnFirstPiece(SubBuildConst.VIEW_INDEX_STRENGTH),
  subForgeAdvance: () => openOnFirstPiece(SubBuildConst.VIEW_INDEX_ADVANCE),
  subForgeCopies() {
    // The forge is asked for first, on the advance page, since the chooser picks copies for the
    // piece handled there.
    openOnFirstPiece(SubBuildConst.VIEW_INDEX_ADVANCE);
    GameDispatcher.getInstance().emit(EventName.OPEN_SUB_BUILD_ADVANCE_MATERIAL);
  },
};
