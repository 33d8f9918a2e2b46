/*
 * Plays the melee map with a server whose clock the tests can set: opening, city menus, marches,
 * strikes and the small map. Each test starts with enterMelee, which waits for the countries of
 * the cities, so that the steps after it can rely on them. From there the tests act from two
 * sides, with taps and bus events as the screens would cause them, and with messages handed
 * straight to the manager as if they had been pushed. Both end in the one MeleeManager, so the
 * order of the steps within a test matters.
 */
import { expect, test } from 'vitest';
import { MasterLivething } from '#battle/shared/MasterLivething';
import { MainUIManager } from '#city/MainUIManager';
import { MAP_TYPE } from '#city/MapConst';
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { GameManager } from '#core/app/GameManager';
import { LayerManager } from '#core/app/LayerManager';
import { allAnswered } from '#core/app/openScreen';
import type { PlainFields } from '#core/codec/index';
import { singleton } from '#core/lib/singleton';
import { SocketProxy } from '#core/net/SocketProxy';
import { Box, clock, stage } from '#engine';
import { MasterManager } from '#generals/data/MasterManager';
import {
  C_ENTER_MELEE_TABLE,
  M_MELEE_PLAYER_INFO,
  M_MELEE_TABLE_INFO,
  MeleeCityState,
  type MeleeGeneralSocketVo,
  MeleeGeneralState,
} from '#protocol';
import { GuildManager } from '#social/GuildManager';
import { playUntil, press } from '#testing/dungeons';
import { shownIn } from '#testing/find';
import type { TestPlayer } from '#testing/game';
import { enterHud, settle } from '#testing/hud';
import { watchNotices } from '#testing/notices';
import { screenshot, tap } from '#testing/screen';
import { recordData, recordEvents } from '#testing/watch';
import { MeleeManager } from '../MeleeManager';
import { MeleeCityItem } from './MeleeCityItem';
import { MeleeCityMenu } from './MeleeCityMenu';
import { MeleeMiniMapItem } from './MeleeMiniMapItem';
import { MeleeMiniMapPanel } from './MeleeMiniMapPanel';
import { MeleeMoveItem } from './MeleeMoveItem';
import { MeleeMovePanel } from './MeleeMovePanel';
import { MeleeScene } from './MeleeScene';

/** The rich player is of Shu: his capital, the gate before it, and the gate behind the border. */
const [HOME, GATE, ENEMY_GATE, ENEMY_CAPITAL] = [1, 11, 27, 23];
/** Of the own country, next to the gate. */
const BESIDE = 3;

const melee = () => MeleeManager.getInstance();
const bus = () => GameDispatcher.getInstance();

/**
 * Throws instead of returning undefined, so that a missing city fails with its id and not
 * somewhere inside press.
 */
function cityItem(cityId: number): MeleeCityItem {
  const item = shownIn(stage, MeleeCityItem).find(({ vo }) => vo.cityId === cityId);
  if (!item) throw new Error(`City ${cityId} is not shown`);
  return item;
}

async function enterMelee(): Promise<TestPlayer> {
  const player = await enterHud();
  bus().emit(EventName.ENTER_MELEE_SCENE);
  await playUntil(() => MainUIManager.getInstance().curMapType === MAP_TYPE.MELEE);
  // The map type alone does not show that the cities' data is there. The home city belonging to
  // country 2 does.
  await playUntil(() => melee().getCityVo(HOME)?.country === 2);
  await settle(2000);
  return player;
}

/**
 * Emits the same event as a tap on a dot of the small map.
 */
const focus = async (cityId: number) => {
  bus().emit(EventName.MELEE_FOCUS_TO_CITY, cityId);
  await settle();
};

test("the map opens on the own capital; a city has its menu, another country's capital none", async () => {
  await enterMelee();
  const notices = watchNotices();
  // Recorded from before the tap, so that the length of 1 below means that the tap on the gate
  // moved the view just once.
  const moved = recordEvents([EventName.MELEE_MOVE_COMPLETE]);
  await screenshot('melee-map');
  // The opening move runs with isOpenMenu switched off, so the view is on the capital without a
  // menu.
  expect(MeleeCityMenu.vo).toBeUndefined();
  await press(cityItem(GATE));
  await screenshot('melee-menu');
  expect([MeleeCityMenu.vo?.cityId, moved.length, notices()]).toEqual([GATE, 1, []]);
  await focus(ENEMY_CAPITAL);
  await press(cityItem(ENEMY_CAPITAL));
  await screenshot('melee-capital');
  // The foreign capital answers with a notice in place of a menu, while the tap on the gate before
  // it gave no notice.
  expect([MeleeCityMenu.vo, notices()]).toEqual([undefined, ['這是魏國的都城']]);
});

test('a map that shows before the server has told of it goes to the own capital afterwards', async () => {
  await enterMelee();
  const { guildVo } = GuildManager.getInstance();
  // With the player's country changed to 1, the own capital that the map must go to is city 23.
  if (guildVo) guildVo.country = 1;
  // Takes the countries away again, as before the server has told of them. moveToCenterCity then
  // finds hasCountries false and only waits for the next player info, which follows the message
  // sent below.
  for (const city of melee().cityDic.values()) city.country = 0;
  shownIn(stage, MeleeScene)[0].moveToCenterCity();
  SocketProxy.getInstance().send(C_ENTER_MELEE_TABLE.of({}));
  await playUntil(() => melee().hasCountries);
  await settle();
  // The city lies in the middle of the stage, so the view was centred on it. That no menu is open
  // shows that the delayed move also ran with menus switched off.
  expect(Math.round(cityItem(ENEMY_CAPITAL).localToStage(0, 0).x)).toBe(stage.width / 2);
  expect(MeleeCityMenu.vo).toBeUndefined();
});

test('generals march to the city that was tapped, and the small map shows where they stand', async () => {
  const player = await enterMelee();
  const team = [...MasterManager.getInstance().getMasterDic().keys()].slice(0, 3);
  bus().emit(EventName.SEND_MELEE_DISPOSE, team);
  await playUntil(() => melee().generalList.length === 3);
  await press(cityItem(GATE));
  await press(MeleeCityMenu.getInstance().marchButton);
  const panel = singleton(MeleeMovePanel);
  await screenshot('melee-move');
  // Recording starts before the tap on the button, so the one order is caught whole.
  const orders = recordData(EventName.SEND_GENERAL_MOVE);
  const { time } = await player.control({ do: 'status' });
  tap(panel.okButton);
  await allAnswered();
  // Set back, the clock keeps them on the road for as long as this takes.
  await player.control({ do: 'setClock', time: time - 60 });
  // The order holds the whole team although no cell was tapped, because the panel opens with all
  // who can march already ticked.
  expect(orders).toEqual([{ cityId: GATE, list: team }]);
  await playUntil(() => melee().generalList.every(({ state }) => state === MeleeGeneralState.MOVE));
  await settle(1500);
  await screenshot('melee-march');
  expect(shownIn(stage, MeleeMoveItem)).toHaveLength(3);
  // The order went out at about this time, so ten seconds later the walk to the gate must be over.
  await player.control({ do: 'setClock', time: time + 10 });
  await playUntil(() => melee().generalList.every((general) => general.isIn(GATE)));
  expect(shownIn(stage, MeleeMoveItem)).toEqual([]);

  await screenshot('melee-arrived');
  bus().emit(EventName.OPEN_MELEE_MINI_MAP);
  await settle();
  await screenshot('melee-mini-map');
  // The dots stand in the order of cityDic, so index 26 is the dot of city 27.
  tap(shownIn(singleton(MeleeMiniMapPanel), MeleeMiniMapItem)[ENEMY_GATE - 1]);
  await settle();
  expect([singleton(MeleeMiniMapPanel).isPop, MeleeCityMenu.vo?.cityId]).toEqual([false, ENEMY_GATE]);
});

/** As if the server had sent this one general. */
function receive(general: Partial<PlainFields<MeleeGeneralSocketVo>>): void {
  // The caller's fields are spread last, so that a given nowHp of 5 replaces the 9 set here.
  melee().parseMeleePlayerInfoMsg(M_MELEE_PLAYER_INFO.of({ meleeGeneral: [{ nowHp: 9, maxHp: 9, ...general }] }));
}

test('a walker is where the clock says: on entering in mid-walk, after a health push and after a battle', async () => {
  await enterMelee();
  const [generalId] = MasterManager.getInstance().getMasterDic().keys();
  const road = melee().getRoadList(HOME, GATE) ?? [];
  // In seconds, like beginTime. Rounding up below puts the start up to one second ahead, so after
  // 2000 ms he has been walking for one to two seconds.
  const now = GameManager.getInstance().clientMSTime / 1000;
  const walk = {
    generalId,
    state: MeleeGeneralState.MOVE,
    sourceCity: HOME,
    targetCity: GATE,
    beginTime: Math.ceil(now),
  };
  // Works out the expected x without strideAt. After 4.5 s the way is 1.5, so the slice starts at
  // the second point and he is halfway from there to the third.
  const due = () => {
    const way = (GameManager.getInstance().clientMSTime / 1000 - walk.beginTime) / 3;
    const [from, to] = road.slice(Math.floor(way));
    return from.x + (to.x - from.x) * (way % 1);
  };
  const lag = () => Math.round(Math.abs(shownIn(stage, MeleeMoveItem)[0].x - due()));
  clock.advance(2000);
  receive(walk);
  const lags = [lag()];
  clock.advance(500);
  // The same walk with less health also emits an update, which must not start him again from the
  // first point.
  receive({ ...walk, nowHp: 5 });
  lags.push(lag());
  clock.advance(1500);
  // Four seconds after now he has passed the first inner point, so this also covers the change
  // from one stride to the next.
  lags.push(lag());
  const [scene] = shownIn(stage, MeleeScene);
  // Taking the scene away stops the walker. When it comes back he must stand where the clock says,
  // not where he stopped a second before.
  LayerManager.sceneLayerRemoveChild(scene);
  clock.advance(1000);
  LayerManager.sceneLayerAddChild(scene);
  lags.push(lag());
  expect(Math.max(...lags)).toBeLessThan(4);
  // This makes seven seconds in all, more than two strides after the start, so he has arrived and
  // his figure must be gone.
  clock.advance(2000);
  expect(shownIn(stage, MasterLivething)).toEqual([]);
});

test('a strike from a gate goes to a marked city, or is called off, also by a battle over the map', async () => {
  await enterMelee();
  const notices = watchNotices();
  const strikes = recordData(EventName.SEND_MELEE_STRIKE);
  const reopened = recordData(EventName.OPEN_MELEE_CITY_INFO);
  // Sets the manager's flag and names the city from which the strike goes. It is called again
  // before each new attempt.
  const aim = () => {
    melee().strikeState = true;
    bus().emit(EventName.READY_MELEE_STRIKE_STATE, { state: true, cityId: GATE });
  };
  // Puts the enemy gate into a fight under country 1, which makes it a city that the strike can go
  // to.
  melee().parseMeleeTableInfoMsg(
    M_MELEE_TABLE_INFO.of({ meleeCity: [{ cityId: ENEMY_GATE, country: 1, state: MeleeCityState.FIGHT }] }),
  );
  await focus(GATE);
  aim();
  await settle();
  await screenshot('melee-strike');
  // The neighbour is the player's own and has no mark, so the tap gives a notice and sends
  // nothing.
  await press(cityItem(BESIDE));
  expect([strikes, notices()]).toEqual([[], ['只能突襲有標記的城池']]);
  await press(cityItem(ENEMY_GATE));
  expect(strikes).toEqual([{ cityId: ENEMY_GATE }]);
  aim();
  const replay = new Box();
  // A box laid on the scene layer and taken off again stands for a battle over the map. The
  // scene's deActive then clears strikeState, so the next tap on the gate opens its menu again and
  // does not look for a target.
  LayerManager.sceneLayerAddChild(replay);
  LayerManager.sceneLayerRemoveChild(replay);
  await press(cityItem(GATE));
  expect(MeleeCityMenu.vo?.cityId).toBe(GATE);
  aim();
  await press(cityItem(GATE).cancelButton);
  // Calling off leads back to the gate's menu, and the count of strikes stays at the one sent
  // before.
  expect([melee().strikeState, reopened, strikes.length]).toEqual([false, [{ cityId: GATE }], 1]);
});
