/*
 * Declares the side dungeons to the application as one feature: the controllers to start, the
 * readers of the config tables, the texts, the named screens and the setup of the emergency fight.
 * Nearly everything is wrapped in a function, so managers and panels are fetched when a table
 * arrives or a screen is asked for, not when the module loads. Screens open by a link code, by an
 * event or directly through a panel's singleton.
 */
import { FightKindManager } from '#battle/FightKindManager';
import { EventName } from '#core/app/EventName';
import type { Feature } from '#core/app/Feature';
import { singleton } from '#core/lib/singleton';
import { PrepFightBattleConst as Battle } from '#protocol';
import { OpenLinkUtil } from '#ui/util/OpenLinkUtil';
import { DupCompetitionManager } from './competition/DupCompetitionManager';
import { DreamShopConst } from './dreamShop/DreamShopConst';
import { DreamShopController } from './dreamShop/DreamShopController';
import { enemyTitle } from './enemyTitle';
import { DupGossipAwardPanel } from './gossip/awards/DupGossipAwardPanel';
import { DupGossipConst } from './gossip/DupGossipConst';
import { DupGossipManager } from './gossip/DupGossipManager';
import { texts as gossipTexts } from './gossip/gossipTexts';
import { DupGossipFailPanel } from './gossip/results/DupGossipFailPanel';
import { DupGossipWinPanel } from './gossip/results/DupGossipWinPanel';
import { DupMilitaryManager } from './military/DupMilitaryManager';
import { DupMilitaryRankAwardPanel } from './military/DupMilitaryRankAwardPanel';
import { SuddenController } from './sudden/SuddenController';
import { SuddenFightWinPanel } from './sudden/SuddenFightWinPanel';
import { SuddenManager } from './sudden/SuddenManager';

/**
 * Taken off their class and called as plain functions, so they get no `this`.
 */
const { open, openByEvent } = OpenLinkUtil;

/**
 * Returns the opener instead of running it, so the panel is not created while the feature is being
 * declared. The page is chosen before the panel opens.
 */
const gossipAwards = (page: number) => () => {
  singleton(DupGossipAwardPanel).setPage(page);
  singleton(DupGossipAwardPanel).open();
};

function openFirstRival(): void {
  // The rival's general id travels as `cityId`. While the list is empty it is undefined, and the
  // event is sent all the same.
  const cityId = DupCompetitionManager.getInstance().allInfoList.at(0)?.generalId;
  openByEvent(EventName.OPEN_PREP_FIGHT_SELECT_PANEL, { cityId, battleType: Battle.BATTLE_TYPE_DUP_COMPETITION });
}

function openFirstEmergency(): void {
  // Falls back to type 0 when there is no emergency in the list.
  const type = SuddenManager.getInstance().getSuddenVoList().at(0)?.type ?? 0;
  openByEvent(EventName.OPEN_SUDDEN_DUP_PANEL, { type });
}

/** The competition, the military dungeon with the dream shop, the gossip dungeon and the emergencies. */
export const sideDungeons: Feature = {
  controllers: [SuddenController, DreamShopController],
  tables: {
    // The keys are table names, and each reader hands its table to the manager that keeps it.
    // Several managers take two tables, through separate methods, so a key must stay with its own
    // method.
    dup_competition: (table) => DupCompetitionManager.getInstance().parseConfigData(table),
    dup_military: (table) => DupMilitaryManager.getInstance().parseConfigData(table),
    dup_military_award: (table) => DupMilitaryManager.getInstance().parseRankConfigData(table),
    dup_gossip: (table) => DupGossipManager.getInstance().parseConfigData(table),
    dup_gossip_award: (table) => DupGossipManager.getInstance().parseAwardData(table),
    dup_sudden: (table) => SuddenManager.getInstance().parseConfigData(table),
    dup_sudden_type: (table) => SuddenManager.getInstance().parseTypeData(table),
  },
  texts: gossipTexts,
  screens: {
    dupCompetition: () => open(OpenLinkUtil.CODE_DUP_COMPETITION),
    dupCompetitionTasks: openFirstRival,
    dupMilitary: () => open(OpenLinkUtil.CODE_DUP_MILITARY),
    // Goes through the manager's event, so a listener must already be registered for the panel to
    // appear.
    dupMilitaryRank: () => DupMilitaryManager.getInstance().emit(DupMilitaryManager.OPEN_RANK_PANEL),
    dupMilitaryAwards: () => singleton(DupMilitaryRankAwardPanel).open(),
    dreamShop: () => openByEvent(EventName.OPEN_DREAM_SHOP_PANEL),
    // The same event as for the shop itself; the index picks the view with the score.
    dreamShopScore: () => openByEvent(EventName.OPEN_DREAM_SHOP_PANEL, { index: DreamShopConst.VIEW_INDEX_SCORE }),
    dupGossip: () => open(OpenLinkUtil.CODE_DUP_GOSSIP),
    dupGossipAwards: gossipAwards(DupGossipConst.TYPE_RANK_AWARD),
    dupGossipDoors: gossipAwards(DupGossipConst.TYPE_PASS),
    // The two result panels open directly here, with no fight before them.
    dupGossipWin: () => singleton(DupGossipWinPanel).open(),
    dupGossipFail: () => singleton(DupGossipFailPanel).open(),
    sudden: () => openByEvent(EventName.OPEN_SUDDEN_PANEL),
    suddenStages: openFirstEmergency,
  },
  install() {
    // Tells the fight code what is particular to an emergency: its result view, its background and
    // the title of the enemy.
    FightKindManager.getInstance().register(Battle.BATTLE_TYPE_SUDDEN, {
      // Makes a new panel on each call, unlike the singletons above.
      winView: () => new SuddenFightWinPanel(),
      // An id without a stage gives undefined, as it does for the name below.
      fieldPicture: (stageId) => SuddenManager.getInstance().getSuddenDupBaseVoById(stageId)?.battleScene,
      enemyName: (stageId) =>
        enemyTitle('emergency', SuddenManager.getInstance().getSuddenDupBaseVoById(stageId)?.name),
    });
  },
};
