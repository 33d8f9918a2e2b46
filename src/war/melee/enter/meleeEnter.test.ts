/*
 * Tests the world button with the wars open, where flags drive its dot and a card leads to the
 * country map, and again with functions closed by hand. State is set directly on the shared
 * managers, so the order of steps matters within each test.
 */
import { expect, test } from 'vitest';
import { ActivityIconConst } from '#city/ActivityIconConst';
import { MainUIManager } from '#city/MainUIManager';
import { MAP_TYPE } from '#city/MapConst';
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { singleton } from '#core/lib/singleton';
import type { Box } from '#engine';
import { FunctionOpenConst } from '#guide/FunctionOpenConst';
import { FunctionOpenManager } from '#guide/FunctionOpenManager';
import { shownIn } from '#testing/find';
import { until } from '#testing/game';
import { enterHud, hudIcon, settle } from '#testing/hud';
import { watchNotices } from '#testing/notices';
import { screenshot, tap } from '#testing/screen';
import { ThingTipIcon } from '#ui/base/ThingTipIcon';
import { MeleeManager } from '../MeleeManager';
import { MeleeEnterConst } from './MeleeEnterConst';
import { MeleeEnterItem } from './MeleeEnterItem';
import { MeleeEnterManager } from './MeleeEnterManager';
import { MeleeEnterPanel } from './MeleeEnterPanel';

const world = () => hudIcon(ActivityIconConst.ICON_COUNTRY_WAR);
const mapType = () => MainUIManager.getInstance().curMapType;
const hasDot = (view: Box) => view.children.some((child) => child instanceof ThingTipIcon);

test('the world button shows the wars and their awards, and the card leads to the country map', async () => {
  await enterHud();
  const notices = watchNotices();
  const flags = MeleeEnterManager.getInstance();
  // The melee has awards waiting, too.
  expect(hasDot(world())).toBe(true);
  // The melee marks the same button when it has an award. Its counts go to 0 and its dot is
  // removed, so that the changes below come from the war's flag.
  Object.assign(MeleeManager.getInstance(), { leftTimes: 0, curlVal: 0 });
  GameDispatcher.getInstance().emit(EventName.THING_TIP_REMOVE, { downId: ActivityIconConst.ICON_COUNTRY_WAR });
  const dots: boolean[] = [];
  // Both changes run twice, which catches a dot that does not go or does not come back. The last
  // value leaves the flag at 1, and the dot on the war's card below depends on it.
  for (const value of [0, 1, 0, 1]) {
    flags.setFlagValue(MeleeEnterConst.WAR, value);
    dots.push(hasDot(world()));
  }
  expect(dots).toEqual([false, true, false, true]);

  tap(world());
  await settle();
  await screenshot('war-world');
  // The first two cards of TYPE_LIST: the war, and a 0 that has no function.
  const [war, later] = shownIn(singleton(MeleeEnterPanel), MeleeEnterItem);
  expect([hasDot(war), hasDot(later)]).toEqual([true, false]);
  tap(later);
  // The panel must still be open after the notice, because the war's card is tapped in it next.
  expect([notices(), singleton(MeleeEnterPanel).isPop]).toEqual([['此功能暫未開放'], true]);
  tap(war);
  await until(async () => {
    await settle(500);
    return mapType() === MAP_TYPE.COUNTRY_WAR;
  });
});

test('a closed war says so on its card and to a tap; as the only open one it is entered at once', async () => {
  await enterHud();
  const notices = watchNotices();
  const functions = FunctionOpenManager.getInstance();
  // Throws with the id when a function is unknown, so the test stops here and not at a later
  // property access.
  const functionOf = (id: number) => {
    const vo = functions.getFunctionOpenVo(id);
    if (!vo) throw new Error(`No function ${id}`);
    return vo;
  };
  const [war, defense] = [FunctionOpenConst.FUNOPEN_COUNTRY_WAR, FunctionOpenConst.FUNOPEN_DEFENSE].map(functionOf);
  // With the war closed, the button opens the panel whatever the state of the defense.
  war.isOpened = false;
  tap(world());
  await settle();
  await screenshot('war-world-closed');
  tap(shownIn(singleton(MeleeEnterPanel), MeleeEnterItem)[0]);
  expect(notices()).toHaveLength(1);
  expect(mapType()).toBe(MAP_TYPE.MAIN_CITY);
  singleton(MeleeEnterPanel).close();

  Object.assign(war, { isOpened: true });
  defense.isOpened = false;
  let entries = 0;
  // Hears the first event only, so entries tells that the war was asked for, not how often.
  GameDispatcher.getInstance().once(EventName.ENTER_COUNTRY_WAR_SCENE, () => entries++);
  tap(world());
  expect([entries, singleton(MeleeEnterPanel).isPop]).toEqual([1, false]);
});
