/*
 * Checks which generals can be chosen for a march and how a wounded one is healed. Instead of
 * waiting for the server, the test feeds the manager a message with five generals in different
 * states and opens the move panel on them. It then presses cells and heal buttons, and compares
 * the choice, the notices and the recorded heal events.
 */
import { expect, test } from 'vitest';
import { EventName } from '#core/app/EventName';
import type { PlainFields } from '#core/codec/index';
import { singleton } from '#core/lib/singleton';
import { RoleManager } from '#core/role/RoleManager';
import { stage } from '#engine';
import { MasterManager } from '#generals/data/MasterManager';
import { M_MELEE_PLAYER_INFO, type MeleeGeneralSocketVo, MeleeGeneralState } from '#protocol';
import { press } from '#testing/dungeons';
import { buttonLabelled, buttonPictured, shownIn } from '#testing/find';
import { enterHud, settle } from '#testing/hud';
import { watchNotices } from '#testing/notices';
import { screenshot } from '#testing/screen';
import { recordData, textsOf } from '#testing/watch';
import { Alert } from '#ui/base/Alert';
import { CheckBox } from '#ui/widgets/CheckBox';
import { MeleeManager } from '../MeleeManager';
import { MeleeMovePanel } from '../map/MeleeMovePanel';
import { MeleeDisposeItem } from './MeleeDisposeItem';

const { IDLE, FIGHT, MOVE } = MeleeGeneralState;
const [HERE, TARGET] = [1, 11];

test('only those who can go are chosen, and a wounded general is healed for food', async () => {
  await enterHud();
  const notices = watchNotices();
  const healed = recordData(EventName.SEND_MELEE_GENERAL_RELIVE);
  const melee = MeleeManager.getInstance();
  // Ids from the game's own table of generals, so that each card can find a name.
  const ids = [...MasterManager.getInstance().getMasterDic().keys()];
  const whole = {
    state: IDLE,
    sourceCity: HERE,
    nowHp: 100,
    maxHp: 100,
    nowMp: 50,
    maxMp: 50,
    nowSoldier: 10,
    maxSoldier: 10,
  };
  // Healing him costs 93 for health, 10 times 5 and 100 times 2, together 343 food, the sum looked
  // for in the question below.
  const wounded = { ...whole, nowHp: 7, nowMp: 45, nowSoldier: 8 };
  const receive = (...changes: Partial<PlainFields<MeleeGeneralSocketVo>>[]) => {
    // Each change is laid over the unharmed general, and its position decides the id, so cell and
    // id keep the same order.
    const meleeGeneral = changes.map((change, index) => ({ ...whole, ...change, generalId: ids[index] }));
    melee.parseMeleePlayerInfoMsg(M_MELEE_PLAYER_INFO.of({ meleeGeneral }));
  };
  // In order: wounded but idle, on the move, already in the target city, wounded in a fight, and
  // unharmed.
  receive(wounded, { state: MOVE, targetCity: TARGET }, { sourceCity: TARGET }, { ...wounded, state: FIGHT }, {});
  // Must come before the panel opens, because the cells compare each general's city with it.
  melee.showCityId = TARGET;
  const panel = singleton(MeleeMovePanel);
  panel.open();
  await settle();
  await screenshot('melee-wounded');
  const cells = shownIn(panel, MeleeDisposeItem);
  const chosen = () => cells.flatMap(({ selected }, index) => (selected ? index : []));
  // The panel opens with all who can go already chosen, the wounded idle one among them.
  expect(chosen()).toEqual([0, 4]);
  // The point near the lower left corner keeps clear of the heal button. The first press takes
  // back a choice; the other two are refused, each with its own notice.
  for (const cell of [cells[0], cells[1], cells[2]]) await press(cell.localToStage(20, 230));
  expect([chosen(), notices()]).toEqual([[4], ['只有空閒的武將才能行軍', '該武將已在此城']]);

  const pictured = (cell: MeleeDisposeItem) => buttonPictured(cell, 'meleeGeneral_4');
  expect(textsOf(cells[0])).toContain('7%');
  await press(pictured(cells[0]));
  expect(textsOf(Alert.getInstance()).join()).toContain('343');
  // Ticking the box and then cancelling must neither heal nor keep the wish not to be asked again.
  await press(shownIn(Alert.getInstance(), CheckBox)[0]);
  await press(buttonLabelled(Alert.getInstance(), '取消'));
  expect([healed, melee.reliveTodayNoTips]).toEqual([[], false]);
  await press(pictured(cells[0]));
  await press(shownIn(Alert.getInstance(), CheckBox)[0]);
  await press(buttonLabelled(Alert.getInstance(), '確定'));
  // The box was ticked and confirmed, so this press heals without a question and adds the second
  // event.
  await press(pictured(cells[0]));
  expect(healed).toEqual([{ id: ids[0] }, { id: ids[0] }]);
  // One less than the price of 343: nothing more is sent, and no question appears either.
  RoleManager.getInstance().roleInfo.foodGrass = 342;
  await press(pictured(cells[0]));
  expect([healed.length, shownIn(stage, Alert)]).toEqual([2, []]);
});
