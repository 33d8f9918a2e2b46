/*
 * Joins the boss hub and the five copies of the day targets into one feature. The hub brings its
 * controller, texts, screens and the result windows for boss fights. The day targets come from the
 * table of controllers, which also supplies the parsers of their configuration tables.
 */
import { FightKindManager } from '#battle/FightKindManager';
import { EventName } from '#core/app/EventName';
import type { Feature } from '#core/app/Feature';
import { joinFeatures } from '#core/app/joinFeatures';
import { MasterManager } from '#generals/data/MasterManager';
import { M_BATTLE_CALC, PrepFightBattleConst } from '#protocol';
import { OpenLinkUtil } from '#ui/util/OpenLinkUtil';
import { copyFeature } from '../copyFeature';
import { SevenBossFightEndFailPanel } from './boss/SevenBossFightEndFailPanel';
import { SevenBossManager } from './boss/SevenBossManager';
import { SevenBossWinPanel } from './boss/SevenBossWinPanel';
import { DAY_TARGETS } from './dayTarget/DayTargetController';
import { SevenTargetController } from './SevenTargetController';
import { sevenTexts } from './sevenTexts';

/**
 * Sends the first boss of the list with the event, or undefined while the list is empty.
 */
function openFirstBoss(): void {
  const manager = SevenBossManager.getInstance();
  manager.emit(SevenBossManager.OPEN_SEVEN_BOSS_INFO, manager.sevenBossList.at(0));
}

/**
 * A made-up result for opening the result windows without a fight. It takes up to five of the
 * player's generals, fewer if he has fewer.
 */
function sampleResult(): M_BATTLE_CALC {
  const team = MasterManager.getInstance().getMasterList().slice(0, 5);
  return M_BATTLE_CALC.of({
    cityType: PrepFightBattleConst.BATTLE_TYPE_SEVEN_BOSS,
    generalList: team.map(({ id }) => id),
    generalExp: 360,
    award: [{ tid: 100002, count: 50_000 }],
  });
}

const hub: Feature = {
  controllers: [SevenTargetController],
  texts: sevenTexts,
  screens: {
    sevenTarget: () => OpenLinkUtil.openByEvent(EventName.OPEN_KAIFU_SEVEN_TARGET_PANEL),
    sevenBoss: openFirstBoss,
    sevenBossWin: () => new SevenBossWinPanel().show(sampleResult()),
    sevenBossDefeat: () => new SevenBossFightEndFailPanel().show(sampleResult()),
  },
  install() {
    // The fight's result finds its windows by this battle type, and each call makes a new one.
    FightKindManager.getInstance().register(PrepFightBattleConst.BATTLE_TYPE_SEVEN_BOSS, {
      winView: () => new SevenBossWinPanel(),
      defeatView: () => new SevenBossFightEndFailPanel(),
    });
  },
};

/**
 * Each copy adds two parsers, keyed by table name. The manager is fetched inside the parser, thus
 * only when a table arrives and not while this module loads.
 */
const dayTargets: Feature = {
  ...copyFeature(DAY_TARGETS),
  tables: Object.fromEntries(
    Object.values(DAY_TARGETS).flatMap(({ prototype: { copy } }) => [
      [copy.targetTable, (table: unknown) => copy.Manager.getInstance().parseTargets(table)],
      [copy.giftTable, (table: unknown) => copy.Manager.getInstance().parseGifts(table)],
    ]),
  ),
};

/** The activities of the first seven days: the hub of the bosses, and the day targets. */
export const sevenTargets = joinFeatures([hub, dayTargets]);
