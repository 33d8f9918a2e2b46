/*
 * Checks the 64-bit values on their way between text, numbers and two 32-bit words, with fixed
 * cases at the limits and a long run against BigInt.
 */
import { expect, test } from 'vitest';
import { Int64, UInt64 } from './index';

test.each([
  ['0', 0, 0],
  ['4294967301', 1, 5],
  ['-1', -1, 0xffffffff],
  ['-4294967296', -1, 0],
  ['9007199254740993', 0x200000, 1],
  ['9223372036854775807', 0x7fffffff, 0xffffffff],
  ['-9223372036854775808', -0x80000000, 0],
])('%s has the words %d and %d', (text, high, low) => {
  const parsed = Int64.parseInt64(text);
  expect([parsed?.high, parsed?.low]).toEqual([high, low]);
  expect(new Int64(low, high).toString()).toBe(text);
});

// Text without digits reads as 0, and 2^64 + 1 wraps to 1. A given radix 16 takes no "0x", since
// "x" is no digit.
test.each([
  ['0x1F', 0, '31'],
  ['-0x1f', 0, '-31'],
  ['1F', 16, '31'],
  ['', 0, '0'],
  ['-', 0, '0'],
  ['0x', 0, '0'],
  ['18446744073709551617', 0, '1'],
  ['1f', 10, undefined],
  ['0x1f', 16, undefined],
  ['1.5', 0, undefined],
  ['1', 1, undefined],
  ['1', 37, undefined],
])('"%s" in radix %d reads as %s', (text, radix, expected) => {
  expect(Int64.parseInt64(text, radix)?.toString()).toBe(expected);
});

test('text agrees with BigInt in every radix', () => {
  let bits = 1n;
  for (let round = 0; round < 700; round++) {
    bits = BigInt.asUintN(64, bits * 6364136223846793005n + 1442695040888963407n);
    // Radix 2 to 36 in turn: 700 rounds try each of the 35 twenty times.
    const radix = 2 + (round % 35);
    const words = [Number(bits & 0xffffffffn), Number(bits >> 32n)] as const;
    const signed = BigInt.asIntN(64, bits).toString(radix);
    expect(new Int64(...words).toString(radix)).toBe(signed);
    expect(Int64.parseInt64(signed, radix)).toEqual(new Int64(...words));
    expect(new UInt64(...words).toString(radix)).toBe(bits.toString(radix));
    expect(UInt64.parseUInt64(bits.toString(radix), radix)?.high).toBe(words[1]);
  }
});

test('a radix outside 2 to 36 gives no text, and an unsigned value takes no sign', () => {
  // The negative value has a path of its own, which must not put a "-" before the empty text.
  expect([new Int64(5).toString(1), new Int64(5, -1).toString(37)]).toEqual(['', '']);
  expect(UInt64.parseUInt64('-1')).toBeNull();
});

// -(2^32) - 5 needs its high word rounded down: the words are -2 and 4294967291, while -1 would
// read back as -5.
test.each([0, -1, 2 ** 32, -(2 ** 32) - 5, Number.MAX_SAFE_INTEGER])('the amount %d goes in and out', (amount) => {
  expect(Int64.fromNumber(amount).toString()).toBe(String(amount));
  expect(Int64.fromNumber(amount).value).toBe(amount);
});
