/*
 * Plays the holiday activities as a rich player against a test server and looks at the replies.
 * The first test uses up an exchange, moves the clock past midnight and checks that the daily
 * count and the login days follow. The second checks that gifts and awards which depend on a
 * payment are refused without one.
 */
import { expect, test } from 'vitest';
import {
  C_INVEST_AWARD,
  C_NATIONAL_DAY_ACT_LOGIN_AWARD,
  C_NATIONAL_DAY_EXCHANGE_GAIN,
  C_NATIONAL_DAY_GIFT_GAIN,
  C_WEEK_GIFT_BAG_AWARD,
  M_DOUBLE_TWELVE_ACT_LOGIN_INFO,
  M_INVEST_PANEL,
  M_NATIONAL_DAY_ACT_LOGIN_AWARD,
  M_NATIONAL_DAY_ACT_LOGIN_INFO,
  M_NATIONAL_DAY_EXCHANGE_GAIN,
  M_NATIONAL_DAY_EXCHANGE_INFO,
  M_SYS_HINT,
  M_WEEK_GIFT_AWARD,
} from '#protocol';
import { only } from '../../../testing/TestClient';
import { TestServer } from '../../../testing/TestServer';

test('a login day is reached each day, and an exchange keeps its limit until then', async () => {
  const client = await (await TestServer.start()).play('rich');
  const exchange = () => client.ask(C_NATIONAL_DAY_EXCHANGE_GAIN.of({ id: 2 }));
  // Reads the second entry of the list as exchange 2, so it relies on the goods being listed by id
  // from 1.
  const doneToday = ({ infoList }: M_NATIONAL_DAY_EXCHANGE_INFO) => infoList[1].dayHadExchange.value;
  const first = await exchange();
  const order = first.map(({ MSG }) => MSG);
  // The reply to the exchange has to come before the refreshed list.
  expect(order.indexOf(M_NATIONAL_DAY_EXCHANGE_GAIN.MSG)).toBeLessThan(order.indexOf(M_NATIONAL_DAY_EXCHANGE_INFO.MSG));
  await exchange();
  // This is the third exchange of the day and the last one allowed; the fourth gets only the hint
  // that none is left.
  expect(doneToday(only(M_NATIONAL_DAY_EXCHANGE_INFO, await exchange()))).toBe(3);
  expect(only(M_SYS_HINT, await exchange()).langId).toBe(100552);

  const claim = (day: number) => client.ask(C_NATIONAL_DAY_ACT_LOGIN_AWARD.of({ day }));
  // The player has reached three days so far, so day 4 is refused here and granted by the same
  // request after midnight.
  expect(only(M_SYS_HINT, await claim(4)).langId).toBe(100555);
  const midnight = await client.gm('next day');
  expect(doneToday(only(M_NATIONAL_DAY_EXCHANGE_INFO, midnight))).toBe(0);
  const days = [M_NATIONAL_DAY_ACT_LOGIN_INFO, M_DOUBLE_TWELVE_ACT_LOGIN_INFO].map((type) => only(type, midnight));
  expect(days.map(({ accDay }) => accDay.value)).toEqual([4, 4]);
  expect(only(M_NATIONAL_DAY_ACT_LOGIN_AWARD, await claim(4)).day.value).toBe(4);
});

test('nothing is given for what is not paid', async () => {
  const client = await (await TestServer.start()).play('rich');
  expect(only(M_INVEST_PANEL, client.loginData).accDay.value).toBe(0);
  expect(only(M_WEEK_GIFT_AWARD, await client.ask(C_WEEK_GIFT_BAG_AWARD.of({ id: '101' }))).result.value).toBe(0);
  for (const request of [C_NATIONAL_DAY_GIFT_GAIN.of({ id: 301 }), C_INVEST_AWARD.of({ id: 1 })]) {
    expect((await client.ask(request)).map(({ MSG }) => MSG)).toEqual([M_SYS_HINT.MSG]);
  }
});
