/*
 * Checks the message catalogue against the wire format. Seeded random samples, built from the
 * field lists of the classes themselves, go through `encodeFrame` and `decodeFrame` and through
 * the plain property loop, and the two codecs have to agree on intact and on damaged frames. Such
 * round trips can't notice a wrong field width or order, since both directions read the same
 * declaration; the pinned byte strings cover that for a few messages. A separate test ties export
 * names to registered numbers.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { type BaseSocketData, ByteStream, decodeFrame, encodeFrame, type SocketDataClass } from '../core/codec/index';
import * as catalogue from './catalogue';
import * as protocol from './index';
import { repliesByMsg, requestsByCmd } from './index';

const messageClasses = [...requestsByCmd.values(), ...repliesByMsg.values()];
const hexOf = (bytes: Uint8Array | null) => Buffer.from(bytes ?? []).toString('hex');

/**
 * A linear congruential generator, so that a failure repeats on the next run. `Math.imul` and `>>>
 * 0` keep the state an unsigned 32-bit integer, and the result lies in 0 to `below` - 1. Seed 1
 * first gives state 1015568748, about 0.236 of the range, so `below` 10 yields 2.
 */
function seeded(seed: number): (below: number) => number {
  let state = seed;
  return (below) => {
    state = (Math.imul(state, 1664525) + 1013904223) >>> 0;
    return Math.floor((state / 2 ** 32) * below);
  };
}

/** Plain values for every field of the class, none of them a list without elements. */
function sampleOf(dataClass: SocketDataClass, random: (below: number) => number): object {
  const data = new dataClass();
  data.initList();
  const sample = (type: string, recordClass?: SocketDataClass): unknown => {
    // One or two elements, so that the element's own fields get exercised too; the suffix is cut
    // off and the element class passed on.
    if (type.endsWith('[]')) return Array.from({ length: 1 + random(2) }, () => sample(type.slice(0, -2), recordClass));
    if (recordClass) return sampleOf(recordClass, random);
    // The character takes three bytes in UTF-8, which tells a byte length from a character count.
    if (type === 'string') return `將${random(1000)}`;
    // Decimal text, because endings 93 to 99 lie above 2 ** 53, where a plain number would lose
    // digits.
    if (type === 'zorLibs.Int64') return `90071992547409${random(100)}`;
    // Signed ranges: an Int8 runs from -128 to 127, and a type without an entry counts as 32 bits.
    const range = { 'zorLibs.Int8': 2 ** 8, 'zorLibs.Int16': 2 ** 16 }[type] ?? 2 ** 32;
    return random(range) - range / 2;
  };
  const { gPropertySortList: names, gPropertyTypeList: types, gPropertyClassList: classes } = data;
  return Object.fromEntries(names.map((name, index) => [name, sample(types[index], classes[index])]));
}

/** What the plain loop reads from a frame; null when it finds the frame damaged. */
function readByLoop(messageClass: SocketDataClass, frame: Uint8Array): BaseSocketData | null {
  const message = new messageClass();
  message.initList();
  try {
    // Skips the two bytes of the message number.
    message.decodePropertyList(new ByteStream(frame.subarray(2)));
    return message;
  } catch {
    return null;
  }
}

afterEach(() => vi.restoreAllMocks());

test('every message stands under its own number, in the direction that its name says', () => {
  for (const [name, entry] of Object.entries(catalogue)) {
    // When two classes of one direction share a number, the lookup can return only one, so the
    // other's name fails here.
    if ('CMD' in entry) expect([name[0], requestsByCmd.get(entry.CMD)?.name]).toEqual(['C', name]);
    else if ('MSG' in entry) expect([name[0], repliesByMsg.get(entry.MSG)?.name]).toEqual(['M', name]);
    else expect(name).toMatch(/SocketVo$/);
  }
  const shared = [...requestsByCmd.keys()].filter((number) => repliesByMsg.has(number));
  // Numbers used in both directions; another overlap fails until it is listed here.
  expect(shared.sort()).toEqual([18014, 18031, 24150, 24501]);
});

// Big-endian, with two-byte lengths before strings and lists: 2eed is 12013. The two palace
// requests differ in the width of `cityId`, and the omitted `washingAttr` and `danAttr` are
// written as empty lists, 0000.
test.each<[BaseSocketData & ({ CMD: number } | { MSG: number }), string]>([
  [protocol.C_VIP_FREE_GIFT.of({ vipLv: 3 }), '2eed 03'],
  [
    protocol.C_ACCOUNT_LOGIN.of({
      time: 1,
      accId: '9007199254740993',
      accName: '雲',
      platform: '',
      sign: 'ab',
      session: '',
    }),
    '2af8 00000001 0020000000000001 0003e99bb2 0000 00026162 0000',
  ],
  [protocol.C_WAR_PALACE_BATTLE_FIELD.of({ cityId: 5 }), '52d8 05'],
  [protocol.C_WAR_PALACE_QUIT_CITY.of({ cityId: 5 }), '52e1 0005'],
  [protocol.C_FAMOUS_DRAW.of({ generalId: 2, isAutoBuy: 1 }), '5e21 00000002 01'],
  [protocol.C_FAMOUS_DRAW_3.of({ generalId: 2, count: 10, isAutoBuy: 1 }), '5ef4 00000002 0000000a 01'],
  [
    protocol.M_SYS_HINT.of({ langId: 321, place: 1, color: 0, params: ['x', 'yz'] }),
    '2719 00000141 01 00 0002 000178 0002797a',
  ],
  [
    protocol.M_BAG_INIT.of({
      type: protocol.BagType.BAG,
      capacity: 200,
      list: [
        {
          ...{ id: 1, tid: 100001, pos: 2, count: 3, expiredTime: 4, strength: 5 },
          ...{ stoneInfo: [{ holeId: 6, stoneTid: 7 }], color: 8, playerId: 9, generalId: 10, upgrade: 11 },
          ...{ rideExp: 12, baseAttr: [{ key: 101, value: -1 }], upQualityStep: 13 },
        },
      ],
    }),
    `4268 01 00c8 0001 00000001 000186a1 0002 00000003 00000004 0005 0001 06 00000007 08 0000000000000009
     0000000a 000b 0000000c 0000 0001 0065 ffffffff 0000 0d`,
  ],
])('pinned bytes %#', (message, hex) => {
  expect(hexOf(encodeFrame('CMD' in message ? message.CMD : message.MSG, message))).toBe(hex.replace(/\s/g, ''));
});

test('every message survives the wire, and generated code and the plain loop agree on its bytes', () => {
  const random = seeded(1);
  for (const messageClass of messageClasses) {
    const sent = messageClass.of(sampleOf(messageClass, random));
    const byLoop = new ByteStream();
    byLoop.writeInt16(1);
    sent.encodePropertyList(byLoop);
    const frame = byLoop.toBytes();
    expect(hexOf(encodeFrame(1, sent)), messageClass.name).toBe(hexOf(frame));
    // The lookup ignores the number, as the frame carries a dummy 1.
    expect(decodeFrame<BaseSocketData>(frame, () => messageClass)?.message).toStrictEqual(sent);
    expect(readByLoop(messageClass, frame)).toStrictEqual(sent);
  }
}, 30_000);

test('a mutated frame gives a whole message or a logged drop, the same in both codecs', () => {
  const errors = vi.spyOn(console, 'error').mockImplementation(() => {});
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  const random = seeded(2);
  const outcomes = { delivered: 0, dropped: 0 };
  for (const replyClass of repliesByMsg.values()) {
    const whole = encodeFrame(replyClass.MSG, replyClass.of(sampleOf(replyClass, random))) ?? new Uint8Array();
    for (let round = 0; round < 10; round++) {
      // Rounds 0, 3, 6 and 9 cut the frame to a length between 2 and the whole; `slice` copies, so
      // `whole` stays intact for the next round.
      const frame = whole.slice(0, round % 3 === 0 ? 2 + random(whole.length - 1) : whole.length);
      // Overwrites one to three bytes after the number, so the same class is still found. In a
      // frame of two bytes the write falls outside the array and does nothing.
      for (let left = 1 + random(3); left > 0; left--) frame[2 + random(frame.length - 2)] = random(256);

      const message = decodeFrame(frame, (number) => repliesByMsg.get(number))?.message ?? null;
      expect(message).toStrictEqual(readByLoop(replyClass, frame));
      // Only a message with every field set, at any depth, can be written again.
      if (message) expect(encodeFrame(message.MSG, message)).not.toBeNull();
      outcomes[message ? 'delivered' : 'dropped']++;
    }
  }
  // One logged error for each dropped frame, and none for a delivered one.
  expect(errors).toHaveBeenCalledTimes(outcomes.dropped);
  // Keeps the test from passing with nearly all frames on one side.
  expect(Math.min(outcomes.delivered, outcomes.dropped)).toBeGreaterThan(2000);
}, 30_000);
