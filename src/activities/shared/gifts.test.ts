/*
 * Checks the order of gifts together with the rows that show them, and separately the life of a
 * countdown label. The first test taps each button in sight and reads from the callbacks which
 * gift offered what. The second moves the engine's clock by hand, so no real time passes.
 */
import { expect, test } from 'vitest';
import { clock, stage } from '#engine';
import { PropsVo } from '#items/PropsVo';
import { GiftState } from '#protocol';
import { shownIn } from '#testing/find';
import { loadSampleContent } from '#testing/game';
import { settle } from '#testing/hud';
import { screenshot, tap } from '#testing/screen';
import { textsOf } from '#testing/watch';
import { ZorScroller } from '#ui/base/ZorScroller';
import { CountdownLabel } from '#ui/widgets/CountdownLabel';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { GiftRow } from './GiftRow';
import { GiftUtil } from './GiftUtil';

const { UN_BUY, HAS_BUY, HAS_REC } = GiftState;

test('gifts stand by state, then by price and id, and each row offers what its gift allows', async () => {
  await loadSampleContent();
  const gifts = [
    { id: 1, price: 6, state: HAS_REC },
    { id: 2, price: 30, state: UN_BUY },
    { id: 5, price: 6, state: UN_BUY },
    { id: 3, price: 6, state: UN_BUY },
    { id: 4, price: 98, state: HAS_BUY },
  ];
  const ordered = GiftUtil.inOrder(
    gifts,
    ({ price }) => price,
    ({ id }) => id,
  );
  // Gift 4 waits to be claimed and leads despite its price. Of those to buy, 3 and 5 tie at 6 and
  // go by id, then comes 2 at 30. The claimed 1 is last, though it is cheap.
  expect(ordered.map(({ id }) => id)).toEqual([4, 3, 5, 2, 1]);

  const taps: string[] = [];
  const list = stage.addChild(new ZorScroller(GiftRow, GiftRow.WIDTH, 700, 0, 4));
  list.dataProvider = ordered.map(({ id, price, state }) => ({
    name: `${price}元禮包`,
    awards: [100001, 133007, 110002, 200002, 130004, 155003].map((tid) => new PropsVo(tid, 5)),
    state,
    price: `¥${price}`,
    limit: '限購：1/3',
    onBuy: () => taps.push(`buy ${id}`),
    onClaim: () => taps.push(`claim ${id}`),
  }));
  await settle();
  await screenshot('gifts');
  for (const button of shownIn(list, SimpleButton)) tap(button);
  // Gift 1 shows only its stamp and so adds no tap. Sorting frees the check from the order in
  // which the buttons are found.
  expect(taps.sort()).toEqual(['buy 2', 'buy 3', 'buy 5', 'claim 4']);
});

test('a countdown runs while it is shown, and once over stays so until it is shown anew', () => {
  // The label reads `end` through its closure, so a later change of it reaches the running label.
  let end = clock.now + 3000;
  const label = new CountdownLabel(() => Math.ceil((end - clock.now) / 1000), {
    left: () => 'runs',
    over: () => 'over',
  });
  const overs: string[] = [];
  label.addEventListener(CountdownLabel.OVER, () => overs.push(label.text), overs);
  stage.addChild(label);
  clock.advance(2000);
  expect(textsOf(label)).toEqual(['runs']);
  clock.advance(5000);
  end = clock.now + 3000;
  // Two seconds are left by now, yet the label must stay over and must not announce it a second
  // time.
  clock.advance(1000);
  expect([textsOf(label), overs]).toEqual([['over'], ['over']]);
  label.removeFromParent();
  stage.addChild(label);
  expect(textsOf(label)).toEqual(['runs']);
});
