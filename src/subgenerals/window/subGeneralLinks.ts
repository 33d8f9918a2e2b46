/*
 * Maps jump codes and named screens to functions that open the sub-generals' windows. Nearly
 * everything goes out as an event on the dispatcher, so the windows themselves are not imported
 * here. Screens that need a record take the first of the full list through onBest, which can open
 * a tab beneath them first.
 */
import { EventName } from '#core/app/EventName';
import type { Feature } from '#core/app/Feature';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { MasterTotalTabType } from '#generals/data/MasterTotalTabType';
import { SubMasterTabType } from '#generals/data/SubMasterTabType';
import { JumpCodes } from '#ui/util/JumpCodes';
import { SubMasterAwakenController } from '../growth/SubMasterAwakenController';
import { SubMasterAwakenManager } from '../growth/SubMasterAwakenManager';
import { SubMasterSkillManager } from '../growth/SubMasterSkillManager';
import { SubMasterConst } from '../roster/SubMasterConst';
import { SubMasterManager } from '../roster/SubMasterManager';
import type { SubMasterVo } from '../roster/SubMasterVo';

const { VIEW_INDEX_UP, VIEW_INDEX_AWAKEN, VIEW_INDEX_SKILL } = SubMasterConst;
/**
 * Holds the function and not its result, so the dispatcher is fetched when an event is sent and
 * not while this module loads. It is called without its class, so getInstance must not rely on
 * this.
 */
const bus = GameDispatcher.getInstance;

const openRoster = () => bus().emit(EventName.OPEN_MASTER_PANEL, { masterTotalType: MasterTotalTabType.SUB_MASTER });
/**
 * Returns a function: naming a page in the tables below sends nothing until the entry is used.
 */
const openTab = (page: number) => () => bus().emit(EventName.OPEN_SUB_MASTER_PANEL2, { subRoleId: 0, page });

/** A screen on the best sub-general, over a tab of the window if one is given. */
const onBest = (open: (subGeneral: SubMasterVo) => void, page?: number) => () => {
  const best = SubMasterManager.getInstance().getMasterListByType(SubMasterTabType.ALL).at(0);
  // The tab goes first so that the screen opens over it. It opens even when the roster is empty
  // and no screen follows; a page of 0 counts as none.
  if (page) openTab(page)();
  if (best) open(best);
};

export const subGeneralLinks: Feature['links'] = {
  [JumpCodes.CODE_PRE_SUBMASTER]: openRoster,
  [JumpCodes.CODE_SUB_MASTER_UP]: openTab(VIEW_INDEX_UP),
  [JumpCodes.CODE_SUB_MASTER_AWAKEN]: openTab(VIEW_INDEX_AWAKEN),
  [JumpCodes.CODE_SUB_MASTER_SKILL]: openTab(VIEW_INDEX_SKILL),
};

/**
 * Where the best sub-general is free, generald is 0, and the two entries that pass it on send 0 as
 * the general.
 */
export const subGeneralScreens: Feature['screens'] = {
  subGeneralList: openRoster,
  subGeneralOfGeneral: onBest(({ generald }) => bus().emit(EventName.OPEN_SUB_MASTER_PANEL, { roleId: generald })),
  subGeneralChoice: onBest(({ generald }) => bus().emit(EventName.OPEN_SUB_MASTER_WEAR_PANEL, { masterId: generald })),
  subGeneralLevel: openTab(VIEW_INDEX_UP),
  subGeneralAwaken: openTab(VIEW_INDEX_AWAKEN),
  subGeneralAwakenMaterial: onBest((subGeneral) => {
    // The first material of the next awakening. If there is no next one or it consumes nothing,
    // the awakening tab opens alone.
    const need = SubMasterAwakenManager.getInstance().getNextAwakenBaseVo(subGeneral)?.consumeList.at(0);
    if (need) bus().emit(EventName.OPEN_SUB_MASTER_AWAKEN_MATERIAL, need);
  }, VIEW_INDEX_AWAKEN),
  subGeneralAwakened: onBest((subGeneral) => SubMasterAwakenController.getInstance().onOpenAwakenSucPanel(subGeneral)),
  subGeneralSkills: openTab(VIEW_INDEX_SKILL),
  subGeneralSkillUp: onBest(({ id, skillList }) => {
    // Takes the first skill of the template's list, whether or not it is learned.
    bus().emit(EventName.OPEN_SUB_MASTER_SKILL_UP_PANEL, { subMasterId: id, skillId: skillList[0] });
  }, VIEW_INDEX_SKILL),
  subGeneralBooks: onBest(() => {
    // Without a book the skills tab is all that opens.
    const book = SubMasterSkillManager.getInstance().getBooks().at(0);
    if (book) bus().emit(EventName.OPEN_SUB_MASTER_SKILL_USE_PANEL, book);
  }, VIEW_INDEX_SKILL),
};
