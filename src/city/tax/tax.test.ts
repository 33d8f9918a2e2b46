/*
 * Plays the city tax through its screens, from the tutorial's first tap to the closing of the
 * result panel. The first test makes a free and a paid collection one after the other and then
 * taps a free one repeatedly, so its steps build on each other and must keep their order. The
 * second test opens the result panel directly and moves the clock by hand to reach the moments at
 * which a tap means something different.
 */
import { expect, test, vi } from 'vitest';
import { EventName } from '#core/app/EventName';
import { singleton } from '#core/lib/singleton';
import { SocketProxy } from '#core/net/SocketProxy';
import { RoleManager } from '#core/role/RoleManager';
import { clock, Scroller } from '#engine';
import { FunctionOpenConst } from '#guide/FunctionOpenConst';
import { GuideManager } from '#guide/GuideManager';
import { PropsVo } from '#items/PropsVo';
import { buttonLabelled, shownIn } from '#testing/find';
import { until } from '#testing/game';
import { enterHud, settle } from '#testing/hud';
import { expectNoLeftovers } from '#testing/leftovers';
import { screenshot, tap } from '#testing/screen';
import { recordData } from '#testing/watch';
import { Alert } from '#ui/base/Alert';
import { OpenLinkUtil } from '#ui/util/OpenLinkUtil';
import { CityTaxItem } from './CityTaxItem';
import { CityTaxManager } from './CityTaxManager';
import { CityTaxPanel } from './CityTaxPanel';
import { CityTaxResultGrid } from './CityTaxResultGrid';
import { CityTaxResultPanel } from './CityTaxResultPanel';

const manager = () => CityTaxManager.getInstance();
const OUTSIDE = { x: 30, y: 690 };

/**
 * Closes the result panel if the gain was multiplied, and gives a tip time to pass.
 */
async function dismissGain(): Promise<void> {
  CityTaxResultPanel.getInstance().close();
  await settle(4000);
}

test('the tutorial leads through a free collection; a paid one asks first', async () => {
  await enterHud();
  const guide = GuideManager.getInstance();
  const steps = recordData(EventName.SHOW_GUIDE);
  // Waits until the tutorial has shown `count` steps, then taps the place that the last of them
  // points at. A step that can be measured is measured now, as its target may have moved since.
  const tapHole = async (count: number) => {
    await until(() => steps.length === count);
    await settle();
    const step = steps[count - 1];
    if (step) tap(step.measure?.() ?? step.rect);
  };
  // Starts the tutorial of the tax by hand; with an id of 0 none would run.
  guide.nomalGuideId = guide.getGuideNoamlVoByFunId(FunctionOpenConst.FUNOPEN_CITY_TAX)?.id ?? 0;
  await settle(2000);
  await tapHole(1);
  await tapHole(2);
  await until(() => manager().getCityTaxVoByType(1)?.freeTime === 2);
  await dismissGain();
  // The tutorial is over, the silver is no longer free, and the food still is.
  expect([guide.nomalGuideId, manager().getFlagValue(1), manager().getFlagValue(2)]).toEqual([0, 0, 1]);
  await screenshot('player-tax');

  const [silver, food] = shownIn(singleton(CityTaxPanel), CityTaxItem);
  const { roleInfo } = RoleManager.getInstance();
  const gold = roleInfo.goldCoin;
  tap(buttonLabelled(silver, '強徵'));
  await settle();
  tap(buttonLabelled(Alert.getInstance(), '確定'));
  // One paid collection is used up, and the next line expects its price of 10 to be gone.
  await until(() => silver.data.costTime === 9);
  expect(roleInfo.goldCoin).toBe(gold - 10);
  await dismissGain();

  const dots = recordData(EventName.THING_TIP_REMOVE);
  const send = vi.spyOn(SocketProxy.getInstance(), 'send');
  tap(buttonLabelled(food, '免費徵收'));
  // The tap after 300 ms falls within the 500 ms gap. The one at 1000 ms is past it, so there it
  // is the check for the same free tax that holds it back.
  for (const wait of [300, 700]) {
    clock.advance(wait);
    tap(buttonLabelled(food, '免費徵收'));
  }
  // Other messages may pass through the socket meanwhile, so just those that carry a `taxType` are
  // counted.
  expect(send.mock.calls.filter(([request]) => 'taxType' in request)).toHaveLength(1);
  await until(() => !manager().isFlag);
  expect(dots).toContainEqual({ downId: 4002 });
});

test('the result ignores taps for a second, then finishes its show, then closes', async () => {
  await enterHud();
  const panel = CityTaxResultPanel.getInstance();
  const show = (count: number) => {
    CityTaxResultPanel.showByPropsList(
      Array.from({ length: count }, () => new PropsVo(100002, 9000)),
      2,
    );
    return panel;
  };
  // A cell counts as arrived once it is fully opaque, since it fades in while it slides.
  const arrived = () => shownIn(panel, CityTaxResultGrid).filter(({ alpha }) => alpha === 1).length;
  // Eleven items fill three rows, which is more than the area shows at once, so the panel also has
  // to scroll.
  show(11);
  tap(OUTSIDE);
  // The tap lock of 1000 ms is over, but the last of the eleven cells lands no sooner than 300 +
  // 10 * 120 + 300 = 1800 ms.
  clock.advance(1100);
  expect(arrived()).toBeLessThan(11);
  tap(OUTSIDE);
  // The second tap puts the cells in place and scrolls to the end, yet leaves the panel open; it
  // takes the third to close it.
  expect([arrived(), panel.isPop, shownIn(panel, Scroller)[0].scrollV > 0]).toEqual([11, true, true]);
  await settle();
  await screenshot('player-tax-many');
  tap(OUTSIDE);
  expect(panel.isPop).toBe(false);
  OpenLinkUtil.open(OpenLinkUtil.CODE_CITY_TAX);
  show(1);
  await settle();
  await screenshot('player-tax-result');
  panel.close();
  await expectNoLeftovers(() => show(3));
});
