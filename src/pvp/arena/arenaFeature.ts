/*
 * Registers the arena with the rest of the game: its config tables, links, texts, named screens
 * and fight kind. The entries are functions, so panels and views are made when one is called and
 * not when the feature is declared. Links and the two main screens go through OpenLinkUtil, while
 * the smaller panels are opened directly.
 */
import { FightKindManager } from '#battle/FightKindManager';
import { EventName } from '#core/app/EventName';
import type { Feature } from '#core/app/Feature';
import { singleton } from '#core/lib/singleton';
import { M_BATTLE_CALC, PrepFightBattleConst } from '#protocol';
import { OpenLinkUtil } from '#ui/util/OpenLinkUtil';
import { PveController } from '../pve/PveController';
import { ArenaAwardPanel } from './ArenaAwardPanel';
import { ArenaFightResultFailView } from './ArenaFightResultFailView';
import { ArenaFightResultWinView } from './ArenaFightResultWinView';
import { ArenaManager } from './ArenaManager';
import { ArenaRankAwardPanel } from './ArenaRankAwardPanel';
import { ArenaRankPanel } from './ArenaRankPanel';
import { ArenaRankResultPanel } from './ArenaRankResultPanel';
import { ArenaReportPanel } from './ArenaReportPanel';
import { texts } from './arenaTexts';

const FIELD_PICTURE = 2;

/** The end of a fight that was not fought. */
const sampleResult = () =>
  M_BATTLE_CALC.of({
    cityType: PrepFightBattleConst.BATTLE_TYPE_ARENA,
    generalList: ArenaManager.getInstance().defMasterIdList,
    award: [{ tid: 100_004, count: 120 }],
    args: [0],
  });

const openHub = () => OpenLinkUtil.openByEvent(EventName.OPEN_PVE_PANEL);
const openArena = () => OpenLinkUtil.openByEvent(EventName.OPEN_ARENA_PANEL);

/** The arena, and the hub in front of it and the martial contest. */
export const arena: Feature = {
  // It starts the controllers of both modes.
  controllers: [PveController],
  tables: {
    // The raw table goes to the manager, which keeps the parsed awards for the panels to read.
    arena_award: (table) => ArenaManager.getInstance().parseAwards(table),
    arena_rank_award: (table) => ArenaManager.getInstance().parseRankAwards(table),
  },
  links: {
    [OpenLinkUtil.CODE_PVE]: openHub,
    [OpenLinkUtil.CODE_ARENA]: openArena,
    [OpenLinkUtil.CODE_BI_WU]: () => OpenLinkUtil.openByEvent(EventName.OPEN_BI_WU_PANEL),
  },
  texts,
  screens: {
    pveHub: openHub,
    arena: openArena,
    // Opens without the arena panel; the ranking sends its own request, so it does not depend on
    // the arena having been visited.
    arenaRanking: () => singleton(ArenaRankPanel).open(),
    arenaRankAwards: () => singleton(ArenaRankAwardPanel).open(),
    arenaAwards: () => singleton(ArenaAwardPanel).open(),
    arenaReports: () => singleton(ArenaReportPanel).open(),
    // Passes no callback and shows whatever result the manager holds at the time.
    arenaBestRank: () => ArenaRankResultPanel.show(),
    // Uses the sample result, so the view can be seen without a fight; it lists the player's own
    // defence team as the generals.
    arenaWin: () => new ArenaFightResultWinView().show(sampleResult()),
    arenaDefeat: () => new ArenaFightResultFailView().show(sampleResult()),
  },
  // Ties the arena's battle type to its views, field and names, so that the general fight code can
  // look them up by type.
  install() {
    FightKindManager.getInstance().register(PrepFightBattleConst.BATTLE_TYPE_ARENA, {
      // A new view for each fight, unlike the panels above, which are single instances.
      winView: () => new ArenaFightResultWinView(),
      defeatView: () => new ArenaFightResultFailView(),
      fieldPicture: () => FIELD_PICTURE,
      // Looks the opponent up by rank, the value that ArenaPanel sends as cityId. The search
      // covers the offer held at the moment; a rank that is not in it gives undefined instead of a
      // name.
      enemyName: (enemyRank) => ArenaManager.getInstance().enemyList.find(({ rank }) => rank === enemyRank)?.playerName,
    });
  },
};
