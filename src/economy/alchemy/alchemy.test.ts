/*
 * Plays alchemy through the real interface and then checks its arithmetic on made-up recipes. The
 * first test taps its way from an empty panel over two refusals to a finished make, and compares
 * bag, slider and sent requests with what was chosen. The second feeds its own recipes to the
 * manager and changes the bag step by step, watching the make count and the dot events of the
 * smelt icon. Both need enterHud first, since the managers and panels they use belong to the
 * running game.
 */
import { expect, test } from 'vitest';
import { ActivityIconConst } from '#city/ActivityIconConst';
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { singleton } from '#core/lib/singleton';
import { stage } from '#engine';
import { BagManager } from '#items/BagManager';
import { CountSlider } from '#items/shared/CountSlider';
import { C_ALCHEMY } from '#protocol';
import { changeBag, fillBag } from '#testing/bag';
import { shownIn } from '#testing/find';
import { until } from '#testing/game';
import { firstShown } from '#testing/generals';
import { enterHud, settle } from '#testing/hud';
import { expectServerAgrees } from '#testing/property';
import { drag, screenshot, tap } from '#testing/screen';
import { recordData, textsOf } from '#testing/watch';
import { PropsGrid } from '#ui/widgets/PropsGrid';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { SmeltConst } from '../smelt/SmeltConst';
import { SmeltManager } from '../smelt/SmeltManager';
import { AlchemyManager } from './AlchemyManager';
import { AlchemyPanel } from './AlchemyPanel';
import { AlchemySelectItem } from './AlchemySelectItem';
import { AlchemySuccPanel } from './AlchemySuccPanel';

const [ELIXIR, TALLY, IRON, RED_DEBRIS] = [131001, 130004, 130001, 136014];

/**
 * These are functions so that nothing is looked up while the module loads, before a test has
 * entered the game.
 */
const manager = () => AlchemyManager.getInstance();
const panel = () => singleton(AlchemyPanel);
const held = (tid: number) => BagManager.getInstance().getPropsCountByTid(tid);

/**
 * The three buttons are told apart by their image, as they carry no other mark used here.
 */
function press(name: 'make' | 'min' | 'max'): void {
  tap(shownIn(panel(), SimpleButton).filter(({ source }) => source === `alchemySkin_json.${name}Btn_png`)[0]);
}

async function choose(tid: number): Promise<void> {
  tap(firstShown(PropsGrid, panel()));
  await settle(2000);
  await screenshot('alchemy-select');
  tap(shownIn(stage, AlchemySelectItem).filter(({ data }) => data.tid === tid)[0]);
}

test('a recipe is chosen, counted and made by taps; a short one is refused', async () => {
  const player = await enterHud();
  // Taken before anything is made, so that the final check compares differences and not what the
  // player happened to own.
  const [elixirs, tallies] = [held(ELIXIR), held(TALLY)];
  GameDispatcher.getInstance().emit(EventName.OPEN_ALCHEMY_PANEL);
  await settle();
  await screenshot('alchemy-empty');
  press('make');
  expect(textsOf()).toEqual(expect.arrayContaining(['1/1', '請先選擇要煉製的物品']));
  await choose(RED_DEBRIS);
  press('make');
  expect(textsOf()).toEqual(expect.arrayContaining(['1/1', '材料不足，無法煉製']));

  await choose(ELIXIR);
  const slider = firstShown(CountSlider);
  press('max');
  // One step past the maximum of 8 must leave the slider at 8/8 and show a notice.
  tap(slider.plusButton);
  expect(textsOf()).toEqual(expect.arrayContaining(['8/8', '已是最大數量']));
  drag(slider.knob, -500, 0);
  press('min');
  expect(textsOf()).toEqual(expect.arrayContaining(['1/8', '已是最小數量']));
  // Two steps up from 1 select three makes.
  tap(slider.plusButton);
  tap(slider.plusButton);
  await settle(2000);
  await screenshot('alchemy');
  press('make');
  await until(() => singleton(AlchemySuccPanel).isShowPop);
  await settle();
  await screenshot('alchemy-result');
  // Three makes gave 6 elixirs and took 90 tallies, so one make gives 2 for 30. Of the 8 possible
  // makes 5 are left, and the slider is back at 1, hence 1/5.
  expect([held(ELIXIR) - elixirs, tallies - held(TALLY), textsOf(panel()).includes('1/5')]).toEqual([6, 90, true]);
  // Make was pressed three times, but the two refused presses must not have reached the server.
  expect((await player.control({ do: 'status' })).requests.filter((it) => it === C_ALCHEMY.CMD)).toHaveLength(1);
  panel().close();
  expect(manager().selectTid).toBe(0);
  await expectServerAgrees(player);
});

test('the rarest material gives the make count, and any make lights the smelt icon', async () => {
  await enterHud();
  const material = [
    { tid: TALLY, count: 3 },
    { tid: IRON, count: 2 },
  ];
  // With no materials nothing limits the count, yet the manager must answer 0 for this product.
  const unknownProduct = { tid: 1, num: 1, material: [] };
  manager().parseConfigData({ 1: { tid: ELIXIR, num: 1, material }, 2: unknownProduct });
  fillBag([]);
  SmeltManager.getInstance().setFlagValue(SmeltConst.PAGE_MASTER, 0);
  // Recording starts after the bag is emptied and the other smelt flag is cleared, so only the
  // cases below are counted.
  const [lit, unlit] = [recordData(EventName.THING_TIP_ADD), recordData(EventName.THING_TIP_REMOVE)];
  const cases = [
    [7, 10, 2],
    [30, 3, 1],
    [2, 10, 0],
  ];
  // The smaller quotient wins: 7 tallies at 3 each allow 2 makes and 10 iron at 2 each allow 5, so
  // 2. Then 3 iron allow only 1 despite 30 tallies, and 2 tallies allow none.
  for (const [tallies, iron, makes] of cases) {
    changeBag([
      { id: 1, tid: TALLY, count: tallies },
      { id: 2, tid: IRON, count: iron },
    ]);
    expect(manager().makeMaxCount(ELIXIR)).toBe(makes);
  }
  const onIcon = (dots: typeof lit) =>
    dots.filter((dot) => 'downId' in dot && dot.downId === ActivityIconConst.ICON_SMELT).length;
  // The first case lights the icon, the second keeps it lit without another event, and the third
  // puts it out: one event of each kind.
  expect([onIcon(lit), onIcon(unlit), manager().makeMaxCount(unknownProduct.tid)]).toEqual([1, 1, 0]);
});
