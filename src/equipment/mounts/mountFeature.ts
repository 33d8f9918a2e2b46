/*
 * Ties the links and named screens of the mounts to the window that shows them. Each entry is a
 * function that emits OPEN_HORSE with a page index when it is called, so building the table opens
 * nothing. Plain entries name no general, while those made by openOn look for a worn mount that
 * fits the page and may lay a material list or a success panel over it.
 */
import { EventName } from '#core/app/EventName';
import type { Feature } from '#core/app/Feature';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { singleton } from '#core/lib/singleton';
import type { PropsVo } from '#items/PropsVo';
import { PropsEquipSubType } from '#protocol';
import { OpenLinkUtil } from '#ui/util/OpenLinkUtil';
import { RoleEquipManager } from '../forge/RoleEquipManager';
import { gearTexts } from '../shared/gearTexts';
import { HorseAdvanceSucPanel } from './advance/HorseAdvanceSucPanel';
import { HorseFlyUpController } from './flyUp/HorseFlyUpController';
import { HorseAdvanceManager } from './HorseAdvanceManager';
import { HorseConst } from './HorseConst';
import { HorseFlyUpManager } from './HorseFlyUpManager';
import { horseTexts } from './horseTexts';

const { VIEW_INDEX_STRENGTH, VIEW_INDEX_ADVANCE, VIEW_INDEX_NEI_DAN, VIEW_INDEX_BOOK, VIEW_INDEX_FLY_UP } = HorseConst;
const bus = GameDispatcher.getInstance;

const open = (page: number) => () => bus().emit(EventName.OPEN_HORSE, { page });
/**
 * This and mayFlyUp return the row of the next stage, not a boolean; find needs no more than a
 * value that counts as true.
 */
const mayAdvance = (mount: PropsVo) => HorseAdvanceManager.getInstance().getAdvanceBaseVoByEquipVo(mount);
const mayFlyUp = (mount: PropsVo) => HorseFlyUpManager.getInstance().getNextFlyUpBaseVo(mount);

/** Opens a page on the first worn mount that suits it, and goes on from there. */
const openOn = (page: number, suits: (mount: PropsVo) => unknown, then?: (mount: PropsVo) => void) => () => {
  // If no worn mount suits, the page still opens, with roleId undefined, and the follow-up is left
  // out.
  const mount = RoleEquipManager.getInstance().getEquipListBySubType(PropsEquipSubType.HORSE).find(suits);
  bus().emit(EventName.OPEN_HORSE, { page, roleId: mount?.generalId });
  if (mount) then?.(mount);
};

/** The mounts' share of the equipment feature. */
export const mountFeature = {
  texts: { ...gearTexts, ...horseTexts },
  links: {
    [OpenLinkUtil.CODE_HORSE]: open(VIEW_INDEX_STRENGTH),
    [OpenLinkUtil.CODE_HORSE_ADVANCE]: open(VIEW_INDEX_ADVANCE),
    [OpenLinkUtil.CODE_HORSE_DAN]: open(VIEW_INDEX_NEI_DAN),
    [OpenLinkUtil.CODE_HORSE_BOOK]: open(VIEW_INDEX_BOOK),
  },
  screens: {
    horse: open(VIEW_INDEX_STRENGTH),
    horsePills: open(VIEW_INDEX_NEI_DAN),
    horseBook: open(VIEW_INDEX_BOOK),
    horseAdvance: openOn(VIEW_INDEX_ADVANCE, mayAdvance),
    horseAdvanceMaterial: openOn(VIEW_INDEX_ADVANCE, mayAdvance, () =>
      bus().emit(EventName.OPEN_HORSE_ADVANCE_MATERIAL),
    ),
    horseAdvanceSuccess: openOn(VIEW_INDEX_ADVANCE, mayAdvance, (mount) => {
      // Both calls reach the same shared panel, which is opened before it gets its mount.
      singleton(HorseAdvanceSucPanel).open();
      singleton(HorseAdvanceSucPanel).setData(mount);
    }),
    horseFlyUp: openOn(VIEW_INDEX_FLY_UP, mayFlyUp),
    horseFlyUpMaterial: openOn(VIEW_INDEX_FLY_UP, mayFlyUp, (mount) => {
      // Only the first requirement is opened. With an empty list at(0) gives undefined, and the
      // page stays without a material window.
      const need = mayFlyUp(mount)?.consumeList.at(0);
      if (need) bus().emit(EventName.OPEN_HORSE_FLYUP_MATERIAL, need);
    }),
    horseFlyUpSuccess: openOn(VIEW_INDEX_FLY_UP, mayFlyUp, (mount) =>
      HorseFlyUpController.getInstance().onOpenFlyUpSucPanel(mount),
    ),
  },
} satisfies Feature;
