/*
 * Checks which function is announced next, where its badge shows, and how badge and panel follow a
 * change. The first test drives the controller over the event bus with a table of two rows, the
 * second walks through a loaded world and reads the texts on screen, and the last looks for
 * leftovers of both views. The steps share singletons, so a level or city set by one carries over
 * to the next.
 */
import { expect, it } from 'vitest';
import { CityMapManager } from '#city/cityMap/CityMapManager';
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { LayerManager } from '#core/app/LayerManager';
import { RoleManager } from '#core/role/RoleManager';
import { clock, resources, stage } from '#engine';
import { shownIn } from '#testing/find';
import { enterWorld, loadSampleContent, until } from '#testing/game';
import { expectNoLeftovers } from '#testing/leftovers';
import { screenshot, tap } from '#testing/screen';
import { textsOf } from '#testing/watch';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { GuideFunPreController } from './GuideFunPreController';
import { GuideFunPreManager } from './GuideFunPreManager';
import { GuideFunPreShowView } from './GuideFunPreShowView';
import { GuideFunPreView } from './GuideFunPreView';

const bus = () => GameDispatcher.getInstance();
const previews = () => GuideFunPreManager.getInstance();
const badges = () => shownIn(stage, GuideFunPreShowView);

/**
 * Level and city are set before the event, because the controller's handler reads both while the
 * event is being sent.
 */
function reach(playerLvl: number, cityId: number): number {
  RoleManager.getInstance().roleInfo.playerLvl = playerLvl;
  CityMapManager.getInstance().currCityId = cityId;
  bus().emit(EventName.UPDATE_CITY_MAP, 0);
  return previews().preId;
}

it('previews the first function that is still ahead', () => {
  GuideFunPreController.getInstance().init();
  previews().parseConfigData({ 1: { lv: 10 }, 2: { lv: 5, city_id: 110 } });
  // At level 4 in city 108, row 2 fails (4 < 5) and row 1 holds (4 < 10), so 1. At level 5 in city
  // 110, row 2 holds, since its own city still counts as ahead. City 111 is past it, which leaves
  // row 1 until 10 < 10 fails and 0 remains. City -1 must not be compared like a real city, or row
  // 2 would win at level 6.
  expect([reach(6, -1), reach(4, 108), reach(5, 110), reach(5, 0), reach(6, 111), reach(10, 111)]).toEqual([
    0, 1, 2, 2, 1, 0,
  ]);
});

it('stands on the campaign map only, follows the player and opens its panel', { timeout: 120_000 }, async () => {
  await enterWorld('new~steps0-20');
  await until(() => previews().preId > 0);
  expect(badges()).toEqual([]);
  bus().emit(EventName.OPEN_CITY_MAP);
  await until(() => badges().length === 1 && LayerManager.mapLoadingLayer.children.length === 0);
  await resources.idle();
  clock.advance(1000);
  await screenshot('preview-badge');
  expect(textsOf(badges()[0]).join()).toContain('桑林');

  // The badge hangs 64 from the right edge with its centre line there, so x is 1280 - 64 = 1216.
  tap({ x: 1216, y: 160 });
  await resources.idle();
  await screenshot('preview-panel');
  const [panel] = shownIn(stage, GuideFunPreView);
  expect(textsOf(panel)).toEqual(['攻下桑林後開啟']);
  // Moves the player while the panel is open: its text must change through UPDATE_DATA, without a
  // second opening.
  CityMapManager.getInstance().currCityId = 104;
  previews().parseCheckPreId();
  expect(textsOf(panel)).toEqual(['主公達到8級後開啟']);
  tap(shownIn(panel, SimpleButton)[0]);
  expect([panel.isPop, badges().length]).toEqual([false, 1]);
  bus().emit(EventName.ENTER_FIGHT_SCENE_SUCCESS);
  expect(badges()).toEqual([]);
});

it('leaves nothing behind', async () => {
  await loadSampleContent();
  await expectNoLeftovers(() => LayerManager.mainUILayer.add(new GuideFunPreShowView()));
  await expectNoLeftovers(() => {
    const panel = new GuideFunPreView();
    panel.open();
    return panel;
  });
});
