/*
 * Follows one `MoneyLine` through its two modes: a price, which is coloured by what the player
 * owns, and a plain amount. The purse and the bag are changed on and off the stage, and the text
 * is compared with that of `HtmlUtil.condition`.
 */
import { expect, test } from 'vitest';
import { RoleManager } from '#core/role/RoleManager';
import { stage } from '#engine';
import { BagManager } from '#items/BagManager';
import { PropsVo } from '#items/PropsVo';
import { MoneyType } from '#protocol';
import { shownIn } from '#testing/find';
import { loadSampleContent } from '#testing/game';
import { expectNoLeftovers } from '#testing/leftovers';
import { HtmlUtil } from '../util/HtmlUtil';
import { Label } from './Label';
import { MoneyLine } from './MoneyLine';

const [GOLD, WINE] = [100001, 110001];

test('a price follows the purse and the bag, also through a time off the stage', async () => {
  await loadSampleContent();
  const role = RoleManager.getInstance().roleInfo;
  const line = new MoneyLine();
  const amount = () => shownIn(line, Label).at(-1)?.htmlText;
  line.setPrice(GOLD, 50);
  // Changed while the line is off the stage and hears nothing; `active` must catch up when it is
  // added.
  role.goldCoin = 50;
  stage.add(line);
  expect(amount()).toBe(HtmlUtil.condition(50, true));
  role.goldCoin = 49;
  expect(amount()).toBe(HtmlUtil.condition(50, false));

  line.setPrice(WINE, 2);
  BagManager.getInstance().items.set(1, new PropsVo(WINE, 2));
  BagManager.getInstance().emit(BagManager.BAG_INIT, false);
  expect(amount()).toBe(HtmlUtil.condition(2, true));

  // `setData` forgets the price, so the emptied purse must not redraw the 7.
  line.setData('', MoneyType.GOLD_COIN, '7');
  role.goldCoin = 0;
  expect(amount()).toBe('7');
  line.removeFromParent();
  await expectNoLeftovers(() => stage.add(line));
});
