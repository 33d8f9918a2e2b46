/*
 * Plugs the contest into the game as a `Feature`: parsers for its award tables, its texts, the
 * ways into its screens and its kind of fight. Three screens open through an event. The others
 * work directly on a panel or on the manager.
 */
import { FightKindManager } from '#battle/FightKindManager';
import { EventName } from '#core/app/EventName';
import type { Feature } from '#core/app/Feature';
import { singleton } from '#core/lib/singleton';
import { PrepFightBattleConst } from '#protocol';
import { OpenLinkUtil } from '#ui/util/OpenLinkUtil';
import { BiWuAwardPanel } from './award/BiWuAwardPanel';
import { BiWuConst } from './BiWuConst';
import { BiWuManager } from './BiWuManager';
import { texts } from './biWuTexts';
import { BiWuFailPanel } from './fight/BiWuFailPanel';
import { BiWuWinPanel } from './fight/BiWuWinPanel';

const FIELD_PICTURE = 4;

const { openByEvent } = OpenLinkUtil;
const manager = () => BiWuManager.getInstance();

/** Against the first challenger on offer. */
function openFight(): void {
  // The listener is in place before the request goes out, so the answer cannot slip past. `once`
  // takes it off again after the first update, or every later update would start another fight.
  manager().once(BiWuManager.UPDATE_DATA, () => {
    const [{ playerId }] = manager().challengeList;
    manager().emit(BiWuManager.REQ_CHALLENGE_PRE, { playerId });
  });
  manager().emit(BiWuManager.REQ_ENEMY_INFO);
}

function openDayAwards(): void {
  // The day's awards have no tab to select, so their page is set by number once the panel is open.
  const panel = singleton(BiWuAwardPanel);
  panel.open();
  panel.setPage(BiWuConst.TYPE_DAY_AWARD);
}

/** The martial contest. The hub of arena and contest starts its controller. */
export const biWu: Feature = {
  tables: {
    wudao_day_award: (table) => manager().parseDayAwards(table),
    wudao_season_award: (table) => manager().parseSeasonAwards(table),
  },
  texts,
  screens: {
    contest: () => openByEvent(EventName.OPEN_BI_WU_PANEL),
    contestLog: () => openByEvent(EventName.OPEN_BI_WU_LOG_PANEL),
    contestAwards: () => openByEvent(EventName.OPEN_BI_WU_AWARD_PANEL),
    contestDayAwards: openDayAwards,
    contestFight: { open: openFight, leave: () => manager().emit(BiWuManager.FIGHT_OVER) },
    // The results of a fight that was not fought.
    contestWin: () => singleton(BiWuWinPanel).show(manager().fightVo),
    contestDefeat: () => singleton(BiWuFailPanel).show(manager().fightVo),
  },
  install() {
    // Ties the battle type of the contest to its field picture, so that a fight of this kind finds
    // it by type.
    FightKindManager.getInstance().register(PrepFightBattleConst.BATTLE_TYPE_BI_WU, {
      fieldPicture: () => FIELD_PICTURE,
    });
  },
};
