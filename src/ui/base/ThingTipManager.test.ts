/*
 * Checks the badges put on boxes and the red-dot flags kept for icons. The badge tests look at the
 * target's children, since the badge is added to the target itself. The flag tests listen for the
 * change event, or ask about position types while icons are put on the stage and functions are
 * gated.
 */
import { expect, test, vi } from 'vitest';
import { ActivityIconPosType } from '#city/ActivityIconConst';
import { ActivityIconManager } from '#city/ActivityIconManager';
import { ActivityIcon } from '#city/hud/icons/ActivityIcon';
import { MainUIManager } from '#city/MainUIManager';
import { Image } from '#core/lib/Image';
import { Box, stage } from '#engine';
import { FunctionOpenConst } from '#guide/FunctionOpenConst';
import { FunctionOpenManager } from '#guide/FunctionOpenManager';
import { FunctionOpenVo } from '#guide/FunctionOpenVo';
import { loadSampleContent } from '#testing/game';
import { Label } from '../widgets/Label';
import { ThingTipManager } from './ThingTipManager';

test('a target has one badge, which does not enlarge it and is reused once hidden', async () => {
  await loadSampleContent();
  const [first, second] = [new Box(), new Box()];
  ThingTipManager.showTipIcon(first, 10, 10);
  ThingTipManager.showTipIcon(first, 75, 20);
  const [badge] = first.children;
  // The second call moved the same badge. It stays out of the layout, so the empty box keeps its
  // width of 0.
  expect([first.numChildren, badge.x, badge.y, first.width]).toEqual([1, 75, 20, 0]);
  ThingTipManager.hideTipIcon(first);
  ThingTipManager.showTipIcon(second);
  // The badge has passed to `second` by now, so hiding `first` again must not take it away.
  ThingTipManager.hideTipIcon(first);
  expect(badge.parent).toBe(second);
});

// 99 is the largest number written out; 100 turns into an ellipsis.
test.each([
  [0, 0, 'icon_red', undefined],
  [99, 0, 'icon_red_1', '99'],
  [100, 0, 'icon_red_1', '…'],
  [5, 1, 'icon_yellow', '5'],
])('number %i in colour %i shows %s with %s', async (num, color, picture, text) => {
  await loadSampleContent();
  const target = new Box();
  ThingTipManager.showTipIcon(target, 0, 0, num, color);
  // For 0 the label still exists with the text '0' but is invisible, so without this filter the
  // first row would fail.
  const parts = target.children[0].children.filter((part) => part.visible);
  expect(parts.find((part) => part instanceof Image)?.source).toBe(`iconSkin_json.${picture}_png`);
  expect(parts.find((part) => part instanceof Label)?.text).toBe(text);
});

test('only a change of a flag is told, with the position type of its icon', () => {
  const manager = ThingTipManager.getInstance();
  const told: number[] = [];
  manager.addEventListener(ThingTipManager.FLAG_VALUE_CHANGE, ({ data }) => told.push(data));
  // An unset flag counts as 0, so the first 0 and the repeated 1 are silent: two events from four
  // calls.
  for (const value of [0, 1, 1, 0]) manager.setFlagValue(1000, value);
  for (const id of [1001, 8001]) manager.setFlagValue(id, 1);
  expect(told).toEqual([ActivityIconPosType.UP_1, ActivityIconPosType.UP_1, ActivityIconPosType.UP_2, 0]);
});

test('a group has a dot only for an icon that is shown and whose function is open', () => {
  const manager = ThingTipManager.getInstance();
  // Asks for each type separately, so the pair reads city first, then upper row: icon 4001, then
  // icon 7.
  const ask = () =>
    [ActivityIconPosType.CITY, ActivityIconPosType.UP_1].map((type) => manager.getIsFlagByTypes([type]));
  const building = new Box();
  MainUIManager.getInstance().registerIcon(4001, building);
  manager.setFlagValue(4001, 1);
  manager.setFlagValue(7, 1);
  // Both flags are set, yet the building has no parent and icon 7 is not registered, so neither
  // counts as shown.
  expect(ask()).toEqual([false, false]);
  stage.addChild(building);
  ActivityIconManager.getInstance().addRightUpIcon(stage.add(new ActivityIcon(10, 7)));
  expect(ask()).toEqual([true, true]);
  const gate = new FunctionOpenVo(30);
  // Ties only icon 4001 to the gate. Icon 7 gets function 0, for which the next mock returns null,
  // and a missing entry counts as open.
  vi.spyOn(FunctionOpenConst, 'getFucIdByIconId').mockImplementation((iconId) => (iconId === 4001 ? 30 : 0));
  vi.spyOn(FunctionOpenManager.getInstance(), 'getFunctionOpenVo').mockImplementation((id) =>
    id === 30 ? gate : null,
  );
  expect(ask()).toEqual([false, true]);
  // The answer is worked out on each call, so opening the gate brings the city's dot back without
  // setting its flag again.
  gate.isOpened = true;
  manager.setFlagValue(7, 0);
  expect(ask()).toEqual([true, false]);
});
