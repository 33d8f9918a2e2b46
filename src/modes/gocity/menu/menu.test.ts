/*
 * Runs the menu at the city gate in a full HUD: which entries are listed, how their dots combine
 * into the one on the gate's icon, and what a closed gate answers to a link. The steps share one
 * player's state and build on each other, so their order matters.
 */
import { expect, test } from 'vitest';
import { ActivityIconConst } from '#city/ActivityIconConst';
import { FunctionOpenConst } from '#guide/FunctionOpenConst';
import { FunctionOpenManager } from '#guide/FunctionOpenManager';
import { isShown } from '#testing/dungeons';
import { enterHud } from '#testing/hud';
import { watchNotices } from '#testing/notices';
import { ThingTipManager } from '#ui/base/ThingTipManager';
import { OpenLinkUtil } from '#ui/util/OpenLinkUtil';
import { GoCityConst } from '../GoCityConst';
import { GoCityMainManager } from '../GoCityMainManager';
import { GoCityMainView } from './GoCityMainView';

const { TYPE_TRAVEL, TYPE_ASHRAM, TYPE_DNF, TYPE_SAND } = GoCityConst;

test('the menu lists what is registered and open, and its dots add up to that of the gate', async () => {
  await enterHud();
  const menu = GoCityMainManager.getInstance();
  const gate = (funId: number) => FunctionOpenManager.getInstance().getFunctionOpenVo(funId) ?? { isOpened: false };
  const listed = () => menu.baseList.map(({ type }) => type);
  expect(listed()).toEqual([TYPE_TRAVEL, TYPE_ASHRAM, TYPE_SAND, TYPE_DNF]);
  // Closing this one function is expected to take two entries off the list, the retreat and the
  // sand table.
  gate(FunctionOpenConst.FUNOPEN_ASHRAM).isOpened = false;
  menu.setBaseData();
  expect(listed()).toEqual([TYPE_TRAVEL, TYPE_DNF]);

  // Every dot starts at 0, so the sums below come from the two entries they set.
  for (const type of Object.values(GoCityConst)) menu.setFlagValue(type, 0);
  const dotAfter = (type: number, value: number) => {
    menu.setFlagValue(type, value);
    return ThingTipManager.getInstance().getFlagValue(ActivityIconConst.ICON_GO_CITY);
  };
  // Two dots still give 1, not 2, and the gate goes dark when the last one does.
  expect([dotAfter(TYPE_TRAVEL, 1), dotAfter(TYPE_DNF, 1), dotAfter(TYPE_TRAVEL, 0), dotAfter(TYPE_DNF, 0)]).toEqual([
    1, 1, 1, 0,
  ]);

  const notices = watchNotices();
  Object.assign(gate(FunctionOpenConst.FUNOPEN_GO_CITY), { isOpened: false, openLv: 95 });
  OpenLinkUtil.open(OpenLinkUtil.CODE_GO_CITY);
  expect([isShown(GoCityMainView), notices()]).toEqual([false, [expect.stringContaining('95')]]);
});
