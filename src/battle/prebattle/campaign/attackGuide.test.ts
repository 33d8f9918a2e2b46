/*
 * Plays four of the tutorial's attacks from the map up to the start of the battle, and checks who
 * leads the army and at which sub-step the guide stands.
 */
import { expect, test } from 'vitest';
import { EventName } from '#core/app/EventName';
import { GuideConst, INDEX_2, INDEX_7, INDEX_12, INDEX_17 } from '#guide/GuideConst';
import { GuideManager } from '#guide/GuideManager';
import { enterWorld } from '#testing/game';
import { Pupil } from '#testing/tutorial';
import { recordData } from '#testing/watch';

// The expected sub-steps are those that guideRound writes when it points at the begin button.
test.each([
  { done: '0-1', battleAt: INDEX_2.index_5, leader: 1001 },
  { done: '0-6', battleAt: INDEX_7.index_8, leader: expect.any(Number) },
  { done: '0-11', battleAt: INDEX_12.index_6, leader: 1001 },
  { done: '0-16', battleAt: INDEX_17.index_4, leader: GuideConst.MASTER_TID_5 },
])('after steps $done the arrows lead from the map into the battle', async ({ done, battleAt, leader }) => {
  const pupil = new Pupil();
  // Recording starts before the world is entered, so nothing the pupil sets off is missed.
  const armies = recordData(EventName.PREP_FIGHT_SELECT_OVER);
  const begun = recordData(EventName.BEGIN_FIGHT);
  await enterWorld(`new~steps${done}`);
  await pupil.follow(() => begun.length);
  expect([armies[0].masterIdList[0], GuideManager.getInstance().guideIndex]).toEqual([leader, battleAt]);
});
