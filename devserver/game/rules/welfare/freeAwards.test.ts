/*
 * Checks against a test server that sign-in, level gift and achievement claims are refused when
 * unearned or repeated, and how the sign-in count moves through a full period.
 */
import { expect, test } from 'vitest';
import type { ReplyMessage } from '#core/codec/index';
import {
  C_GAIN_ACHIEVEMENT_ALL,
  C_GAIN_ACHIEVEMENT_AWARD,
  C_GAIN_LEVEL_AWARD,
  C_WELFARE_SIGN,
  C_WELFARE_SIGN_AWARD,
  M_SYS_HINT,
  M_UPDATE_ACHIEVEMENT_INFO,
  M_WELFARE_SIGN_INFO,
} from '#protocol';
import { gm, numbersOf, only } from '../../../testing/TestClient';
import { TestServer } from '../../../testing/TestServer';

/**
 * Gives the count, then a flag that is 1 while the day's sign-in is still open, then the flag for
 * the double.
 */
function signInOf(messages: readonly ReplyMessage[]): number[] {
  const { signTimes, isSign, isDouble } = only(M_WELFARE_SIGN_INFO, messages);
  return [signTimes.value, isSign.value, isDouble.value];
}

test('what is not earned, or was taken before, gets a hint and no reply', async () => {
  const client = await (await TestServer.start()).play('rich');
  const tier = (signAwardTimes: number) => C_WELFARE_SIGN_AWARD.of({ signAwardTimes });
  const taken = [C_WELFARE_SIGN.of({}), tier(3), C_GAIN_LEVEL_AWARD.of({ id: 2 }), C_GAIN_ACHIEVEMENT_ALL.of({})];
  // The sign-in goes out twice here, so that the one in the loop below finds nothing left to take.
  await client.ask(C_WELFARE_SIGN.of({}), ...taken);
  const gifts = [6, 99].map((id) => C_GAIN_LEVEL_AWARD.of({ id }));
  const achievements = [1, 2, 99].map((achievementId) => C_GAIN_ACHIEVEMENT_AWARD.of({ achievementId }));
  for (const request of [...taken, tier(4), tier(7), ...gifts, ...achievements]) {
    // Comparing message numbers proves that the hint came alone, whatever its text.
    expect(numbersOf(await client.ask(request))).toEqual([M_SYS_HINT.of({}).MSG]);
  }
});

test('a VIP level brings the double of the day, sign-ins count, and a full period starts anew', async () => {
  const client = await (await TestServer.start()).play('new~gm');
  const signed = await client.ask(C_WELFARE_SIGN.of({}));
  expect(signInOf(signed)).toEqual([1, 0, 0]);
  expect(only(M_UPDATE_ACHIEVEMENT_INFO, signed).achievement).toMatchObject({ id: 6, count: 1 });
  // The level arrives after the day's sign-in, and the double opens at once without changing the
  // count.
  expect(signInOf(await client.ask(gm('set vip 3')))).toEqual([1, 0, 1]);
  // The 27 passes add 27 sign-ins to the first, which makes 28. Each pass looks at the new morning
  // before it signs, so the count read there equals `day`.
  for (let day = 1; day < 28; day++) {
    expect(signInOf(await client.ask(gm('next day')))).toEqual([day, 1, 0]);
    await client.ask(C_WELFARE_SIGN.of({}));
  }
  expect(signInOf(await client.ask(gm('next day')))).toEqual([0, 1, 0]);
});
