/*
 * Plays the expedition through its real panels and checks what the player would see: texts, marks,
 * notices and the fight that is sent off. Each test enters by `openMap` and then either presses
 * buttons or pushes a record with `giveRecord`. The steps within a test build on each other, so
 * their order matters.
 */
import { expect, test } from 'vitest';
import { ExpeditionActManager } from '#activities/ranked/expedition/ExpeditionActManager';
import { EventName } from '#core/app/EventName';
import { Image } from '#core/lib/Image';
import { RoleManager } from '#core/role/RoleManager';
import { AttConst, DupConst, DupDefGeneralSocketVo } from '#protocol';
import { giveRecord, openCard, playUntil, press, recordOf } from '#testing/dungeons';
import { shownIn } from '#testing/find';
import { firstShown } from '#testing/generals';
import { enterHud } from '#testing/hud';
import { watchNotices } from '#testing/notices';
import { screenshot } from '#testing/screen';
import { selection } from '#testing/selection';
import { recordData, textsOf } from '#testing/watch';
import { DupChallengeMainManager } from '../challenge/DupChallengeMainManager';
import { DupExpeditionPropGrid } from '../map/DupExpeditionPropGrid';
import { DupExpeditionDefensePanel } from './DupExpeditionDefensePanel';
import { DupExpeditionDefineItem } from './DupExpeditionDefineItem';
import { DupExpeditionManager } from './DupExpeditionManager';
import { DupExpeditionView } from './DupExpeditionView';

const type = DupConst.TYPE_EXPEDITION;

/**
 * Also checks the dot on the way in: it is lit before the card is opened and out afterwards.
 */
async function openMap() {
  await enterHud();
  const dot = () => DupChallengeMainManager.getInstance().getFlagValue(type);
  expect(dot()).toBe(1);
  await openCard(type);
  expect(dot()).toBe(0);
  return { view: firstShown(DupExpeditionView), notices: watchNotices() };
}

test('only the current stage opens, and a record leads back to its chapter', async () => {
  const { view, notices } = await openMap();
  // Stage 8002 is current at the start, so cell 0 is already beaten and cell 2 still locked. They
  // give the first two notices expected below.
  for (const place of [0, 2]) await press(view.markers.cells[place].gFace);
  await press(view.rightArrow);
  // The map has just been paged to the right; a record whose current stage is 8003 must bring it
  // back to chapter 1.
  giveRecord({ type, curlDup: 8003, maxDup: 8002 });
  expect(textsOf(view)).toContain('第1章');
  // A current stage of 0 stands for a finished march: the map shows the last chapter, without a
  // right arrow and with a grey fight button.
  giveRecord({ type, curlDup: 0, maxDup: 8030 });
  expect([textsOf(view).includes('第3章'), view.rightArrow.visible, view.fightButton.gray]).toEqual([
    true,
    false,
    true,
  ]);
  await press(view.markers.cells[9].gFace);
  expect(notices()).toEqual(['此關已經攻克', '請先通過前面的關卡', '此關已經攻克']);
  await press(view.fightButton);
  // Reading the notices also clears them: three were read above, and only the one from the grey
  // button is left.
  expect([notices().length, selection.isOpen]).toEqual([1, false]);
});

test('defenders show their losses, drops their marks, and cells used again keep neither', async () => {
  const { view } = await openMap();
  await press(view.markers.cells[1].gFace);
  const panel = firstShown(DupExpeditionDefensePanel);
  const [cell] = shownIn(panel, DupExpeditionDefineItem);
  const wounds = () => [cell.losses.map(({ width }) => width), cell.deadCover.visible];
  // Losses are drawn on bars 97 wide. Health of 0 out of 50 loses the whole bar, 97; 90 out of 97
  // loses 7; the third bar has no values here and stays at 0.
  const values = {
    [AttConst.ATTR_HP_MAX]: 50,
    [AttConst.ATTR_HP_NOW]: 0,
    [AttConst.ATTR_MP_MAX]: 97,
    [AttConst.ATTR_MP_NOW]: 90,
  };
  const attr = Object.entries(values).map(([key, value]) => ({ key: Number(key), value }));
  panel.updateMasterAttr([DupDefGeneralSocketVo.of({ tid: cell.data?.tid, attr })]);
  expect(wounds()).toEqual([[97, 7, 0], true]);

  // Gives one string per drop with the marks found in its picture names, or an empty string for a
  // drop without marks.
  const marks = () =>
    shownIn(panel, DupExpeditionPropGrid).map((drop) =>
      shownIn(drop, Image)
        .flatMap(({ source }) => source.match(/firstPass|double|activity/) ?? [])
        .join(),
    );
  const stageAt = (id: number) => DupExpeditionManager.getInstance().getBaseListVoById(id);
  expect(ExpeditionActManager.getInstance().isOpen).toBe(true);
  // The panel reuses its cells for the next stage, so the wounds set above must be gone.
  panel.updateInfo(stageAt(8002));
  expect([wounds(), marks()]).toEqual([
    [[0, 0, 0], false],
    ['firstPass', 'double', 'double', 'activity'],
  ]);
  expect(textsOf(shownIn(panel, DupExpeditionPropGrid)[1])).toContain('x100');
  // Ends the activity, so that its mark can no longer appear. Stage 8001 is already beaten, and
  // its two drops must lose the marks left by 8002.
  ExpeditionActManager.getInstance().endTime = 0;
  panel.updateInfo(stageAt(8001));
  expect(marks()).toEqual(['', '']);
});

test('the army needs a general, then the stage’s food', async () => {
  const { view, notices } = await openMap();
  const fights = recordData(EventName.PREP_FIGHT_SELECT_OVER);
  const { roleInfo } = RoleManager.getInstance();
  await press(view.fightButton);
  const [leader] = selection.chosen;
  // One less than the 10 that this stage costs.
  roleInfo.foodGrass = 9;
  // The leader is chosen beforehand, so the first pick takes him out and the confirmation fails
  // for want of a general. The second pick puts him back, and then the food is too little.
  for (let turn = 0; turn < 2; turn++) {
    selection.pick(leader);
    selection.confirm();
  }
  expect(notices()).toEqual([expect.stringContaining('武將'), expect.stringContaining('糧草')]);
  roleInfo.foodGrass = 10;
  selection.confirm();
  // A single entry proves that the two refused confirmations sent nothing.
  expect(fights).toEqual([{ cityId: 8002, battleType: 3, masterIdList: [leader] }]);
});

test('a march begins again, as often as the day allows', async () => {
  const { view } = await openMap();
  await press(view.resetButton);
  await screenshot('expeditionReset');
  await selection.answer('確定');
  // The reset is answered by a new record and not at once, so the test plays on until the march is
  // back at its first stage.
  await playUntil(() => recordOf(type).currentId === 8001);
  expect([recordOf(type).maxId, view.resetButton.visible]).toEqual([8001, false]);
  // The button depends on the resets left and not on progress: it stays hidden at 0 and returns at
  // 1, even with the march finished.
  giveRecord({ type, curlDup: 8002, maxDup: 8002, resetTimes: 0 });
  expect(view.resetButton.visible).toBe(false);
  giveRecord({ type, curlDup: 0, maxDup: 8030, resetTimes: 1 });
  expect(view.resetButton.visible).toBe(true);
});
