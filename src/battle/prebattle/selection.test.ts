/*
 * Tests the selection of an army before a battle: picks and refusals, filters, default teams,
 * food, advisers, covers on cells, and the guides and stories that step in. Most tests enter the
 * game, set the city, open the campaign's selection through openSelection() and then tap as a
 * player would. What leaves the selection is read from recorded events or a spy on the socket;
 * what comes in is given as server messages or by changing the managers. Pupil follows the guides
 * and stories until a given condition holds.
 */
import { expect, test, vi } from 'vitest';
import { CityInfoPanel } from '#city/cityMap/CityInfoPanel';
import { CityMapManager } from '#city/cityMap/CityMapManager';
import { MainUIManager } from '#city/MainUIManager';
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { openScreen } from '#core/app/openScreen';
import { TouchLock } from '#core/app/TouchLock';
import { SocketProxy } from '#core/net/SocketProxy';
import { RoleManager } from '#core/role/RoleManager';
import { clock, stage } from '#engine';
import { MasterManager } from '#generals/data/MasterManager';
import { FunctionOpenConst } from '#guide/FunctionOpenConst';
import { FunctionOpenManager } from '#guide/FunctionOpenManager';
import { GuideConst, GuideType } from '#guide/GuideConst';
import { GuideManager } from '#guide/GuideManager';
import { StoryManager } from '#guide/story/StoryManager';
import { SkillTips } from '#items/shared/SkillTips';
import { ColorType, M_BATTLE_DEFUAL_GENERAL, M_MAP_INFO, MasterType } from '#protocol';
import { buttonLabelled, shownIn } from '#testing/find';
import { until } from '#testing/game';
import { firstShown } from '#testing/generals';
import { enterHud, settle } from '#testing/hud';
import { reconnect, sendGm } from '#testing/property';
import { screenshot, tap } from '#testing/screen';
import { Pupil } from '#testing/tutorial';
import { recordData, textsOf } from '#testing/watch';
import { Message } from '#ui/base/Message';
import { DownMenu } from '#ui/menu/DownMenu';
import { CountryWarManager } from '#war/country/CountryWarManager';
import { RoyalBattleManager } from '#war/royal/RoyalBattleManager';
import { FightManager } from '../FightManager';
import { ChoseAdviserItem } from '../shared/ChoseAdviserItem';
import { ChoseAdviserPanel } from '../shared/ChoseAdviserPanel';
import { PrepFightItem } from '../shared/PrepFightItem';
import { PrepFightShowItem } from '../shared/PrepFightShowItem';
import { ExpeOpenView } from './campaign/ExpeOpenView';
import { PrepFightNomalManager } from './campaign/PrepFightNomalManager';
import { COVERS, coverOf } from './cellMarks';
import { PrepFightBaseController } from './PrepFightBaseController';
import { PrepFightBaseManager } from './PrepFightBaseManager';
import { PrepFightBasePanel } from './PrepFightBasePanel';
import { PrepFightBattleConst as Kind } from './PrepFightBattleConst';
import { PrepFightSelectPanel } from './round/PrepFightSelectPanel';

const army = () => PrepFightNomalManager.getInstance();
const map = () => CityMapManager.getInstance();
const guide = () => GuideManager.getInstance();
const bus = () => GameDispatcher.getInstance();
const cells = () => shownIn(stage, PrepFightItem);
/**
 * The last five are the team's slots. The one before them is a separate item, which shows the
 * leading general in the default team test.
 */
const teamSlots = () => shownIn(stage, PrepFightShowItem).slice(-5);
const tapFight = () => tap(buttonLabelled(stage, '出戰'));
const ADVISER_PLACE = { x: 250, y: 580 };

/**
 * The listener is set before the screen opens, so the event for the default team cannot slip by. A
 * test starts picking after that event has come.
 */
async function openSelection(): Promise<void> {
  const arrived = vi.fn();
  army().once(PrepFightBaseManager.EVENT_DEFUALT_MASTER_UPDATE, arrived, null);
  await openScreen('prep1');
  await until(() => arrived.mock.calls.length);
  await settle();
}

test('picks fill the open slots in order, and every refusal leaves the army as it was', async () => {
  await enterHud();
  // In this city two slots are open, which the limits below rest on.
  map().currCityId = 201;
  await openSelection();
  const told = vi.spyOn(Message, 'show');
  const confirmed = recordData(EventName.PREP_FIGHT_SELECT_OVER);
  const [first, second, twin, fourth] = cells().map((cell) => cell.data.id);
  // The first locked slot names the current city; the later ones say nothing.
  expect(teamSlots().map((slot) => [slot.isLock, textsOf(slot).join('')])).toEqual([
    [false, ''],
    [false, ''],
    [true, expect.stringContaining(map().currCity?.name ?? '?')],
    [true, ''],
    [true, ''],
  ]);

  // Nobody is picked yet, so this is the first refusal.
  tapFight();
  // The second general is taken, his twin is refused for the shared tid, the first is taken, and
  // the fourth finds both slots full.
  for (const index of [1, 2, 0, 3]) tap(cells()[index]);
  expect(cells()[2].data).toMatchObject({ id: twin, tid: cells()[1].data.tid, isSelected: false });
  // Slots follow the order of the taps, not the order of the list.
  expect(teamSlots().map((slot) => slot.masterId)).toEqual([second, first, 0, 0, 0]);
  // Tapping a filled slot frees it. The first general then leads and the fourth comes after him,
  // as the confirmed list shows.
  tap(teamSlots()[0]);
  tap(cells()[3]);

  const { roleInfo } = RoleManager.getInstance();
  // One unit short of the cost must be refused; the exact cost, restored below, is enough.
  roleInfo.foodGrass = army().costFood - 1;
  tapFight();
  // The four messages in the order of their causes: empty army, same general twice, army full, too
  // little food.
  expect(told.mock.calls.flat()).toEqual(['請至少選擇一名武將', '陣中已有同名武將', '上陣人數已達上限', '糧草不足']);
  roleInfo.foodGrass++;
  tapFight();
  expect(confirmed).toEqual([{ battleType: 1, cityId: 201, masterIdList: [first, fourth] }]);
  // The selection is closed after the confirmation.
  expect(cells()).toEqual([]);
});

test('the filters narrow the list; a default team is taken as it comes, and only by its own kind', async () => {
  await enterHud();
  map().currCityId = 101;
  await openSelection();
  const [types, countries] = shownIn(stage, DownMenu);
  // Read before the filters are set, so the team comes from the whole list and not from the
  // narrowed one.
  const team = cells()
    .map((cell) => cell.data.id)
    .slice(0, 3);
  types.index = MasterType.INTELLECT;
  countries.index = 1;
  // The second message is for another kind and has an empty team. If it were accepted, the slots
  // would be cleared.
  for (const [cityType, masterId] of [
    [1, team],
    [2, []],
  ] as const) {
    const message = M_BATTLE_DEFUAL_GENERAL.of({ cityType, cityId: 101, masterId: [...masterId], generalId: team[0] });
    SocketProxy.getInstance().receiveMsg(message.MSG, message);
  }
  // Each remaining cell gives the same pair of type and country, so the set has one entry.
  expect(new Set(cells().map(({ data }) => `${data.masterType} ${data.camp}`))).toEqual(new Set(['2 1']));
  // The leading general first, then the three of the team and two empty slots, whatever the
  // filters hide.
  expect(shownIn(stage, PrepFightShowItem).map((slot) => slot.masterId)).toEqual([team[0], ...team, 0, 0]);
});

test('the food that a battle costs shows again after a lost connection', async () => {
  const player = await enterHud();
  await openSelection();
  const cost = () => textsOf(firstShown(PrepFightBasePanel)).find((text) => text.startsWith('消耗糧草'));
  const before = cost();
  await reconnect(player);
  // The cost must be the same text as before the connection was lost, not an empty or missing one.
  expect([before, cost()]).toEqual(['消耗糧草：360', before]);
});

test('the campaign sets and removes its adviser on the server; a team kind keeps it on the client', async () => {
  await enterHud();
  await openSelection();
  tap(ADVISER_PLACE);
  await settle();
  await screenshot('prep-advisers');
  const rows = shownIn(stage, ChoseAdviserItem);
  const adviser = rows[0].data.masterVo.id;
  tap(rows[0].gBtnChose);
  // Still 0 right after the tap: the campaign waits for the server's answer before it sets the
  // adviser.
  expect(army().adviserId).toBe(0);
  await until(() => army().adviserId === adviser);
  // With an adviser set, a tap on his place removes him and does not open the list.
  tap(ADVISER_PLACE);
  await until(() => army().adviserId === 0);
  firstShown(PrepFightBasePanel).close();

  // A separate manager and controller with a kind of their own, beside the campaign's.
  const team = new PrepFightBaseManager(1999);
  new PrepFightBaseController(team, PrepFightBasePanel).init();
  // The spy lets calls through and records them. None may come from this kind.
  const send = vi.spyOn(SocketProxy.getInstance(), 'send');
  bus().emit(EventName.OPEN_PREP_FIGHT_SELECT_PANEL, { battleType: team.battleType });
  tap(ADVISER_PLACE);
  tap(firstShown(ChoseAdviserItem).gBtnChose);
  // Set at once, without waiting. The campaign's own army is untouched and the list is closed.
  expect([team.adviserId, army().adviserId, shownIn(stage, ChoseAdviserPanel)]).toEqual([adviser, 0, []]);
  tap(ADVISER_PLACE);
  expect([team.adviserId, send.mock.calls]).toEqual([0, []]);

  for (const general of MasterManager.getInstance().getMasterList()) {
    // The lord is left as he is; with the others in this colour the list of advisers has no rows.
    if (general.masterType !== MasterType.LORD) general.color = ColorType.VIOLET;
  }
  tap(ADVISER_PLACE);
  await settle();
  await screenshot('prep-no-adviser');
  expect(shownIn(firstShown(ChoseAdviserPanel), ChoseAdviserItem)).toEqual([]);
});

test('a cell is covered by where its general stands in the war', async () => {
  await enterHud();
  const [general] = MasterManager.getInstance().getMasterList();
  // Both wars are made to report the same state, so the general's battle type decides which of
  // them counts. The general is always in city 7; cityId is where the war says he stands.
  const coverIn = (battleType: number, cityId: number, state: number) => {
    for (const war of [CountryWarManager.getInstance(), RoyalBattleManager.getInstance()]) {
      vi.spyOn(war, 'getGeneralStateVo').mockReturnValue({ generalId: general.id, cityId, state });
    }
    return coverOf(Object.assign(general, { battleType, cityId: 7 }));
  };
  const [country, royal] = [Kind.BATTLE_TYPE_COUNTRY_WAR_DEFEN, Kind.BATTLE_TYPE_ROYAL_BATTLE_ATTR];
  // In the same city the state decides: 0 gives no cover, 1 busy, 2 fallen.
  expect([0, 1, 2].map((state) => coverIn(country, 7, state))).toEqual([undefined, COVERS.busy, COVERS.fallen]);
  // City 0 counts as elsewhere in the country war but gives no cover in the royal battle. In city
  // 8 elsewhere wins over fallen, and an ordinary battle ignores the war altogether.
  expect([coverIn(country, 0, 0), coverIn(royal, 0, 0), coverIn(royal, 8, 2), coverIn(1, 8, 2)]).toEqual([
    COVERS.elsewhere,
    undefined,
    COVERS.elsewhere,
    undefined,
  ]);
});

test('one city plays a story before the army is confirmed', async () => {
  await enterHud();
  const pupil = new Pupil();
  map().currCityId = GuideConst.CITY_ID_GUANYU_1;
  await openSelection();
  const confirmed = recordData(EventName.PREP_FIGHT_SELECT_OVER);
  tap(cells()[0]);
  tapFight();
  // The tap on fight has started the story, and the army is not confirmed yet.
  expect([StoryManager.getInstance().isStoryIng, confirmed]).toEqual([true, []]);
  await pupil.follow(() => confirmed.length);
  // The trail shows that one story was passed and nothing else.
  expect([...pupil.trail]).toEqual(['story 45']);
});

test('a guided general leads the army, and pushes the last one out of a full one', async () => {
  await enterHud();
  const pupil = new Pupil();
  map().currCityId = 201;
  // Set before the selection opens, so that the panel finds the guide waiting.
  guide().setSpecialGuide(GuideConst.GUIDE_PRE_FIGHT);
  await openSelection();
  await screenshot('prep-guide');
  const others = army()
    .getMasterShowList()
    .filter(({ tid }) => tid !== GuideConst.MASTER_TID_2);
  // These two fill both open slots of the city, so the guided general has no room of his own.
  army().setSeletedList([others[0].id, others[3].id]);
  await pupil.follow(() => !guide().specialGuideId);
  // He takes the first place, the former first moves to the second, and the last one drops out.
  expect(army().getSeletedList()).toEqual([GuideConst.MASTER_TID_2, others[0].id]);
  expect(guide().guideType).toBe(GuideType.NoGuide);
});

test("the adviser's guide leads through the list to the skill, and the round waits until that is read", async () => {
  await enterHud();
  const pupil = new Pupil();
  // Marks the adviser's guide as the one to play; 0 if no guide is found for that function.
  guide().finishNomalGuideId = guide().getGuideNoamlVoByFunId(FunctionOpenConst.FUNOPEN_ADVISER)?.id ?? 0;
  // By way of the map, whose light pointers must not use up the guide's first step.
  sendGm('set city 301');
  await until(() => map().currCityId === 301);
  await openScreen('cityInfo');
  // Taps are of no use while the screen is locked, so the test waits for the lock to go.
  await until(async () => {
    await settle();
    return !TouchLock.getInstance().isLocked;
  });
  expect(guide().guideType).toBe(GuideType.UnLockGuide);
  tap(firstShown(CityInfoPanel).fightBtn);
  // The guide leads through the list until the server has set the adviser.
  await pupil.follow(() => army().adviserId);
  tap(cells()[0]);
  tapFight();
  await until(() => shownIn(stage, PrepFightSelectPanel).length);
  // Five seconds would normally lower the countdown, but the guide to the skill is still open.
  await settle(5000);
  expect(textsOf(firstShown(PrepFightSelectPanel))).toContain('60');
  // The pupil goes on until the skill's description is on the screen.
  await pupil.follow(() => shownIn(stage, SkillTips).length);
  // A tap outside closes the description, and from then on the round may count.
  tap({ x: 640, y: 700 });
  await settle(3000);
  expect([guide().finishNomalGuideId, guide().guideType]).toEqual([0, GuideType.UnLockGuide]);
  // After three more seconds the label must have left 60.
  expect(textsOf(firstShown(PrepFightSelectPanel))).not.toContain('60');
});

test('a new slot is shown after the result and the level-up, holds the screen, and starts its guide', async () => {
  await enterHud();
  // Asks each registered holder whether it now keeps the screen for itself.
  const isHeld = () => FunctionOpenManager.getInstance().screenHolders.some((holds) => holds());
  const isShown = () => shownIn(stage, ExpeOpenView).length > 0;
  const conquest = M_MAP_INFO.of({ regionId: 2, cityId: 202 });
  map().currCityId = 201;
  // While the result of the fight is not over, the news of a conquered city must not bring up the
  // new slot.
  FightManager.getInstance().isShowResultOver = false;
  SocketProxy.getInstance().receiveMsg(conquest.MSG, conquest);
  expect(isShown()).toBe(false);
  FightManager.getInstance().isShowResultOver = true;
  // Any list here, even an empty one, stands for a level-up still to be shown. The slot holds the
  // screen already but stays hidden.
  const levelUp = vi.spyOn(MainUIManager.getInstance(), 'lvUpAwardList', 'get').mockReturnValue([]);
  bus().emit(EventName.UPDATE_CITY_MAP, 201);
  expect([isShown(), isHeld()]).toEqual([false, true]);
  levelUp.mockRestore();
  // With the level-up gone, this event lets the slot appear.
  bus().emit(EventName.CLOSE_CONQUER_SHOW_FUN_OPEN);

  clock.advance(1600);
  // Too early: after 1.6 seconds a tap does not close the view yet.
  tap({ x: 20, y: 20 });
  expect([isShown(), isHeld()]).toEqual([true, true]);
  await settle(200);
  await screenshot('prep-slot');
  // Another 0.2 seconds later the same tap closes it.
  tap({ x: 20, y: 20 });
  // Closing frees the screen and starts the guide for the third slot.
  expect([isShown(), isHeld(), guide().specialGuideId]).toEqual([false, false, GuideConst.GUIDE_EXPE_THIRD_OPEN]);
});
