/*
 * Checks what a walker does when his start time is moved by one second in mid-stride. The road has
 * two equal strides; after one second on it, beginTime grows by 1 and UPDATE is emitted.
 */
import { expect, test } from 'vitest';
import { GameManager } from '#core/app/GameManager';
import { clock, stage } from '#engine';
import { MeleeGeneralState } from '#protocol';
import { MeleeGeneralVo } from '../MeleeGeneralVo';
import { MeleeManager } from '../MeleeManager';
import { MeleeMoveItem } from './MeleeMoveItem';

const START = 100;
const NOW = 5000;

// After one second he is a third of the way. On 90 px that is 30 px ahead of the corrected place,
// under the least jump of 60, so he stays; on 300 px it is 100 px, so he is put back.
test.each([
  { stride: 90, does: 'walks on from where he is', x: START + 30 },
  { stride: 300, does: 'jumps back', x: START },
])('corrected by one second on a stride of $stride px, he $does, and is at its end in time', ({ stride, x }) => {
  const point = [0, 1, 2].map((index) => ({ pos_x: START + index * stride, pos_y: 50 }));
  MeleeManager.getInstance().parseConfigRoadData({ 1: { id1: 1, id2: 2, point } });
  clock.advance(0);
  GameManager.getInstance().setServerTime(NOW);
  const walk = { state: MeleeGeneralState.MOVE, sourceCity: 1, targetCity: 2, beginTime: NOW };
  const general = Object.assign(new MeleeGeneralVo(), walk);
  const walker = new MeleeMoveItem();
  walker.setData(general);
  stage.addChild(walker);
  clock.advance(1000);
  expect(Math.round(walker.x)).toBe(START + stride / 3);

  general.beginTime++;
  general.emit(MeleeGeneralVo.UPDATE);
  expect(Math.round(walker.x)).toBe(x);
  // The correction leaves a whole stride of 3 s to go, so both cases reach the next point now.
  clock.advance(3000);
  expect(Math.round(walker.x)).toBe(START + stride);
});
