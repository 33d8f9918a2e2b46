/*
 * Plays the travel, ashram, underground and sand table modes side by side on one player. The first
 * three are started over the socket; then each of the four screens is opened from the main city,
 * cut off, reconnected and closed. A snapshot of all modes, taken before the cut, must be the same
 * after it, so a mode that loses or disturbs another's state fails the test.
 */
import { expect, test } from 'vitest';
import { ActivityIconConst } from '#city/ActivityIconConst';
import { MainCity } from '#city/mainCity/MainCity';
import { MainCityBuildId } from '#city/mainCity/MainCityConst';
import { SocketProxy } from '#core/net/SocketProxy';
import { stage } from '#engine';
import { C_DUP_UNDERGROUND_SET, C_START_GENERAL_JOURNEY, C_START_GENERAL_TOWER, OutingState } from '#protocol';
import { isShown, playUntil, press, pressBuilding } from '#testing/dungeons';
import { shownIn } from '#testing/find';
import { firstShown } from '#testing/generals';
import { enterHud, hudIcon, settle } from '#testing/hud';
import { reconnect } from '#testing/property';
import { DnfManager } from './dnf/DnfManager';
import { DnfSceneUIPanel } from './dnf/panels/DnfSceneUIPanel';
import { AshramManager } from './gocity/AshramManager';
import { AshramPanel } from './gocity/ashram/AshramPanel';
import { GoCityConst } from './gocity/GoCityConst';
import { GoCityItem } from './gocity/menu/GoCityItem';
import { TravelManager } from './gocity/TravelManager';
import { TravelPanel } from './gocity/travel/TravelPanel';
import { SandTableMap } from './sandtable/map/SandTableMap';
import { SandTableManager } from './sandtable/SandTableManager';

const { TYPE_TRAVEL, TYPE_ASHRAM, TYPE_DNF, TYPE_SAND } = GoCityConst;

/** Of all modes at once. */
const state = () => {
  // The order matters: the test checks the first five entries against fixed values, and the sites,
  // which come last, just against themselves.
  const [journey, retreat] = [TravelManager.getInstance(), AshramManager.getInstance()];
  const fighters = DnfManager.getInstance().fighters.map(({ id }) => id);
  const sites = SandTableManager.getInstance().tileDataByPos.map(({ id }) => id);
  return [journey.state, journey.partyIds, retreat.state, retreat.partyIds, fighters, sites];
};

test('each mode lies behind the gate, outlasts a lost connection and leads home, while the others go on', async () => {
  const player = await enterHud();
  const socket = SocketProxy.getInstance();
  // The three parties share no general, so a mix-up between modes would show in the snapshot.
  socket.send(C_START_GENERAL_JOURNEY.of({ selectSecond: 3600, generalList: [1010, 1002] }));
  socket.send(C_START_GENERAL_TOWER.of({ generalList: [1001] }));
  socket.send(C_DUP_UNDERGROUND_SET.of({ generalId: 0, generalList: [1004] }));
  await playUntil(() => AshramManager.getInstance().state === OutingState.RUNNING);
  for (const [type, screen, leave] of [
    [TYPE_TRAVEL, TravelPanel, () => firstShown(TravelPanel).onClickCloseHandler()],
    [TYPE_ASHRAM, AshramPanel, () => firstShown(AshramPanel).onClickCloseHandler()],
    [TYPE_DNF, DnfSceneUIPanel, () => firstShown(DnfSceneUIPanel).onClickCloseHandler()],
    [TYPE_SAND, SandTableMap, () => press(hudIcon(ActivityIconConst.ICON_COUNTRY_WAR))],
  ] as const) {
    // Each round starts from the main city, which the last check of the round before has made sure
    // is shown.
    await pressBuilding(MainCityBuildId.CountryWar);
    await press(shownIn(stage, GoCityItem).filter(({ data }) => data.type === type)[0]);
    await playUntil(() => isShown(screen));
    await settle();
    const before = state();
    expect(before.slice(0, 5)).toEqual([OutingState.RUNNING, [1010, 1002], OutingState.RUNNING, [1001], [1004]]);
    await reconnect(player);
    await settle();
    // The screen itself must still be open after the reconnect, not just the data behind it.
    expect([isShown(screen), state()]).toEqual([true, before]);
    await leave();
    await settle();
    expect([isShown(screen), isShown(MainCity)]).toEqual([false, true]);
  }
});
