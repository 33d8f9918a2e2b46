/*
 * Plays through the army selections of the country war, the royal battle, the auto war and the
 * defense. Apart from the test of the dot, each test enters through `enterForSelection`, opens a
 * kind by its number, acts on the panel through `selection`, and compares the texts told, the
 * requests sent or the events raised. Game data is set or spied on the singletons that the panels
 * read, so it has to be in place before the step that reads it. Recorders likewise start before
 * the action they watch.
 */
import { expect, test, vi } from 'vitest';
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { SocketProxy } from '#core/net/SocketProxy';
import { RoleManager } from '#core/role/RoleManager';
import { stage } from '#engine';
import { MasterManager } from '#generals/data/MasterManager';
import {
  C_BATTLE_GO_FIGHT,
  ColorType,
  DefenseStateType,
  M_BATTLE_DEFUAL_GENERAL,
  M_COUNTRY_WAR_AUTO_INFO,
  WarAutoArmySocketVo,
} from '#protocol';
import { shownIn } from '#testing/find';
import { tap } from '#testing/screen';
import { enterForSelection, FIVE, selection, TWIN } from '#testing/selection';
import { Pupil } from '#testing/tutorial';
import { recordData, recordEvents, textsOf } from '#testing/watch';
import { Alert } from '#ui/base/Alert';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { TabBar } from '#ui/widgets/TabBar';
import { CountryWarManager } from '#war/country/CountryWarManager';
import { CityConfigVo } from '#war/country/cities/CityConfigVo';
import { GuideCountryWarManager } from '#war/country/guide/GuideCountryWarManager';
import { DefenseManager } from '#war/defense/DefenseManager';
import { AutoWarManager } from '#war/royal/AutoWarManager';
import { RoyalBattleCityVo } from '#war/royal/battle/RoyalBattleCityVo';
import { RoyalBattleManager } from '#war/royal/RoyalBattleManager';
import { autoWarDot } from '../../shared/autoWarDot';
import { PrepFightCountryWarManager } from './deployment/PrepFightCountryWarManager';
import { PrepFightRoyalBattleManager } from './deployment/PrepFightRoyalBattleManager';
import { PrepFightAutoWarManager } from './formations/PrepFightAutoWarManager';
import { PrepFightDefenseManager } from './formations/PrepFightDefenseManager';
import { kindWord } from './kindTexts';

const [FIRST, SECOND, THIRD, FOURTH, FIFTH] = FIVE;
const CITY = 7;
/**
 * Stands outside `FIVE`: an adviser in some tests, one general too many in another.
 */
const SIXTH = 1006;
/**
 * Looked up on each call, so that a test which adds formations sees the bar as it is now.
 */
const tabs = () => shownIn(selection.panel, TabBar)[0];
const tapTab = (index: number) => tap(tabs().getTabBtns()[index]);
/**
 * Leaves out the cell's first text; what remains is the remark, such as '已在一隊', that tells where
 * the general serves.
 */
const saysOf = (generalId: number) => textsOf(selection.cellOf(generalId)).slice(1);

/**
 * One row for each war, so that both go through the same two tests. `isCitylessFree` marks the
 * difference between them: a general with `cityId` 0 may be picked for the royal battle but not
 * for the country war.
 */
const WARS = [
  {
    kinds: [1002, 1003],
    war: CountryWarManager,
    army: PrepFightCountryWarManager,
    deploy: EventName.COUNTRY_WAR_DISPOSE,
    ask: EventName.COUNTRY_WAR_GENERAL_LIST,
    came: CountryWarManager.COUNTRY_WAR_GENERAL_LIST_STATE,
    revive: EventName.OPEN_COUNTRY_WAR_RELIVE_PANEL,
    advisers: EventName.OPEN_COUNTRY_WAR_ADVISER_SELECT_PANEL,
    closeAdvisers: EventName.CLOSE_COUNTRY_WAR_ADVISER_SELECT_PANEL,
    isCitylessFree: false,
  },
  {
    kinds: [1006, 1007],
    war: RoyalBattleManager,
    army: PrepFightRoyalBattleManager,
    deploy: EventName.ROYAL_BATTLE_DISPOSE,
    ask: EventName.ROYAL_BATTLE_GENERAL_LIST,
    came: RoyalBattleManager.ROYAL_BATTLE_GENERAL_LIST_STATE,
    revive: EventName.OPEN_ROYAL_BATTLE_RELIVE_PANEL,
    advisers: EventName.OPEN_ROYAL_BATTLE_ADVISER_SELECT_PANEL,
    closeAdvisers: EventName.CLOSE_ROYAL_BATTLE_ADVISER_SELECT_PANEL,
    isCitylessFree: true,
  },
];

test.each(WARS)('kinds $kinds send five generals for their food, and start with nobody', async (row) => {
  const { sent, told } = await enterForSelection();
  // Both wars are given a city that costs 50, whichever row runs, so 49 food is one short and 50
  // is just enough.
  vi.spyOn(CountryWarManager.getInstance(), 'getCityConfigVo').mockReturnValue(
    new CityConfigVo().parseConfigData(CITY, { grass_cost: 50 }),
  );
  vi.spyOn(RoyalBattleManager.getInstance(), 'getCityVo').mockReturnValue(
    new RoyalBattleCityVo().parseConfigData(CITY, { grass_cost: 50 }),
  );
  const [deployed, advisers] = [recordData(row.deploy), recordData(row.advisers)];
  const { roleInfo } = RoleManager.getInstance();
  for (const kind of row.kinds) {
    await selection.open(kind, { cityId: CITY });
    // Nobody is chosen at the start. The lowest color has to be exactly VIOLET, so the test fails
    // if a weaker general is listed and also if the violet ones are missing.
    expect([selection.chosen, Math.min(...selection.list.items.map(({ color }) => color))]).toEqual([
      [],
      ColorType.VIOLET,
    ]);
    selection.tapAdviser();
    // The closing event and the adviser are set by hand, so the test needs no choice in the
    // adviser panel.
    GameDispatcher.getInstance().emit(row.closeAdvisers);
    row.army.getInstance().adviserId = SIXTH;
    // The three confirmations meet the checks in turn: four generals are too few, five with 49
    // food cannot pay, and five with 50 food are deployed.
    roleInfo.foodGrass = 49;
    selection.pick(...FIVE.slice(0, 4));
    selection.confirm();
    selection.pick(FIFTH);
    selection.confirm();
    roleInfo.foodGrass = 50;
    selection.confirm();
    // `splice(0)` empties the array while reading it, so the second kind starts with no texts and
    // the helper goes on filling the same array.
    expect(told.splice(0)).toEqual([kindWord('armyNotFull'), kindWord('tooLittleFoodForWar'), kindWord('deployed')]);
  }
  // The first kind of a row fights on side 1 and the second on side 2, as with 1002 and 1003.
  expect(deployed).toEqual([1, 2].map((side) => ({ cityId: CITY, list: FIVE, side })));
  const orders = sent.filter((request) => 'generalList' in request);
  const order = { cityId: { value: CITY }, generalList: FIVE, counsellor: SIXTH };
  expect(orders).toMatchObject([1, 2].map((side) => ({ ...order, side: { value: side } })));
  expect(advisers).toEqual(row.kinds.map((battleType) => ({ battleType })));
});

test.each(WARS)('kinds $kinds order and admit generals by where they stand', async (row) => {
  const { told } = await enterForSelection();
  // `Object.assign` returns the singleton itself, so the spy below is set on the same object that
  // the panel asks.
  const war = Object.assign(row.war.getInstance(), { fightVo: { cityId: CITY } });
  const raised = recordEvents([row.ask, row.revive]);
  await selection.open(row.kinds[0], { cityId: CITY });
  // Chosen while no places are known. The last pick below taps him again, which takes him out
  // without a refusal, so he adds no text to the count.
  selection.pick(SIXTH);
  // Each pair is a city and a state. By the expected order, state 2 in this city comes first, then
  // state 0, then state 1, then a general in another city. THIRD, in no city, stands ahead of
  // FOURTH in the royal battle and last in the country war.
  const places = new Map([
    [FIRST, [8, 0]],
    [SECOND, [CITY, 1]],
    [THIRD, [0, 0]],
    [FOURTH, [CITY, 0]],
    [FIFTH, [CITY, 2]],
    [SIXTH, [CITY, 1]],
  ]);
  vi.spyOn(war, 'getGeneralStateVo').mockImplementation((generalId) => {
    const place = places.get(generalId);
    // Generals outside the map have no state at all; the filter below keeps them out of the
    // comparison.
    return place && { generalId, cityId: place[0], state: place[1] };
  });
  // The list takes its new order from this event, so the spy has to be ready before it.
  war.emit(row.came);
  expect(selection.listed.filter((id) => places.has(id))).toEqual(
    row.isCitylessFree ? [FIFTH, THIRD, FOURTH, SECOND, SIXTH, FIRST] : [FIFTH, FOURTH, SECOND, SIXTH, FIRST, THIRD],
  );
  selection.pick(...FIVE, SIXTH);
  // FOURTH, in this city with state 0, is admitted in both wars; THIRD only where a general
  // without a city is free.
  expect(selection.chosen).toEqual(row.isCitylessFree ? [THIRD, FOURTH] : [FOURTH]);
  // The relive panel asks for the states too.
  expect([told, [...new Set(raised)]]).toEqual([
    Array(row.isCitylessFree ? 2 : 3).fill(kindWord('generalEngaged')),
    [row.ask, row.revive],
  ]);
});

test('a round of the royal battle holds back the country war only', async () => {
  const { told } = await enterForSelection();
  RoyalBattleManager.getInstance().roundState = 1;
  // Kind 1006 comes first and deploys during the round. Kind 1002 is then refused and its panel
  // stays open, which is what `isOpen` checks at the end.
  for (const kind of [1006, 1002]) {
    await selection.open(kind, { cityId: CITY });
    selection.pick(...FIVE);
    selection.confirm();
  }
  expect([told, selection.isOpen]).toEqual([[kindWord('deployed'), kindWord('royalRoundRuns')], true]);
});

test("the country war's tutorial picks past a twin and deploys; with too few generals it ends itself", async () => {
  const { told } = await enterForSelection();
  const pupil = new Pupil();
  // Forces the tutorial on, whatever the player's progress says.
  vi.spyOn(GuideCountryWarManager.getInstance(), 'needToGuide', 'get').mockReturnValue(true);
  const [deployed, finished, stories] = [
    recordData(EventName.COUNTRY_WAR_DISPOSE),
    recordData(EventName.FINISH_GUIDE),
    recordData(EventName.SHOW_STORY),
  ];
  await selection.open(1002, { cityId: CITY });
  await pupil.follow(() => !selection.isOpen);
  // The first run ends with a deployment, and `FINISH_GUIDE` has not been raised by then.
  expect([deployed, finished, stories]).toEqual([
    [{ cityId: CITY, list: FIVE, side: 1 }],
    [],
    [{ index: 27 }, { index: 29 }],
  ]);

  // Two generals can never make an army of five. The roster is read before the spy replaces its
  // source.
  const few = PrepFightCountryWarManager.getInstance().getMasterShowList().slice(0, 2);
  vi.spyOn(MasterManager.getInstance(), 'getMasterList').mockReturnValue(few);
  await selection.open(1002, { cityId: CITY });
  // A failed confirmation leaves the panel open, so this run stops at the text instead. The
  // deployments stay at one, and the tutorial ends itself with 19.
  await pupil.follow(() => told.includes(kindWord('armyNotFull')));
  expect([deployed.length, finished]).toEqual([1, [19]]);
});

test.each([
  { kind: 1004, armies: PrepFightAutoWarManager, holders: ['陣容一', '陣容三'], unfinished: '陣容1,陣容2不足' },
  { kind: 21, armies: PrepFightDefenseManager, holders: ['已在一隊', '已在三隊'], unfinished: '陣容一隊,陣容二隊不足' },
])('in kind $kind a general serves in one formation, and only full ones are saved', async (row) => {
  const { told } = await enterForSelection();
  const saves = recordEvents([EventName.COUNTRY_WAR_AUTO_WAR_SAVE, EventName.DEFENSE_FORMATION_SAVE]);
  const armies = row.armies.getInstance();
  armies.setFormations([
    { id: 1, generalList: [SECOND], counsellor: 0 },
    { id: 2, generalList: [FIFTH], counsellor: 0 },
    { id: 3, generalList: [], counsellor: FIRST },
  ]);
  // Here `cityId` is the index of the formation: 1 opens the second, so FIFTH is the one chosen.
  await selection.open(row.kind, { cityId: 1 });
  // The server's last team names THIRD, but the choice has to stay with FIFTH: such an answer must
  // not overwrite a formation.
  const lastTeam = M_BATTLE_DEFUAL_GENERAL.of({ cityType: 21, masterId: [THIRD], generalId: THIRD });
  SocketProxy.getInstance().receiveMsg(lastTeam.MSG, lastTeam);
  const order = selection.listed;
  // The chosen general leads the list, and those held by other formations, FIRST as an adviser and
  // SECOND as a general, go to its end.
  expect([selection.chosen, order[0], order.slice(-2)]).toEqual([[FIFTH], FIFTH, [FIRST, SECOND]]);
  expect([SECOND, FIRST].flatMap(saysOf)).toEqual(row.holders);

  // FIRST and SECOND serve elsewhere and are refused, TWIN and FOURTH join, and the tap on FIFTH
  // takes him out. The second formation becomes TWIN and FOURTH, and the list does not move under
  // the player's finger.
  selection.pick(FIRST, SECOND, TWIN, FOURTH, FIFTH);
  expect(told).toEqual([kindWord('inOtherFormation'), kindWord('inOtherFormation')]);
  expect([armies.formationData, selection.listed]).toEqual([[[SECOND], [TWIN, FOURTH], []], order]);
  selection.confirm();
  // The first formation has one general and the second two, so both are named as unfinished; the
  // third has none and is passed over. Nothing is saved while the question stands.
  expect([textsOf(Alert.getInstance()).join(), saves]).toEqual([expect.stringContaining(row.unfinished), []]);
  await selection.answer('確定');

  tapTab(2);
  // The third formation has no generals, but its adviser counts as chosen; the next tap takes him
  // out.
  expect(selection.chosen).toEqual([FIRST]);
  selection.tapAdviser();
  tap({ x: 10, y: 10 });
  expect([armies.adviserData, selection.isOpen]).toEqual([[0, 0, 0], true]);
});

test("the auto war adds formations up to five, saves them without gaps, and then shows the server's again", async () => {
  await enterForSelection();
  const [autoWar, armies] = [AutoWarManager.getInstance(), PrepFightAutoWarManager.getInstance()];
  const saved: unknown[] = [];
  const bus = GameDispatcher.getInstance();
  // The data is copied out at the moment of the save, because the server's formations replace it
  // right afterwards.
  bus.addEventListener(
    EventName.COUNTRY_WAR_AUTO_WAR_SAVE,
    () => saved.push(armies.formationData, armies.adviserData),
    null,
  );
  // Answers the request for the server's formations from `autoWar`, which brings back SIXTH and
  // 1056 at the end.
  bus.addEventListener(EventName.COUNTRY_WAR_SERVER_FORMATION, autoWar.updateFormationData, autoWar);
  const armyList = [WarAutoArmySocketVo.of({ armyId: 1, generalList: [SIXTH], counsellor: 1056 })];
  autoWar.parseAutoWarInfoMsg(M_COUNTRY_WAR_AUTO_INFO.of({ armyList }));
  await selection.open(1004);
  // Takes SIXTH out, so that the first formation is empty and leaves a gap before the one filled
  // later.
  tap(selection.slots[1]);
  const addButtons = () => shownIn(stage, SimpleButton).filter(({ source }) => source.includes('addFormation'));
  // Four taps turn one formation into five. The newest, index 4, is then shown and the add button
  // is gone.
  for (let count = 1; count < 5; count++) tap(addButtons()[0]);
  expect([tabs().length, tabs().index, addButtons()]).toEqual([5, 4, []]);
  tapTab(3);
  selection.pick(...FIVE);
  armies.adviserId = FIRST;
  selection.confirm();
  // Only the fourth tab was filled, yet the save holds one formation and one adviser: the empty
  // ones before it are dropped from both lists alike.
  expect([saved, armies.formationData, armies.adviserData]).toEqual([[[FIVE], [FIRST]], [[SIXTH]], [1056]]);
});

test('a dot is red as soon as one general fights in the auto war', () => {
  vi.spyOn(AutoWarManager.getInstance(), 'getGeneralStateById').mockImplementation((generalId) =>
    generalId > 2 ? undefined : { generalId, cityId: CITY, state: generalId },
  );
  // Ids up to 2 have their own number as state, higher ones have none. So 2 and 1 give 0 in either
  // order, 3 with 0 gives 1, and 3 alone gives undefined.
  expect([[2, 1], [1, 2], [3, 0], [3]].map(autoWarDot)).toEqual([0, 0, 1, undefined]);
});

test('the defense saves all three teams, keeps saved advisers during the event, and starts its battles', async () => {
  const { sent, told } = await enterForSelection();
  const [defense, teams] = [DefenseManager.getInstance(), PrepFightDefenseManager.getInstance()];
  const second = { id: 2, generalList: FIVE, counsellor: SIXTH, cityId: CITY, canFightTime: 0 };
  // Only the second team is known as saved, which decides below whose adviser may change.
  vi.spyOn(defense, 'getFormationInfo').mockImplementation((id) => (id === 2 ? second : undefined));
  defense.actState = DefenseStateType.Start;
  teams.setFormations([second]);
  const raised = recordEvents([EventName.OPEN_DEFENSE_ADVISER_SELECT_PANEL, EventName.DEFENSE_FORMATION_SAVE]);
  // Opens the second team: its saved adviser has to stay during the event, so the tap only brings
  // a text.
  await selection.open(21, { cityId: 1 });
  selection.tapAdviser();
  selection.close();
  // The first team has no saved adviser, so the same tap opens the adviser panel, the only opening
  // recorded.
  await selection.open(21, { cityId: 0 });
  selection.tapAdviser();
  GameDispatcher.getInstance().emit(EventName.CLOSE_DEFENSE_ADVISER_SELECT_PANEL);
  selection.confirm();
  // Empty teams do not hinder this save and keep their places, unlike in the auto war.
  expect([told, teams.formationData, teams.adviserData]).toEqual([
    [kindWord('adviserStays'), kindWord('saved')],
    [[], FIVE, []],
    [0, SIXTH, 0],
  ]);
  expect(raised).toEqual([EventName.OPEN_DEFENSE_ADVISER_SELECT_PANEL, EventName.DEFENSE_FORMATION_SAVE]);
  GameDispatcher.getInstance().emit(EventName.PREP_FIGHT_SELECT_OVER, {
    battleType: 21,
    cityId: CITY,
    masterIdList: FIVE,
  });
  // The request repeats the city and the generals that the event carried.
  expect(sent.at(-1)).toEqual(C_BATTLE_GO_FIGHT.of({ cityType: 21, cityId: CITY, masterId: FIVE }));
});
