/*
 * Checks which pieces god equipment and god armour may consume to awaken, when the cost counts as
 * payable, and what is sent to the server. Each test builds its own bag, worn pieces and one-step
 * cost table through setUp, then works on the manager of that kind. A request is an event on the
 * manager, which the controllers started before each test turn into a message. The socket is
 * replaced by a spy, so the messages end up in the sent array.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { SocketProxy } from '#core/net/SocketProxy';
import { BagManager } from '#items/BagManager';
import { BagType, M_BAG_INIT, M_EQUIP_UPDATE, PropsEquipSubType } from '#protocol';
import { loadSampleContent } from '#testing/game';
import { watchNotices } from '#testing/notices';
import { Alert } from '#ui/base/Alert';
import { RoleEquipManager } from '../forge/RoleEquipManager';
import { GodClothAwakenController } from './awaken/GodClothAwakenController';
import { GodEquipAwakenController } from './awaken/GodEquipAwakenController';
import { GodAwakenManagerBase } from './GodAwakenManagerBase';
import { GodClothAwakenManager } from './GodClothAwakenManager';
import { GodEquipAwakenManager } from './GodEquipAwakenManager';

const MARROW = 130031;
const WEARER = 1001;
/**
 * Id of the worn orange piece, the one being awakened unless a test selects another.
 */
const GROWN = 100;
/**
 * A material need without its leading sub type: [4, 0, 2] asks for two pieces of colour 4, violet,
 * at step 0.
 */
type Slot = [color: number, step: number, count: number];

/** The templates are violet, orange and red. */
const KINDS = {
  equipment: { Manager: GodEquipAwakenManager, type: PropsEquipSubType.GOD_WEAPON, tids: [170003, 170001, 170002] },
  armour: { Manager: GodClothAwakenManager, type: PropsEquipSubType.GOD_CLOTH, tids: [180003, 180001, 180002] },
};
type Kind = keyof typeof KINDS;

/**
 * An orange piece is worn and selected. The bag holds, by id: 1 red, 2 violet at step 1, 3 orange, 4 to 6 violet.
 * 7 is a worn violet one.
 */
function setUp(kind: Kind, slots: Slot[], marrow = 5) {
  const { Manager, type, tids } = KINDS[kind];
  const [violet, orange, red] = tids;
  const manager: GodAwakenManagerBase = Manager.getInstance();
  // The sub type goes in front of each slot, so [4, 0, 1] is stored as [type, 4, 0, 1]. The marrow
  // is the separate, plain item cost.
  const step = { step: 1, step_item1: [MARROW, marrow], awake_cost2: slots.map((slot) => [type, ...slot]) };
  // Only the orange template gets a step, so the needs read below belong to the worn orange piece.
  manager.parseConfigData({ [orange]: { awake_list: [step] } });
  const pieces = [red, violet, orange, violet, violet, violet].map((tid, at) => ({
    id: at + 1,
    tid,
    count: 1,
    upgrade: Number(at === 1),
  }));
  // The bag holds 5 marrow whatever the cost, so a cost of 5 is just met and one of 6 is not.
  const list = [...pieces, { id: 9, tid: MARROW, count: 5 }].map((item) => ({ ...item, pos: item.id }));
  BagManager.getInstance().parseBagInitMsg(M_BAG_INIT.of({ type: BagType.BAG, capacity: 100, list }));
  const updateList = [
    { id: GROWN, tid: orange, generalId: WEARER, pos: type },
    { id: 7, tid: violet, generalId: WEARER, pos: type + 1 },
  ];
  RoleEquipManager.getInstance().parseRoleEquipUpdateMsg(M_EQUIP_UPDATE.of({ generalId: WEARER, updateList }));
  manager.selection.selectSlot({ generalId: WEARER, pos: type });
  const needs = manager.getAwakenBaseVo(orange, 1)?.consumeList ?? [];
  // Slots count from 1 here and needs from 0. addSelect takes only an id, so the slot it fills has
  // to be set as cusConsumeVo before each call.
  const choose = (...picks: [slot: number, id: number][]) => {
    for (const [slot, id] of picks) Object.assign(manager, { cusConsumeVo: needs[slot - 1] }).addSelect(id);
  };
  const candidates = (slot: number) => manager.getCandidates(needs[slot - 1]).map(({ id }) => id);
  return { manager, choose, candidates, request: () => manager.emit(GodAwakenManagerBase.REQ_AWAKEN) };
}

let sent: object[];

beforeEach(async () => {
  await loadSampleContent();
  sent = [];
  vi.spyOn(SocketProxy.getInstance(), 'send').mockImplementation((request) => sent.push(request) > 0);
  for (const Controller of [GodEquipAwakenController, GodClothAwakenController]) Controller.getInstance().init();
});

// Equipment accepts anything at least as good as the slot asks and offers the lowest quality first
// and the worn piece last. Armour must match colour and step exactly, so a violet slot at step 0
// offers neither violet 2 at step 1 nor orange 3. Colour 0 yields piece 3, which shares the
// template of the selected one.
test.for<[Kind, Slot, number[]]>([
  ['equipment', [4, 0, 1], [4, 5, 6, 2, 3, 1, 7]],
  ['equipment', [4, 1, 1], [2]],
  ['equipment', [5, 0, 1], [3, 1]],
  ['armour', [4, 0, 1], [4, 5, 6, 7]],
  ['armour', [4, 1, 1], [2]],
  ['armour', [5, 0, 1], [3]],
  ['armour', [0, 0, 1], [3]],
])('%s: the slot %j offers %j', ([kind, slot, ids]) => {
  expect(setUp(kind, [slot]).candidates(1)).toEqual(ids);
});

// Worn pieces do not count as payment, and no piece pays twice. For equipment the bag holds six
// pieces: 5 + 1 fits if violet 2 is kept for the slot at step 1, while 6 + 1 does not. For armour
// three violet pieces at step 0 lie in the bag, so a need for 4 fails although worn piece 7 is a
// candidate.
test.for<[Kind, Slot[], number, boolean]>([
  [
    'equipment',
    [
      [4, 0, 5],
      [4, 1, 1],
    ],
    5,
    true,
  ],
  [
    'equipment',
    [
      [4, 0, 6],
      [4, 1, 1],
    ],
    5,
    false,
  ],
  ['armour', [[4, 0, 3]], 5, true],
  ['armour', [[4, 0, 3]], 6, false],
  ['armour', [[4, 0, 4]], 5, false],
])('%s: slots %j and %i marrow can be paid: %s', ([kind, slots, marrow, canAwaken]) => {
  const { manager } = setUp(kind, slots, marrow);
  expect(manager.checkCanAwaken(manager.subject)).toBe(canAwaken);
});

test('armour in the bag is not its own material', () => {
  const { manager, candidates } = setUp('armour', [[5, 0, 1]]);
  // Selects bag piece 3 in place of a worn slot. The worn orange piece then becomes the only
  // candidate, and being worn it does not make the awakening payable.
  Object.assign(manager.selection, { pos: 0, roleSelId: 0, selecteId: 3 });
  expect([candidates(1), manager.checkCanAwaken(manager.subject)]).toEqual([[GROWN], false]);
});

test.for<Kind>(['equipment', 'armour'])('%s: ids go out by slot, then as chosen, once all slots are full', (kind) => {
  const { manager, choose, candidates, request } = setUp(kind, [
    [4, 0, 2],
    [4, 0, 1],
  ]);
  const notices = watchNotices();
  // Slot 2 is filled first to show that the order of the slots, not of the choices, rules the
  // message. Slot 1 still has only one of its two pieces, so the request ends in a notice.
  choose([2, 5], [1, 6]);
  expect(candidates(1)).not.toContain(5);
  request();
  expect([notices(), sent]).toEqual([['材料不足'], []]);
  choose([1, 4]);
  request();
  // Slot 1 gives 6 and 4 in the order chosen, then slot 2 gives 5. Sending also empties the
  // selection.
  expect(sent).toMatchObject([{ generalId: WEARER, equipEatIdList: [6, 4, 5] }]);
  expect(manager.getSelectList().size).toBe(0);
});

// The slot asks for violet at step 0. Orange 3 is above that in quality, violet 2 only in step;
// where both are chosen, the question is about quality.
test.for<[number[], RegExp]>([
  [[2, 3], /品質/],
  [[2, 4], /階數/],
])('equipment asks before it eats %j', ([ids, question]) => {
  const ask = vi.spyOn(Alert, 'ask').mockReturnValue(Alert.getInstance());
  const { choose, request } = setUp('equipment', [[4, 0, 2]]);
  const chooseAndRequest = () => {
    for (const id of ids) choose([1, id]);
    request();
  };
  chooseAndRequest();
  const [{ text, onOk, onCheck }] = ask.mock.calls[0];
  expect([text, sent]).toEqual([expect.stringMatching(question), []]);
  // Nothing is sent until the question is confirmed. Ticking its box as well lets the second round
  // go out unasked, hence one question and two messages. The ids are chosen again because sending
  // clears them.
  onOk?.();
  onCheck?.();
  chooseAndRequest();
  expect([ask.mock.calls.length, sent.length]).toEqual([1, 2]);
});
