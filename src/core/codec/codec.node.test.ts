/*
 * Runs the same codec tests with generated code and then with the `Function` constructor refused,
 * so both ways must give the same bytes, values and log entries. Each run loads new classes, sends
 * messages through `encodeFrame` and `decodeFrame`, and compares the result with fixed hex. A last
 * group, on classes loaded once more, covers pools, schema lists, builders and types. The tests
 * share `it` and the console spies, whose calls are cleared after each test because some tests
 * count them.
 */
import { afterAll, afterEach, beforeAll, describe, expect, expectTypeOf, test, vi } from 'vitest';
import type * as Codec from './index';

/**
 * The bytes are copied out of the `Buffer`, whose memory may be part of a larger pool, so
 * `.buffer` holds these bytes and no others.
 */
const bytesOf = (hex: string) => Uint8Array.from(Buffer.from(hex.replaceAll(' ', ''), 'hex'));

/** A fresh codec and fresh classes: both remember whether code may be generated. */
async function load() {
  vi.resetModules();
  const codec = await import('./index');
  const { Int8, Int16, Int64, copyOf, record, reply, request } = codec;
  class Gem extends record({ hole: Int8, name: String }) {}
  class M_VALUES extends reply(0x9001, { a: Int8, b: Int16, c: Number, d: Int64, e: String, f: Gem, g: Int8 }) {}
  class M_LISTS extends reply(2, { a: [Int8], b: [Int16], c: [Number], d: [Int64], e: [String], f: [Gem] }) {}
  class C_ASK extends request(3, { type: Int8, id: Int64 }) {}
  class C_ASK_2 extends copyOf(C_ASK, 4) {}
  return { ...codec, Gem, M_VALUES, M_LISTS, C_ASK, C_ASK_2 };
}

/**
 * Message number, a = 200, b = 40000, c = -1, d with its high word first, e as a length of 4 and
 * its UTF-8, then the record f without any prefix (hole 1, empty name), and g = 7.
 */
const VALUES = '9001 c8 9c40 ffffffff 00200000 00000001 0004 61e5b087 01 0000 07';
/**
 * After the message number, each list starts with a 16-bit count: `0002 01ff` is [1, -1] in a, and
 * `0001 03 0001 62` is one Gem with hole 3 and name "b".
 */
const LISTS =
  '0002 0002 01ff 0001 0102 0002 00000001 fffffffe 0001 ffffffff fffffffe 0002 0001 61 0000 0001 03 0001 62';

/**
 * Set in `beforeAll`, so it can be used inside the tests but not while the groups are being
 * collected.
 */
let it: Awaited<ReturnType<typeof load>>;
const errors = vi.spyOn(console, 'error').mockImplementation(() => {});
const warnings = vi.spyOn(console, 'warn').mockImplementation(() => {});
afterEach(() => vi.clearAllMocks());

describe.each(['generated code', 'the plain loop'])('with %s', (mode) => {
  const isLoop = mode === 'the plain loop';
  let refusals = 0;

  beforeAll(async () => {
    it = await load();
    if (!isLoop) return;
    const refuse = () => {
      refusals++;
      throw new EvalError('forbidden by the page');
    };
    // Only `new Function` is refused. The stub comes after `load`, and one refusal is still
    // expected below, so code is generated at first use and not when a class is declared.
    vi.stubGlobal('Function', new Proxy(Function, { construct: refuse }));
  });
  afterAll(() => vi.unstubAllGlobals());

  test('single values have their widths, and read back signed', () => {
    const sent = it.M_VALUES.of({
      a: 200,
      b: 40000,
      c: 2 ** 32 - 1,
      d: '9007199254740993',
      e: 'a將',
      f: { hole: 1 },
      g: 7,
    });
    expect(it.encodeFrame(sent.MSG, sent)).toEqual(bytesOf(VALUES));

    const frame = it.decodeFrame(bytesOf(VALUES).buffer, () => it.M_VALUES);
    const got = frame?.message;
    expect(frame?.number).toBe(0x9001);
    // The wire keeps only the bits: 200 is c8, which reads back as 200 - 256 = -56, and 40000 as
    // 40000 - 65536 = -25536.
    expect([got?.a.value, got?.a.unsigned, got?.b.value, got?.b.unsigned]).toEqual([-56, 200, -25536, 40000]);
    expect([got?.c, got?.d.toString(), got?.e, got?.g.value]).toEqual([-1, '9007199254740993', 'a將', 7]);
    expect(got?.f).toStrictEqual(it.Gem.of({ hole: 1, name: '' }));
  });

  test('lists are a count and their elements', () => {
    const sent = it.M_LISTS.of({
      a: [1, -1],
      b: [258],
      c: [1, -2],
      d: [-2],
      e: ['a', ''],
      f: [{ hole: 3, name: 'b' }],
    });
    expect(it.encodeFrame(2, sent)).toEqual(bytesOf(LISTS));
    expect(it.decodeFrame(bytesOf(LISTS), () => it.M_LISTS)?.message).toStrictEqual(sent);
    expect(it.encodeFrame(2, it.M_LISTS.of())).toEqual(bytesOf(`0002${'0000'.repeat(6)}`));
  });

  test('the schema decides the width, and an unset number or text is zero or empty', () => {
    // The wrappers are swapped on purpose: 0x0102 in the one-byte field a keeps its low byte, 02,
    // and the 3 in b widens to 0003.
    const message = Object.assign(it.M_VALUES.of(), { a: new it.Int16(0x0102), b: new it.Int8(3), c: null, e: null });
    expect(it.encodeFrame(1, message)).toEqual(bytesOf('0001 02 0003 00000000 0000000000000000 0000 00 0000 00'));
  });

  test('a value without a wire form fails the encode, names its field and leaves nothing behind', () => {
    // The logged number is the one given to `encodeFrame`, 1, not the class's own 3. In the list
    // f, `{}` is filled with blanks while a bare `new Gem()` stays unset, so the path names
    // element 1. The text takes 21846 * 3 = 65538 bytes, just over the limit of 65535.
    const failures: [Codec.BaseSocketData, string][] = [
      [new it.C_ASK(), 'C_ASK (1): field type: not set'],
      [it.C_ASK.of({ type: 1, id: 'nobody' }), 'field id: not set'],
      [Object.assign(it.M_VALUES.of(), { f: null }), 'field f: not set'],
      [Object.assign(it.M_LISTS.of(), { c: null }), 'field c: not set'],
      [it.M_LISTS.of({ f: [{}, new it.Gem()] }), 'field f.1.hole: not set'],
      [it.M_LISTS.of({ a: Array(32768).fill(0) }), 'field a: a list of 32768'],
      [it.M_VALUES.of({ e: '將'.repeat(21846) }), 'field e: a text of 65538'],
    ];
    for (const [message, logged] of failures) {
      expect(it.encodeFrame(1, message)).toBeNull();
      expect(errors).toHaveBeenLastCalledWith(expect.stringContaining(logged));
    }
    // Bytes left over from a failed encode would show up here: 11006 alone is 2afe.
    expect(it.encodeFrame(11006)).toEqual(bytesOf('2afe'));
  });

  test('the longest list reads back whole', () => {
    const bytes = it.encodeFrame(2, it.M_LISTS.of({ c: Array.from({ length: 32767 }, (_, index) => index) }));
    expect(bytes && it.decodeFrame(bytes, () => it.M_LISTS)?.message.c[32766]).toBe(32766);
  });

  test('a frame cut anywhere, or with a negative count, is logged and dropped', () => {
    const whole = bytesOf(LISTS);
    // Every proper prefix of the frame, from no bytes to all but the last, and then a frame whose
    // first count is 8000, or -32768 when read signed.
    const frames = [...Array.from(whole, (_, end) => whole.subarray(0, end)), bytesOf(`0002 8000${'0000'.repeat(5)}`)];
    for (const bytes of frames) expect(it.decodeFrame(bytes, () => it.M_LISTS)).toBeNull();
    expect(errors).toHaveBeenCalledTimes(frames.length);
    expect(errors).toHaveBeenLastCalledWith(expect.stringContaining('M_LISTS (2)'));
  });

  test('bytes after the last field are logged, and the message is delivered', () => {
    expect(it.decodeFrame(bytesOf(`${VALUES} 0000`), () => it.M_VALUES)?.message.g.value).toBe(7);
    expect(warnings).toHaveBeenCalledExactlyOnceWith(expect.stringContaining('2 bytes'));
  });

  test('a request may come as its number alone, but not with half a body', () => {
    // The missing body reads as zeros. The single byte in the next frame fills `type` but leaves
    // nothing for `id`, so that frame is dropped.
    expect(it.decodeFrame(bytesOf('0003'), () => it.C_ASK)?.message).toEqual(it.C_ASK.of({ type: 0, id: 0 }));
    expect(it.decodeFrame(bytesOf('0003 01'), () => it.C_ASK)).toBeNull();
  });

  test('decoding takes messages and records from their pools', () => {
    // `reset` is what puts an object into its pool, so the decoder must hand back these very two.
    const [message, gem] = [new it.M_VALUES(), new it.Gem()];
    message.reset();
    gem.reset();
    expect(it.decodeFrame(bytesOf(VALUES), () => it.M_VALUES)?.message).toBe(message);
    expect(message.f).toBe(gem);
  });

  test('it is the codec that ran, and a refusing page is asked once only', () => {
    const message = it.M_VALUES.of();
    it.encodeFrame(1, message);
    // Encoding once is enough to have `decodeData` replaced as well; in the loop mode the base
    // method stays. The refusals add up over the whole group, so 1 means that no later class or
    // message tried again.
    expect(message.decodeData === it.BaseSocketData.prototype.decodeData).toBe(isLoop);
    expect(refusals).toBe(isLoop ? 1 : 0);
  });
});

describe('a declared class', () => {
  beforeAll(async () => {
    // New classes start with empty pools, which the count of two in the first test depends on.
    it = await load();
  });

  test('has a pool of its own: last in, first out, each object once and cleared', () => {
    const [first, second] = [it.C_ASK.of({ type: 1, id: 2 }), it.C_ASK.create()];
    expect([second.type, second.id]).toEqual([null, null]);
    first.reset();
    second.reset();
    // The second reset of `first` must not add it again, or two callers could be given the same
    // object.
    first.reset();
    expect(it.C_ASK.CACHE).toHaveLength(2);
    expect(it.C_ASK_2.create()).toBeInstanceOf(it.C_ASK_2);
    expect(it.C_ASK.create()).toBe(second);
    expect(it.C_ASK.create()).toBe(first);
    expect([first.type, first.id]).toEqual([null, null]);
  });

  test('leaves a list that was taken out intact when it is reset', () => {
    const message = it.M_LISTS.of({ f: [{ name: 'jade' }] });
    const gems = message.f;
    // Reset sets the field to null and does not touch the list or its records, so a caller may
    // keep them.
    message.reset();
    expect(gems.map((gem) => gem.name)).toEqual(['jade']);
  });

  test('tells its number and its lists, which are no fields', () => {
    const [copy, lists] = [it.C_ASK_2.of({ type: 1, id: 2 }), it.M_LISTS.of()];
    expect([it.C_ASK.CMD, it.C_ASK_2.CMD, copy.CMD, lists.MSG]).toEqual([3, 4, 4, 2]);
    // The lists are filled by `initList`, so it has to run before they are read.
    lists.initList();
    expect(Object.keys(copy)).toEqual(['type', 'id']);
    expect(lists.gPropertySortList).toEqual(Object.keys(lists));
    expect(lists.gPropertyTypeList.join()).toBe(
      'zorLibs.Int8[],zorLibs.Int16[],number[],zorLibs.Int64[],string[],Gem[]',
    );
    // `toEqual` treats the five holes as undefined: only the list of records has a class.
    expect(lists.gPropertyClassList).toEqual([...Array(5), it.Gem]);
  });

  test('is built from the fields of another message, each in its own wrapper', () => {
    // The -1 from an 8-bit wrapper must land in a 16-bit one: its unsigned reading is then 65535,
    // where an `Int8` would give 255.
    const built = it.M_VALUES.of({ b: new it.Int8(-1), d: new it.Int64(5), f: it.Gem.of({ hole: 2 }) });
    expect([built.b.unsigned, built.d.value, built.f.hole.value]).toEqual([65535, 5, 2]);
  });

  // The type checks count at compile time, where an expected error that no longer occurs is itself
  // an error. The two wrong calls at the end still run, so they must not throw.
  test('types its fields and its builder', () => {
    type Ask = InstanceType<typeof it.C_ASK>;
    expectTypeOf(it.M_LISTS.create().c).toEqualTypeOf<number[]>();
    expectTypeOf(it.M_VALUES.of().f.hole).toEqualTypeOf<Codec.Int8>();
    const blankOf = <T extends Codec.ReplyMessage>(replyClass: Codec.ReplyClass<T>) => replyClass.of();
    expectTypeOf(blankOf(it.M_LISTS).e).toEqualTypeOf<string[]>();
    expectTypeOf(it.C_ASK_2).toExtend<Codec.RequestClass<Ask>>();
    expectTypeOf(it.M_LISTS).toExtend<Codec.ReplyClass>();
    expectTypeOf(it.M_LISTS).not.toExtend<Codec.RequestClass>();
    // @ts-expect-error A request needs every field.
    it.C_ASK.of({ type: 1 });
    // @ts-expect-error A record has no such field.
    it.M_LISTS.of({ f: [{ colour: 1 }] });
  });
});
