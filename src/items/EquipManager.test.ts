/*
 * Tests the equipment cache with answers built by hand and given straight to
 * `parseEquipDetailMsg`. `connect` starts the controller and spies on the socket, for the tests
 * that count or read requests. Sample content is loaded before each test, because the cache
 * ignores an answer whose template it can't find.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { SocketProxy } from '#core/net/SocketProxy';
import { clock } from '#engine';
import { M_EQUIP_DETAIL } from '#protocol';
import { loadSampleContent } from '#testing/game';
import { EquipAttRequestVo } from './EquipAttRequestVo';
import { EquipDetailController } from './EquipDetailController';
import { EquipManager } from './EquipManager';
import { PropsVo } from './PropsVo';

const SWORD = 154001;
const cache = () => EquipManager.getInstance();
const sword = (state: Partial<PropsVo> = {}) => Object.assign(new PropsVo(SWORD), state);
const answer = (fields: Parameters<typeof M_EQUIP_DETAIL.of>[0]) =>
  cache().parseEquipDetailMsg(M_EQUIP_DETAIL.of({ tid: SWORD, ...fields }));

function connect() {
  EquipDetailController.getInstance().init();
  return vi.spyOn(SocketProxy.getInstance(), 'send');
}

beforeEach(loadSampleContent);

test('an answer is found whatever the order of holes and pills, and the empty holes', () => {
  const send = connect();
  const [second, third] = [2, 3].map((holeId) => ({ holeId, stoneTid: 120100 + holeId }));
  const danList = [101, 102].map((key) => ({ key, value: 5 }));
  const item = sword({ strengthenLv: 12, gemInfoList: [third, { holeId: 1, stoneTid: 0 }, second], danList });
  const other = sword({ strengthenLv: 12, gemInfoList: [third], danList });
  expect(EquipAttRequestVo.createVoByPropsVo(other).key).toBe('154001_4_12_0_0_3_120103_101_5_102_5');
  // The second ask for `item` finds the first still pending and sends nothing, so three asks make
  // two requests.
  for (const asked of [item, item, other]) expect(cache().getEquipByVo(asked)).toBeUndefined();
  answer({ strengthLv: 12, stoneAttr: [third, second], danAttr: danList });
  expect(cache().getEquipByVo(item)?.gemInfoList).toMatchObject([second, third]);
  // The answer has gems in holes 2 and 3, `other` only in hole 3, so its state differs and it
  // stays pending.
  expect(cache().getEquipByVo(other)).toBeUndefined();
  expect(send).toHaveBeenCalledTimes(2);
});

test('totals are summed for each attribute, in display order', () => {
  const hp = { key: 101, value: 100 };
  const force = { key: 102, value: 7 };
  // Force comes to 7 + 7 = 14 and leads the list, though `hp` is met first.
  answer({ baseAttr: [hp, force], strengthAttr: [force], upgradeAttr: [hp] });
  expect(cache().getEquipByVo(sword())?.totalAttList).toMatchObject([
    { key: 102, value: 14 },
    { key: 101, value: 200 },
  ]);
});

test('what is unanswered at the return into the world is asked again, for whoever waits for it', () => {
  const send = connect();
  for (const strengthenLv of [1, 2]) cache().getEquipByVo(sword({ strengthenLv }));
  answer({ strengthLv: 1 });
  GameDispatcher.getInstance().emit(EventName.SOCKET_RECONNECT);
  // Levels 1 and 2 go out at first; only 2 is still open at the reconnect and goes out again.
  expect(send.mock.calls.map(([request]) => request)).toMatchObject(
    [1, 2, 2].map((value) => ({ strengthLv: { value } })),
  );
});

test('above the limit each answer drops the oldest record, once that has aged', () => {
  const isCached = (strengthenLv: number) => cache().getEquipByVo(sword({ strengthenLv })) !== undefined;
  // Levels 0 to 100 make 101 records, one over the limit, but none has aged yet.
  for (let strengthLv = 0; strengthLv <= EquipManager.MAX_COUNT; strengthLv++) answer({ strengthLv });
  expect(isCached(0)).toBe(true);
  vi.spyOn(clock, 'now', 'get').mockReturnValue(clock.now + EquipManager.MAX_TIME + 1);
  // The 101 earlier records have all aged by now, yet one answer drops one record: level 0 goes,
  // level 1 stays.
  answer({ strengthLv: 200 });
  expect([0, 1].map(isCached)).toEqual([false, true]);
});
