/*
 * Joins four dungeons to the rest of the game through one Feature object. The tables go to the
 * managers that parse them, and the screens open either through openChallenge or by an event to
 * which the panel's owner listens. install then tells the fight code how battles of the general,
 * hero and step kinds look. Its entries are callbacks that look a stage up by id when asked, so
 * they can be registered before the tables are read.
 */
import { FightKindManager } from '#battle/FightKindManager';
import { EventName } from '#core/app/EventName';
import type { Feature } from '#core/app/Feature';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { MasterManager } from '#generals/data/MasterManager';
import { GuideConst } from '#guide/GuideConst';
import { PrepFightBattleConst as Battle, DupConst } from '#protocol';
import { openChallenge } from './challenge/openChallenge';
import { DupEliteManager } from './elite/DupEliteManager';
import { texts as eliteTexts } from './elite/eliteTexts';
import { enemyTitle } from './enemyTitle';
import { DupGeneralFightResultView } from './general/DupGeneralFightResultView';
import { DupGeneralManager } from './general/DupGeneralManager';
import { texts as generalTexts } from './general/generalTexts';
import { DupHeroFightResultWinView } from './hero/DupHeroFightResultWinView';
import { DupHeroManager } from './hero/DupHeroManager';
import { texts as heroTexts } from './hero/heroTexts';
import { DupStepManager } from './step/DupStepManager';

/**
 * These are the getters themselves, not instances: a manager is fetched at each use, not when this
 * module loads. They are called without their class, so they must not depend on this.
 */
const generals = DupGeneralManager.getInstance;
const heroes = DupHeroManager.getInstance;
const steps = DupStepManager.getInstance;

/** The general, hero, step and elite dungeons. */
export const stages: Feature = {
  tables: {
    dup_general: (table) => generals().parseConfigData(table),
    dup_general_des: (table) => generals().parseDesData(table),
    dup_hero: (table) => heroes().parseConfigData(table),
    dup_hero_chapter: (table) => heroes().parseChapterData(table),
    dup_hero_star: (table) => heroes().parseStarAwardData(table),
    dup_step: (table) => steps().parseConfigData(table),
    dup_step_rank: (table) => steps().parseRankAwardData(table),
    dup_elite: (table) => DupEliteManager.getInstance().parseConfigData(table),
  },
  texts: { ...generalTexts, ...eliteTexts, ...heroTexts },
  screens: {
    dupGeneral: () => openChallenge(DupConst.TYPE_GENERAL),
    // This event goes out on the manager itself and not on the global dispatcher, and it carries
    // the general whose chapters are to be opened.
    dupGeneralChapters: () => generals().emit(DupGeneralManager.OPEN_CHAPTER_PANEL, { tid: GuideConst.MASTER_TID_2 }),
    dupHero: () => openChallenge(DupConst.TYPE_HERO),
    dupHeroStars: () => GameDispatcher.getInstance().emit(EventName.OPEN_DUP_HERO_STAR_AWARD_PANEL),
    dupStep: () => openChallenge(DupConst.TYPE_STEP),
    dupStepRank: () => steps().emit(DupStepManager.OPEN_TUPO_RANK_PANEL),
    dupStepRankAwards: () => steps().emit(DupStepManager.OPEN_RANK_AWARD_PANEL),
    dupElite: () => openChallenge(DupConst.TYPE_ELITE),
  },
  // Registers by battle type, which is a different set of constants from the dungeon types used
  // for the screens.
  install() {
    const kinds = FightKindManager.getInstance();
    kinds.register(Battle.BATTLE_TYPE_GENERAL, {
      winView: () => new DupGeneralFightResultView(),
      fieldPicture: (stageId) => generals().getBaseVoById(stageId)?.battleScene,
      enemyName(stageId) {
        const stage = generals().getBaseVoById(stageId);
        // A stage is named after its general, so the name takes two lookups. If either finds
        // nothing, enemyTitle receives undefined.
        return enemyTitle('general', stage && MasterManager.getInstance().getMasterConfigVo(stage.generalTid)?.name);
      },
    });
    kinds.register(Battle.BATTLE_TYPE_HERO, {
      winView: () => new DupHeroFightResultWinView(),
      fieldPicture: (stageId) => heroes().getDupHeroBaseVo(stageId)?.battle_scene,
      enemyName: (stageId) => enemyTitle('hero', heroes().getDupHeroBaseVo(stageId)?.name),
    });
    // The step kind names no win view here and passes the stage's name on without enemyTitle.
    kinds.register(Battle.BATTLE_TYPE_DUP_STEP, {
      fieldPicture: (stageId) => steps().getBaseVoById(stageId)?.battleScene,
      enemyName: (stageId) => steps().getBaseVoById(stageId)?.name,
    });
  },
};
