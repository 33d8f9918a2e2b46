/*
 * Plugs the world boss into the game: its controller, its config table, its texts, the ways to
 * open its screens, and its entry among the kinds of fight. The screens are opened through events,
 * so nothing here touches a panel class.
 */
import { FightKindManager } from '#battle/FightKindManager';
import { EventName } from '#core/app/EventName';
import type { Feature } from '#core/app/Feature';
import { PrepFightBattleConst } from '#protocol';
import { OpenLinkUtil } from '#ui/util/OpenLinkUtil';
import { BossAwardTab } from './BossAwardTab';
import { texts } from './bossTexts';
import { WorldBossController } from './WorldBossController';
import { WorldBossManager } from './WorldBossManager';

const FIELD_PICTURE = 3;

const { openByEvent } = OpenLinkUtil;
const open = () => openByEvent(EventName.OPEN_WORLD_BOSS_PANEL);

/** Over the boss screen, which fetches the boss. */
const openAwards = (tab: BossAwardTab) => () => {
  // The order matters: the award panel has to be opened second to lie on top.
  open();
  openByEvent(EventName.OPEN_RANK_AWARD_PANEL, tab);
};

/** The world boss, whom all players fight. */
export const worldBoss: Feature = {
  controllers: [WorldBossController],
  tables: {
    world_boss: (table) => WorldBossManager.getInstance().parseConfigData(table),
  },
  links: { [OpenLinkUtil.CODE_WORLD_BOSS]: open },
  texts,
  screens: {
    worldBoss: open,
    worldBossRankAwards: openAwards(BossAwardTab.HarmRank),
    worldBossAwards: openAwards(BossAwardTab.BossAward),
    worldBossResult: () => openByEvent(EventName.OPEN_BOSS_WIN_PANEL),
  },
  install() {
    FightKindManager.getInstance().register(PrepFightBattleConst.BATTLE_TYPE_WORLD_BOSS, {
      // The same picture serves whichever boss is fought, as no id is read.
      fieldPicture: () => FIELD_PICTURE,
      // Looked up at each call, because the table may be parsed after `install`; a boss without a
      // row gives undefined.
      enemyName: (bossId) => WorldBossManager.getInstance().getBossConfigVo(bossId)?.name,
    });
  },
};
