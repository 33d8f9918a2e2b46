/*
 * Plays whole battles from the campaign map to check how they end and what the world around them
 * does then. A helper opens the map and starts a battle at the current city, and another wins one
 * round by a single huge blow. The tests then watch events, panels and spies: that the end is
 * announced once and only after the result closes, that a broken connection does not lose the next
 * round, and that leaving from the round panel ends the battle.
 */
import { expect, it, vi } from 'vitest';
import { CityMapController } from '#city/cityMap/CityMapController';
import { CityMapManager } from '#city/cityMap/CityMapManager';
import { MainUIManager } from '#city/MainUIManager';
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { SoundConst } from '#core/lib/SoundConst';
import { SoundUtil } from '#core/lib/SoundUtil';
import { SocketProxy } from '#core/net/SocketProxy';
import { WebSocket } from '#core/net/WebSocket';
import { clock, stage } from '#engine';
import { MasterManager } from '#generals/data/MasterManager';
import { GuideUtil } from '#guide/GuideUtil';
import { GuideFunPreManager } from '#guide/preview/GuideFunPreManager';
import { GuideFunPreShowView } from '#guide/preview/GuideFunPreShowView';
import { M_BATTLE_ROUND_CALC } from '#protocol';
import { bodyOf, skipTalk, tick, tickUntil } from '#testing/battle';
import { shownIn } from '#testing/find';
import { until } from '#testing/game';
import { enterHud, settle } from '#testing/hud';
import { recordEvents } from '#testing/watch';
import { PopPanelManager } from '#ui/base/PopPanelManager';
import { FightManager } from '../FightManager';
import { PrepFightBattleConst } from '../prebattle/PrepFightBattleConst';
import { PrepFightSelectPanel } from '../prebattle/round/PrepFightSelectPanel';
import { SceneManager } from '../SceneManager';
import { FightEndPanel } from '../shared/FightEndPanel';

const bus = () => GameDispatcher.getInstance();
const badges = () => shownIn(stage, GuideFunPreShowView);

/** From the campaign map to the round panel of its next city. */
async function attackNextCity() {
  await enterHud();
  bus().emit(EventName.OPEN_CITY_MAP);
  await settle(3000);
  const cityId = CityMapManager.getInstance().currCityId;
  const battleType = PrepFightBattleConst.BATTLE_TYPE_NOMAL;
  // One general is enough, since the rounds are won by direct damage and not by strength.
  const masterIdList = [MasterManager.getInstance().maxLvGeneralId];
  bus().emit(EventName.PREP_FIGHT_SELECT_OVER, { cityId, battleType, masterIdList });
  await until(() => FightManager.getInstance().isAllFighting);
  const { scene } = CityMapController.getInstance();
  if (!scene) throw new Error('The campaign map has not opened');
  return { cityId, scene };
}

async function winRound(): Promise<void> {
  // Recording starts before the round does, so that the talk event cannot slip by between the two.
  const events = recordEvents([EventName.START_FIGHT_TALK]);
  bus().emit(EventName.BEGIN_FIGHT);
  // The battle is ticked by hand until the talk begins; it has to be skipped before the fighting
  // can start.
  await until(() => {
    tick();
    return events.length > 0;
  });
  skipTalk();
  tickUntil(() => FightManager.getInstance().isFighting);
  // Far more damage than a unit should survive, so the round ends at once.
  bodyOf(2).vo.takeDamage(1e9);
  await settle(5000);
  // The next round's panel, or the result.
  await until(() => PopPanelManager.getInstance().openPanels.length > 0);
}

it('a battle of rounds ends once, when its result closes; only then does the map load the new position', async () => {
  const { cityId, scene } = await attackNextCity();
  // A function that is still ahead of this player.
  GuideFunPreManager.getInstance().parseConfigData({ 1: { lv: 999 } });
  // The spies are set after the map has opened, so its first load does not count.
  const loadMap = vi.spyOn(scene.mapView, 'loadMap');
  const music = vi.spyOn(SoundUtil, 'playBgMusic');
  const ends = recordEvents([EventName.FIGHT_RESULT_OVER]);
  let rounds = 0;
  // The limit of 6 stops the loop if no result ever shows. A result after the second win leaves
  // rounds at 2, while one after the first leaves 1 and fails the check below.
  for (; rounds < 6 && shownIn(stage, FightEndPanel).length === 0; rounds++) await winRound();
  await settle(4000);
  expect(rounds).toBeGreaterThan(1);
  // The new position is known while the result is still open. That makes the next check
  // meaningful: the map could load it by now, but has not.
  await until(() => CityMapManager.getInstance().currCityId > cityId);
  expect([ends, loadMap.mock.calls, GuideUtil.isScreenFree]).toEqual([[], [], false]);
  expect(badges()).toEqual([]);

  // No wait follows the close, so the badge, the end event, the map load and the return of the
  // main UI must all happen within this call.
  shownIn(stage, FightEndPanel)[0].close();
  expect(badges()).toHaveLength(1);
  expect([ends.length, loadMap.mock.calls.length, scene.onStage]).toEqual([1, 1, true]);
  expect([MainUIManager.getInstance().hasMainUIShow, SceneManager.getInstance().hasBattle]).toEqual([true, false]);
  expect(music).toHaveBeenLastCalledWith(SoundConst.FIGHT_MAP);
});

it('the next round is offered although the connection broke before it came', async () => {
  await attackNextCity();
  const socket = SocketProxy.getInstance();
  const cut = () => {
    // Takes itself off first, so the connection is cut only once and a later round message does
    // not cut it again.
    socket.removeMsgListener(M_BATTLE_ROUND_CALC, cut);
    WebSocket.getInstance().close();
    clock.unfreeze();
  };
  socket.addMsgListener(M_BATTLE_ROUND_CALC, cut);
  await winRound();
  // winRound is content with any open panel, so the round panel is awaited by its class.
  await until(() => shownIn(stage, PrepFightSelectPanel).length > 0);
});

it.each([
  ['a retreat', EventName.BATTLE_RETREAT],
  ['a lost session', EventName.SOCKET_RECONNECT_FAIL],
])('%s on the round panel ends the battle', async (_, event) => {
  await attackNextCity();
  const ends = recordEvents([EventName.FIGHT_RESULT_OVER]);
  expect(FightManager.getInstance().isBattleRunning).toBe(true);
  // The check follows directly, so the battle must end within the event and not a tick later.
  bus().emit(event);
  expect([ends.length, FightManager.getInstance().isBattleRunning]).toEqual([1, false]);
});
