/*
 * Tests the helper of the country war from its data up to its windows. The first four tests hand
 * messages or plain values straight to managers, value objects and views, and check the results
 * without any taps. The last one goes through the windows from the icons of the map, waits where
 * an answer must arrive first, and ends twice on a city's menu.
 */
import { expect, test } from 'vitest';
import { ActivityIconConst } from '#city/ActivityIconConst';
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { GameManager } from '#core/app/GameManager';
import { Image } from '#core/lib/Image';
import { SysParamManager } from '#core/role/SysParamManager';
import { stage } from '#engine';
import { BattleSide, M_COUNTRY_WAR_JB, M_COUNTRY_WAR_JB_NUM, M_COUNTRY_WAR_JB_UPDATE } from '#protocol';
import { GuildManager } from '#social/GuildManager';
import { loadSampleContent } from '#testing/content';
import { enterCountryMap } from '#testing/countryWar';
import { isShown, playUntil, press } from '#testing/dungeons';
import { buttonLabelled, shownIn } from '#testing/find';
import { firstShown } from '#testing/generals';
import { hudIcon } from '#testing/hud';
import { screenshot } from '#testing/screen';
import { FIVE } from '#testing/selection';
import { recordEvents, textsOf } from '#testing/watch';
import { CountryWarManager } from '../CountryWarManager';
import { CityMenu } from '../map/CityMenu';
import { CountryWarReportPanel } from '../reports/CountryWarReportPanel';
import { CountryWarTips } from '../reports/CountryWarTips';
import { ArmyHelperArmyItem } from './ArmyHelperArmyItem';
import { ArmyHelperInfoView } from './ArmyHelperInfoView';
import { ArmyHelperListView } from './ArmyHelperListView';
import { ArmyHelperView } from './ArmyHelperView';
import { CityHelperItem } from './CityHelperItem';
import { CityHelperShowType } from './CityHelperShowType';
import { listCities } from './CityHelperView';
import { CityHelperVo } from './CityHelperVo';
import { CountryWarHelperManager } from './CountryWarHelperManager';
import { HelperPanel } from './HelperPanel';
import { HelperTab } from './HelperTab';
import { helperWord } from './helperTexts';
import { NpcAttackHelperView } from './NpcAttackHelperView';

/**
 * The values that a record's state list holds, so that the cases below read as words.
 */
const [SIGN, FIGHT, DECLARE, NPC_FIGHT] = [0, 1, 2, 3];
const [GATE, CAPITAL] = [5, 7];
/** Nobody's, in the sample. */
const GATE_TO_TAKE = 8;
const { SELF, ATT, DEF } = CityHelperShowType;
const OWN = '77';

/**
 * Builds one record; the owner and the side are given in more where a case needs them.
 */
const jb = (cityId: number, state: number[], time = 0, more: object = {}) => ({ cityId, state, time, ...more });

test('files each city by the part that the player has in it', async () => {
  await loadSampleContent();
  const showType = (guildId: string, cityId: number, state: number[], ownerId: string, isDef: number) => {
    // The manager is shared by all cases, so each one sets the player's guild anew before the
    // record is read.
    GuildManager.getInstance().guildId = guildId;
    const [record] = M_COUNTRY_WAR_JB.of({ cityList: [jb(cityId, state, 0, { ownerId, isDef })] }).cityList;
    return new CityHelperVo().update(record).showType;
  };
  // Each row holds guild, city, states, owner, isDef and the expected part. A gate of guild 5 is
  // filed under SELF, but a capital of the same guild goes by isDef. In the last row the guild and
  // the owner are both '0', and still the city is not taken for the guild's own.
  const cases: [...Parameters<typeof showType>, CityHelperShowType][] = [
    [OWN, GATE, [FIGHT], '5', 1, SELF],
    [OWN, GATE, [FIGHT], OWN, 1, DEF],
    [OWN, GATE, [FIGHT], OWN, 0, ATT],
    [OWN, CAPITAL, [FIGHT], '5', 1, DEF],
    [OWN, CAPITAL, [FIGHT], '5', 0, ATT],
    [OWN, GATE, [DECLARE], OWN, 1, DEF],
    [OWN, GATE, [SIGN], OWN, 1, ATT],
    ['0', GATE, [FIGHT], '0', 0, SELF],
  ];
  // The inputs stand on both sides of the comparison, so a failing row shows which case it was.
  for (const [guildId, cityId, state, ownerId, isDef, expected] of cases)
    expect([guildId, cityId, state, ownerId, isDef, showType(guildId, cityId, state, ownerId, isDef)]).toEqual([
      guildId,
      cityId,
      state,
      ownerId,
      isDef,
      expected,
    ]);
});

test('keeps the list as the server changes it, and filters and sorts it', async () => {
  await loadSampleContent();
  const helper = CountryWarHelperManager.getInstance();
  GuildManager.getInstance().guildId = OWN;
  // No whole list has been set yet, so this change is dropped and the list stays empty.
  helper.updateHelpData(M_COUNTRY_WAR_JB_UPDATE.of({ cityList: [jb(GATE, [SIGN])] }));
  expect(helper.getData()).toEqual([]);
  const cityList = [
    jb(9, [NPC_FIGHT], 5),
    jb(8, [FIGHT, NPC_FIGHT], 10, { ownerId: '5' }),
    jb(6, [DECLARE], 30, { ownerId: OWN, isDef: 1 }),
    jb(5, [SIGN, DECLARE, FIGHT], 20, { ownerId: OWN }),
  ];
  // The records are given from 9 down to 5, so the ascending ids below prove the sorting.
  helper.setData(M_COUNTRY_WAR_JB.of({ cityList }));
  expect(helper.getData().map(({ cityId }) => cityId)).toEqual([5, 6, 8, 9]);
  // City 5 came with the states 0, 2, 1; its reasons are kept with the highest first.
  expect(helper.getData()[0].type).toEqual([2, 1, 0]);
  // City 9 has no reason but the attack of the game's own forces and is left out of the first
  // count, which makes 3 of 4. Cities 8 and 9 are both attacked, which makes 2.
  expect([helper.helperCount, helper.npcAttackCount]).toEqual([3, 2]);
  const shown = (filter: number, isOldestFirst: boolean) =>
    listCities(helper.getData(), filter, isOldestFirst).map(({ cityId }) => cityId);
  // Filter 0 shows all but city 9, the latest time first: 30, 20, 10 gives 6, 5, 8. The filters 1
  // to 3 leave one city each.
  expect([0, 1, 2, 3].map((filter) => shown(filter, false))).toEqual([[6, 5, 8], [5], [6], [8]]);
  expect(shown(0, true)).toEqual([8, 5, 6]);

  // Index 2 is city 8. The object is kept to see below whether an update changes it or puts
  // another in its place.
  const struck = helper.getData()[2];
  const changes = recordEvents([CityHelperVo.NPC_NUM_CHANGE], struck);
  const count = M_COUNTRY_WAR_JB_NUM.of({
    cityList: [
      { cityId: 8, npcNum: 4 },
      { cityId: 20, npcNum: 1 },
    ],
  });
  helper.updateJBNumData(count);
  // The same number a second time raises no event, hence a single change below. City 20 is not in
  // the list and is passed over.
  helper.updateJBNumData(count);
  expect([changes.length, struck.npcNum]).toEqual([1, 4]);
  // City 9 is both updated and deleted in one message; deletions are applied last, so it is gone
  // afterwards. City 8 loses its attack but keeps its object and the number 4, which the message
  // does not carry.
  helper.updateHelpData(M_COUNTRY_WAR_JB_UPDATE.of({ cityList: [jb(8, [FIGHT]), jb(9, [SIGN])], delList: [9] }));
  expect(helper.getData().map(({ cityId }) => cityId)).toEqual([5, 6, 8]);
  expect([helper.getData()[2] === struck, struck.npcNum]).toEqual([true, 4]);
});

test('counts down to the battle and stops at 0', async () => {
  await loadSampleContent();
  const wait = SysParamManager.getInstance().getSysCount(1018) ?? 0;
  const entry = new CityHelperVo();
  const game = GameManager.getInstance();
  game.setServerTime(100_000);
  const { clientTime } = game;
  // A time equal to now leaves the whole wait to come.
  entry.time = clientTime;
  expect(entry.oddFightTime).toBe(wait);
  // Five seconds past the end of the wait would be -5, but the result stops at 0.
  entry.time = clientTime - wait - 5;
  expect(entry.oddFightTime).toBe(0);
});

test('nobody is told that he has no army before the server has said so', async () => {
  await loadSampleContent();
  const page = stage.addChild(new ArmyHelperView());
  const list = new ArmyHelperListView();
  list.open();
  list.setData(new CityHelperVo());
  const signs = () => shownIn(page, Image).filter(({ source }) => source.includes('no_army')).length;
  const saysNone = () => [signs(), textsOf(list).includes(helperWord('noArmies'))];
  expect(saysNone()).toEqual([0, false]);
  // An empty list is an answer too; only from here on may the views say that there are no armies.
  CountryWarManager.getInstance().parsePlayerArmies([]);
  expect(saysNone()).toEqual([2, true]);
});

test("leads from the icons of the country map to a city and to the player's armies", { timeout: 400_000 }, async () => {
  await enterCountryMap();
  const helper = CountryWarHelperManager.getInstance();
  await press(hudIcon(ActivityIconConst.ICON_WAR_REQORT));
  await screenshot('war-reports');
  firstShown(CountryWarReportPanel).close();
  await press(hudIcon(ActivityIconConst.ICON_WAR_RULE));
  await screenshot('war-rules');
  firstShown(CountryWarTips).close();

  // Gives the player an army at this city, so that the army pages further down have something to
  // show.
  const deployment = { cityId: GATE_TO_TAKE, side: BattleSide.ATTACK, list: FIVE };
  GameDispatcher.getInstance().emit(EventName.COUNTRY_WAR_DISPOSE, deployment);
  await press(hudIcon(ActivityIconConst.ICON_WAR_HELPER));
  await screenshot('war-helper');
  // The expected number of rows stops at 5, however many cities the tab counts.
  expect(shownIn(stage, CityHelperItem)).toHaveLength(Math.min(helper.helperCount, 5));
  await press(buttonLabelled(firstShown(HelperPanel), '來襲情報'));
  // The numbers arrive only after the panel has asked for them. Without an attacked city the
  // condition holds at once.
  await playUntil(() => helper.npcAttacks.every(({ npcNum }) => npcNum > 0));
  await screenshot('war-strikes');
  firstShown(NpcAttackHelperView).close();

  await press(firstShown(HelperPanel).tabs.getTabBtns()[HelperTab.ARMY]);
  await playUntil(() => isShown(ArmyHelperArmyItem));
  await screenshot('war-armies');
  await press(firstShown(ArmyHelperArmyItem));
  await screenshot('war-army');
  await press(buttonLabelled(firstShown(ArmyHelperInfoView), '前往'));
  // The way to the city closes the helper and opens the menu of the city where the army was sent.
  expect([CityMenu.vo?.id, isShown(HelperPanel)]).toEqual([GATE_TO_TAKE, false]);

  await press(hudIcon(ActivityIconConst.ICON_WAR_HELPER));
  const [row] = shownIn(stage, CityHelperItem);
  // Noted before the button is pressed, since the panel with this row is closed by the time of the
  // comparison.
  const { cityId } = row.data;
  await press(buttonLabelled(row, '我的部隊'));
  await screenshot('war-city-armies');
  await press(buttonLabelled(firstShown(ArmyHelperListView), '前往'));
  expect([CityMenu.vo?.id, isShown(HelperPanel)]).toEqual([cityId, false]);
});
