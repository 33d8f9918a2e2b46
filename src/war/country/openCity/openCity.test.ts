/*
 * Plays real conquests through GM commands and watches the announcement of the opened city. The
 * first test follows one show from the conquest to the end of the flight, the second holds the
 * show back for several reasons and then releases it. `isUp` tells whether the view is shown,
 * `isPending` whether a show still waits, and `isHeld` whether one of the registered holders
 * claims the screen.
 */
import { expect, test } from 'vitest';
import { FightManager } from '#battle/FightManager';
import { ActivityIconConst } from '#city/ActivityIconConst';
import { CityMapManager } from '#city/cityMap/CityMapManager';
import { MainUIManager } from '#city/MainUIManager';
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { LayerManager } from '#core/app/LayerManager';
import { openScreen } from '#core/app/openScreen';
import { singleton } from '#core/lib/singleton';
import { clock, Picture, stage } from '#engine';
import { FunctionOpenManager } from '#guide/FunctionOpenManager';
import { StoryManager } from '#guide/story/StoryManager';
import { isShown, playUntil } from '#testing/dungeons';
import { enterHud, hudIcon, settle } from '#testing/hud';
import { reconnect, sendGm } from '#testing/property';
import { screenshot, tap } from '#testing/screen';
import { recordEvents, textsOf } from '#testing/watch';
import { PopPanelManager } from '#ui/base/PopPanelManager';
import { RoyalPalacePanel } from '../../royal/palace/RoyalPalacePanel';
import { CountryWarOpenCityController } from './CountryWarOpenCityController';
import { CountryWarOpenCityView } from './CountryWarOpenCityView';

/** The campaign cities that open one of the country war, and one that opens none. */
const [OPENS_GATE, OPENS_NONE, OPENS_LATER] = [403, 404, 406];
/**
 * Lies below the picture, which spans y 100 to 440, so the tap proves that the whole screen closes
 * the view.
 */
const CORNER = { x: 8, y: 700 };

const isUp = () => isShown(CountryWarOpenCityView);
const isPending = () => CountryWarOpenCityController.getInstance().isShow;
const isHeld = () => FunctionOpenManager.getInstance().screenHolders.some((holds) => holds());
const bus = () => GameDispatcher.getInstance();

/**
 * The position must be confirmed before the conquest is sent, or another city could be conquered.
 * It is over when the current city has changed.
 */
async function conquer(cityId: number): Promise<void> {
  if (CityMapManager.getInstance().currCityId !== cityId) sendGm(`set city ${cityId}`);
  await playUntil(() => CityMapManager.getInstance().currCityId === cityId);
  sendGm('conquer city');
  await playUntil(() => CityMapManager.getInstance().currCityId !== cityId);
}

test('a conquest shows the city that it opens, and a tap anywhere sends the picture to the world button', async () => {
  const player = await enterHud();
  // The same position, told again, is no conquest.
  await reconnect(player);
  sendGm(`set city ${OPENS_GATE}`);
  await settle();
  expect([isUp(), isPending()]).toEqual([false, false]);

  const ends = recordEvents([EventName.COUNTRY_WAR_OPEN_CITY_SHOW_OVER]);
  await conquer(OPENS_GATE);
  // The show is no longer pending as soon as it is up, and the view now holds the screen itself.
  expect([isUp(), isPending(), isHeld(), textsOf().includes('劍閣')]).toEqual([true, false, true, true]);
  await settle(300);
  await screenshot('war-city-opened');
  // Counted before the tap, which adds the flying picture, so the same number later proves that
  // the picture was removed.
  const before = LayerManager.popLayer.children.length;
  tap(CORNER);
  // The picture was added last, so it is on top of the layer.
  const flying = LayerManager.popLayer.children.at(-1);
  expect([isUp(), isHeld(), ends.length, flying instanceof Picture, flying?.x, flying?.y]).toEqual([
    false,
    false,
    1,
    true,
    (stage.width - 825) / 2,
    100,
  ]);
  // Halfway through the flight of 800 ms. The next 450 ms bring it to 850, which is past the
  // landing but still within the 400 ms flash, so the button has filters.
  clock.advance(400);
  await screenshot('war-city-flight');
  clock.advance(450);
  expect(LayerManager.popLayer.children).toHaveLength(before);
  expect(hudIcon(ActivityIconConst.ICON_COUNTRY_WAR).filters).not.toEqual([]);
  await settle();

  await conquer(OPENS_NONE);
  expect([isUp(), isPending()]).toEqual([false, false]);
});

test('it waits for a battle, a level-up and a story; of two cities the later is shown', async () => {
  await enterHud();
  const [fight, hud, story] = [FightManager.getInstance(), MainUIManager.getInstance(), StoryManager.getInstance()];
  fight.isShowResultOver = false;
  await conquer(OPENS_GATE);
  // Replaces the waiting city 403, so the name expected in the end is the one that 406 opens.
  await conquer(OPENS_LATER);
  expect([isUp(), isPending()]).toEqual([false, true]);
  fight.isShowResultOver = true;
  // Even an empty list holds the show back, since the controller compares with `null`.
  hud.lvUpAwardList = [];
  bus().emit(EventName.UPDATE_CITY_MAP, OPENS_LATER);
  hud.lvUpAwardList = null;
  // Each obstacle is tried alone, with an event that would otherwise bring up the view.
  story.isStoryIng = true;
  bus().emit(EventName.CLOSE_CONQUER_SHOW_FUN_OPEN);
  story.isStoryIng = false;
  // None of the attempts has shown the view, and the show is still waiting for the next event.
  expect(isUp()).toBe(false);

  // Over an open window, which the closing tap does not reach.
  await openScreen('royalPalace');
  bus().emit(EventName.EXPE_OPEN_SHOW_OVER);
  expect([isUp(), textsOf().includes('葭萌關')]).toEqual([true, true]);
  await settle();
  await screenshot('war-city-over-window');
  tap(CORNER);
  // The tap closed the view alone; the palace panel is still open.
  expect([isUp(), PopPanelManager.getInstance().openPanels]).toEqual([false, [singleton(RoyalPalacePanel)]]);
});
