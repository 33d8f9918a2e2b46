/*
 * Checks that five red dots follow the contents of the bag when the bag is filled through
 * `fillBag`. It waits until the features behind the dots have their data, gathers the items they
 * ask for, and reads the dots with an empty bag and then with a full one.
 */
import { expect, test } from 'vitest';
import { FamousPubManager_2 } from '#activities/draw/FamousPubManager';
import { KaifuMasterActManager_2 } from '#activities/draw/KaifuMasterActManager';
import { KAIFU_MASTR_ACT_TYPE } from '#activities/draw/KaifuMasterTabType';
import { GoldEggsManager } from '#activities/eggs/GoldEggsManager';
import { HallActManager, MazeManager } from '#activities/ranked/hall/HallActManager';
import { RankedActConst } from '#activities/ranked/RankedActConst';
import { ActivityIconConst } from '#city/ActivityIconConst';
import { ActivityIconManager } from '#city/ActivityIconManager';
import { clock } from '#engine';
import { AdviserExchangeManager } from '#generals/exchange/AdviserExchangeManager';
import { EXCHANGETYPE } from '#generals/exchange/MasterExchangeConst';
import { MasterExchangeManager } from '#generals/exchange/MasterExchangeManager';
import { MASTER_LINK_TYPE } from '#generals/link/MasterLinkConst';
import { MasterLinkManager } from '#generals/link/MasterLinkManager';
import { TreasureManager } from '#generals/treasure/TreasureManager';
import { FunctionOpenConst } from '#guide/FunctionOpenConst';
import { fillBag } from '#testing/bag';
import { until } from '#testing/game';
import { enterHud } from '#testing/hud';
import { sendGm } from '#testing/property';
import { ThingTipManager } from '#ui/base/ThingTipManager';

test('red dots that ask the bag follow its whole list too, which may be the last to come at login', async () => {
  await enterHud();
  // The wait below needs the icon of this feature, so it is opened first.
  sendGm(`open function ${FunctionOpenConst.FUNOPEN_GOLD_EGGS}`);
  const eggs = GoldEggsManager.getInstance();
  const draws = FamousPubManager_2.getInstance();
  const treasure = TreasureManager.getInstance();
  // Each try moves the game's clock by 100, so that work which depends on time can go on. The
  // lists must be filled before their first entries are read below.
  await until(() => {
    clock.advance(100);
    const hasEggIcon = ActivityIconManager.getInstance().getRightUpIconByIndex(ActivityIconConst.SORT_ID_GOLD_EGGS);
    return hasEggIcon && eggs.eggList.length > 0 && draws.generals.length > 0 && treasure.curConfigVo;
  });
  // A box that can be claimed keeps the draws' dot on.
  for (const general of draws.generals) Object.assign(general, { boxAwardList: [] });
  // One list with what each dot asks for: the first exchange's costs, the treasure's item, the
  // first draw's item, the maze's item and the eggs' items.
  const materials = [
    ...AdviserExchangeManager.getInstance().configList[0].consumeList.map(({ tid }) => tid),
    treasure.curConfigVo?.consumeTid ?? 0,
    draws.generals[0].consumeTid,
    MazeManager.getInstance().copy.maze.item,
    ...eggs.consumeTidList,
  ];
  // A function rather than a value, so that the flags are read anew after each filling.
  const dots = () => ({
    exchange: MasterExchangeManager.getInstance().getFlag(EXCHANGETYPE.ADVISER),
    treasure: MasterLinkManager.getInstance().getFlag(MASTER_LINK_TYPE.TREASURE),
    draws: KaifuMasterActManager_2.getInstance().getFlag(KAIFU_MASTR_ACT_TYPE.FAMOUS_PUB),
    maze: HallActManager.getInstance().getFlagValue(RankedActConst.PAGE_MAZE) === 1,
    eggs: ThingTipManager.getInstance().getFlagValue(ActivityIconConst.SORT_ID_GOLD_EGGS) === 1,
  });
  // Builds the expected result from the names in `dots`, so a dot added there is checked in both
  // states without a change here.
  const allOf = (isOn: boolean) => Object.fromEntries(Object.keys(dots()).map((name) => [name, isOn]));
  // The empty bag comes first. It proves that nothing else keeps a dot on; otherwise the second
  // check could pass without the bag having any effect.
  fillBag([]);
  expect(dots()).toEqual(allOf(false));
  // Ids count from 1, so each stack has its own, and 9999 of each is meant to cover any cost.
  fillBag(materials.map((tid, index) => ({ id: index + 1, tid, count: 9999 })));
  expect(dots()).toEqual(allOf(true));
});
