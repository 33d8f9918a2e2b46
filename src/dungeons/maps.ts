/*
 * Joins four dungeon kinds to the rest of the program as one feature. Config tables go to the
 * manager that parses them, two jump codes lead to the lists of material sources, and named
 * screens can be opened directly. `install` registers for each battle type how to find its field
 * picture and its enemy's name from an id. The state stays in the managers; many openings here
 * merely emit an event on one, so they show something only once a listener is in place.
 */
import { FightKindManager } from '#battle/FightKindManager';
import { EventName } from '#core/app/EventName';
import type { Feature, LinkParams } from '#core/app/Feature';
import { singleton } from '#core/lib/singleton';
import { PrepFightBattleConst as Battle } from '#protocol';
import { OpenLinkUtil as Link } from '#ui/util/OpenLinkUtil';
import { DupCruSadeManager } from './crusade/DupCruSadeManager';
import { DupCutAreaAwardPanel } from './cutArea/DupCutAreaAwardPanel';
import { DupCutAreaManager } from './cutArea/DupCutAreaManager';
import { enemyTitle } from './enemyTitle';
import { DupExpeditionManager } from './expedition/DupExpeditionManager';
import { texts } from './expedition/expeditionTexts';
import { isDupOpen } from './main/dupGates';
import { DupTieredManagerBase } from './map/DupTieredManagerBase';
import { DupTrialBoxAwardView } from './trial/DupTrialBoxAwardView';
import { DupTrialManager } from './trial/DupTrialManager';

/**
 * Functions rather than constants, so a manager is fetched at each use and not while this module
 * loads.
 */
const crusade = () => DupCruSadeManager.getInstance();
const cutArea = () => DupCutAreaManager.getInstance();
const expedition = () => DupExpeditionManager.getInstance();
const trial = () => DupTrialManager.getInstance();

/**
 * Emits nothing while the kind is closed. A link without an item, or with an undefined one, asks
 * for item 0.
 */
function openSources(manager: DupTieredManagerBase, { tid = 0 }: LinkParams = {}): void {
  if (isDupOpen(manager.atlas.dupType, true)) manager.emit(DupTieredManagerBase.OPEN_MATERIAL_PANEL, tid);
}

/**
 * Undefined when no city has the record's shown id; without a record, id 0 is looked up.
 */
const currentCityOf = (manager: DupTieredManagerBase) => manager.getBaseListVoById(manager.atlas.record?.shownId ?? 0);

function openCurrentCity(manager: DupTieredManagerBase): void {
  const city = currentCityOf(manager);
  // Without a current city, nothing opens.
  if (city) manager.emit(DupTieredManagerBase.OPEN_DEFENSE_PANEL, city);
}

function openExpeditionDefense(): void {
  const stage = expedition().getBaseListVoById(expedition().currentId);
  if (stage) expedition().emit(DupExpeditionManager.OPEN_DEFENSE_PANEL, stage);
}

function openTrialBox(): void {
  // The last stage of chapter 1; with an empty chapter, `at(-1)` gives undefined and no box is
  // shown.
  const stage = trial().getListByChapter(1).at(-1);
  if (stage) DupTrialBoxAwardView.show(stage);
}

/** The dungeons whose stages lie in chapters: expedition, crusade, cut-area and trial. */
export const maps: Feature = {
  texts,
  tables: {
    // Chapters go to the kind's atlas, while award and ranking tables go to the manager itself.
    dup_expedition: (table) => expedition().atlas.parse(table),
    dup_crusade: (table) => crusade().atlas.parse(table),
    dup_crusade_award: (table) => crusade().parseAwardData(table),
    dup_crusade_rank: (table) => crusade().parseRankAwardData(table),
    dup_cut_area: (table) => cutArea().atlas.parse(table),
    dup_cut_area_award: (table) => cutArea().parseAwardData(table),
    dup_cut_area_rank: (table) => cutArea().parseRankAwardData(table),
    dup_trial: (table) => trial().parseConfigData(table),
  },
  links: {
    [Link.CODE_DUP_CRUSADE_MATERIAL]: (params) => openSources(crusade(), params),
    [Link.CODE_DUP_CUTAREA_MATERIAL]: (params) => openSources(cutArea(), params),
  },
  screens: {
    dupExpedition: () => Link.open(Link.CODE_DUP_EXPEDITION),
    dupExpeditionDefense: openExpeditionDefense,
    dupExpeditionArmy: () => expedition().emit(DupExpeditionManager.OPEN_PRE_FIGHT_PANEL),
    dupCrusade: () => Link.open(Link.CODE_DUP_CRUSADE),
    dupCrusadeCity: () => openCurrentCity(crusade()),
    // Takes the item shown for the current city. Without such a city `tid` is undefined, and the
    // default in `openSources` turns it into 0.
    dupCrusadeSources: () => openSources(crusade(), { tid: currentCityOf(crusade())?.showProp }),
    dupCrusadeRank: () => crusade().emit(DupCruSadeManager.OPEN_RANK_PANEL),
    dupCrusadeRankAward: () => crusade().emit(DupCruSadeManager.OPEN_RANK_AWARD_PANEL),
    dupCutArea: () => Link.openByEvent(EventName.OPEN_DUP_CUTAREA_PANEL),
    dupCutAreaCity: () => openCurrentCity(cutArea()),
    dupCutAreaAwards: () => singleton(DupCutAreaAwardPanel).open(),
    dupCutAreaSources: () => openSources(cutArea(), { tid: currentCityOf(cutArea())?.showProp }),
    dupTrial: () => Link.open(Link.CODE_DUP_TRIAL),
    dupTrialDefense: () => Link.openByEvent(EventName.OPEN_TRIAL_DEFNSE_PANEL),
    dupTrialBox: openTrialBox,
  },
  install() {
    // The lookups run when a battle asks, not now, so the tables may be parsed after `install`. An
    // id that is not found gives an undefined picture and hands `enemyTitle` an undefined name.
    const kinds = FightKindManager.getInstance();
    kinds.register(Battle.BATTLE_TYPE_DUP_EXPEDITION, {
      fieldPicture: (id) => expedition().getBaseListVoById(id)?.battleScene,
      // The picture belongs to the stage, but the name is that of the chapter holding it.
      enemyName: (id) => enemyTitle('expedition', expedition().getBaseVoById(id)?.pageName),
    });
    kinds.register(Battle.BATTLE_TYPE_DUP_CRUSADE, {
      fieldPicture: (id) => crusade().getBaseListVoById(id)?.battleScene,
      enemyName: (id) => enemyTitle('crusade', crusade().getBaseVoById(id)?.pageName),
    });
    kinds.register(Battle.BATTLE_TYPE_DUP_CUTAREA, {
      fieldPicture: (id) => cutArea().getBaseListVoById(id)?.battleScene,
      // Unlike the two kinds above, the cut-area asks its manager for a name by the stage's id.
      enemyName: (id) => enemyTitle('cutArea', cutArea().getStageName(id)),
    });
    kinds.register(Battle.BATTLE_TYPE_DUP_TRIAL, {
      // A trial has picture and name in the same row, so one lookup serves for both.
      fieldPicture: (id) => trial().getBaseVoById(id)?.battle_scene,
      enemyName: (id) => enemyTitle('trial', trial().getBaseVoById(id)?.name),
    });
  },
};
