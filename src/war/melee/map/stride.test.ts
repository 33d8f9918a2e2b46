/*
 * Tries strideAt on a road of three strides, nine seconds long: before the start, in mid-stride,
 * on both sides of the 0.98 limit and at the end.
 */
import { expect, test } from 'vitest';
import { strideAt } from './stride';

const ROAD = [0, 100, 200, 300].map((x) => ({ x, y: 0 }));

// 2.91 s are 0.97 of a stride and still belong to it, while 2.97 s are 0.99 and count as the next
// point. On the last stride, 8.97 s therefore count as arrived.
test.each([
  { seconds: -4, at: [0, 100, 0] },
  { seconds: 7.5, at: [200, 300, 0.5] },
  { seconds: 2.91, at: [0, 100, 0.97] },
  { seconds: 2.97, at: [100, 200, 0] },
  { seconds: 8.97, at: undefined },
  { seconds: 9, at: undefined },
])('$seconds s after he set out, a walker is at $at', ({ seconds, at }) => {
  const stride = strideAt(ROAD, seconds);
  expect(stride && [stride.from.x, stride.to.x, Number(stride.fraction.toFixed(9))]).toEqual(at);
});
