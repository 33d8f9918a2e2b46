/*
 * Tests the palace at two levels. The first test feeds made-up server messages straight to
 * RoyalPalaceManager and checks its flags and events. The other two play through the real panels,
 * once as the king and once as a member of another guild, and take screenshots on the way. Their
 * steps build on each other: money, notices and choices carry over from one panel to the next, so
 * the order matters.
 */
import { expect, test } from 'vitest';
import { ActivityIconConst } from '#city/ActivityIconConst';
import { RoleManager } from '#core/role/RoleManager';
import { type Box, stage } from '#engine';
import { FunctionOpenConst } from '#guide/FunctionOpenConst';
import { FunctionOpenManager } from '#guide/FunctionOpenManager';
import { ShowRewardPropPanel } from '#items/shared/ShowRewardPropPanel';
import { M_ROYAL_PALACE_INFO } from '#protocol';
import { GuildManager } from '#social/GuildManager';
import { enterCountryMap } from '#testing/countryWar';
import { isShown, playUntil, press, type ViewClass } from '#testing/dungeons';
import { buttonLabelled, buttonPictured, shownIn } from '#testing/find';
import { loadSampleContent } from '#testing/game';
import { firstShown } from '#testing/generals';
import { hudIcon } from '#testing/hud';
import { watchNotices } from '#testing/notices';
import { expectServerAgrees, sendGm } from '#testing/property';
import { screenshot } from '#testing/screen';
import { recordEvents, textsOf } from '#testing/watch';
import { ThingTipIcon } from '#ui/base/ThingTipIcon';
import { CheckBox } from '#ui/widgets/CheckBox';
import { MeleeEnterConst } from '../../melee/enter/MeleeEnterConst';
import { MeleeEnterManager } from '../../melee/enter/MeleeEnterManager';
import { RoyalPalaceManager } from '../RoyalPalaceManager';
import { RoyalPalaceEnemyPanel } from './enemy/RoyalPalaceEnemyPanel';
import { RoyalPalaceGuildItem } from './enemy/RoyalPalaceGuildItem';
import { RoyalPalaceGuildPanel } from './enemy/RoyalPalaceGuildPanel';
import { RoyalPalacePanel } from './RoyalPalacePanel';
import { RoyalPalaceWorshipPanel } from './RoyalPalaceWorshipPanel';
import { RoyalPalaceChooseCityItem } from './sacrifice/RoyalPalaceChooseCityItem';
import { RoyalPalaceChooseCityPanel } from './sacrifice/RoyalPalaceChooseCityPanel';
import { RoyalPalaceSacrificePanel } from './sacrifice/RoyalPalaceSacrificePanel';
import { RoyalPalaceShopItem } from './shop/RoyalPalaceShopItem';
import { RoyalPalaceShopPanel } from './shop/RoyalPalaceShopPanel';

const palace = () => RoyalPalaceManager.getInstance();
const icon = () => hudIcon(ActivityIconConst.ICON_WAR_ROYAL_PALACE);
/**
 * A dot is any ThingTipIcon shown inside the box, so this works for the HUD icon as well as for a
 * panel.
 */
const hasDot = (box: Box) => shownIn(box, ThingTipIcon).length > 0;
const notes = () => RoleManager.getInstance().roleInfo.royalMoney ?? 0;
const isWorldFlagged = () => MeleeEnterManager.getInstance().getFlagValue(MeleeEnterConst.WAR) === 1;

const pressIn = (panel: ViewClass, picture: string) => press(buttonPictured(firstShown(panel), picture));
const pressOk = () => press(buttonLabelled(stage, '確定'));
/**
 * The type asks for a public close() as well as a Box, so a panel without one is refused at
 * compile time.
 */
const close = (panel: new (...args: never[]) => { close(): void } & Box) => firstShown(panel).close();

/**
 * The reward popup comes only after the answer to the claim, so it is awaited before it is closed.
 */
async function closeRewards(): Promise<void> {
  await playUntil(() => isShown(ShowRewardPropPanel));
  close(ShowRewardPropPanel);
}

test('what waits in the palace, by the word of the server, the player’s guild and the open function', async () => {
  await loadSampleContent();
  const manager = palace();
  // The manager judges each message against these two ids: kingId '5' makes the player the king,
  // guildId '77' makes his guild the king's guild.
  RoleManager.getInstance().roleInfo.playerID = '5';
  GuildManager.getInstance().guildId = '77';
  const isOpen = FunctionOpenManager.getInstance().getFunctionOpenVo(FunctionOpenConst.FUNOPEN_COUNTRY_WAR);
  if (!isOpen) throw new Error('The function is missing');
  isOpen.isOpened = true;
  const events = recordEvents(
    [RoyalPalaceManager.EVENT_GUILD_ENEMY_UPDATE, RoyalPalaceManager.EVENT_INFO_UPDATE],
    manager,
  );
  // Sends one message and returns whether an award waits, whether the world icon is flagged and
  // how many events came. The defaults describe a stranger who has already worshipped, so each
  // case names only what differs.
  const tell = (info: object) => {
    manager.parseRoyalPalaceInfoMsg(M_ROYAL_PALACE_INFO.of({ kingId: '6', guildId: '78', worshipState: 1, ...info }));
    // The splice empties the record, so each count covers its own message only.
    return [manager.hasAward, isWorldFlagged(), events.splice(0).length];
  };
  // An award waits while worship is open, while the king's guild has not claimed its daily reward,
  // or while the king has no enemy named. The last case names guild 79, which ends the award and
  // adds the enemy event to the usual one, hence 2.
  expect([
    tell({}), // Nothing for a stranger; the first word always tells of the enemy.
    tell({ worshipState: 0 }),
    tell({ guildId: '77' }),
    tell({ guildId: '77', dailyState: 1 }),
    tell({ kingId: '5' }),
    tell({ kingId: '5', enemyId: '79' }),
  ]).toEqual([
    [false, false, 2],
    [true, true, 1],
    [true, true, 1],
    [false, false, 1],
    [true, true, 1],
    [false, false, 2],
  ]);
  expect([manager.isEnemy('79'), manager.isEnemy('78')]).toEqual([true, false]);
  isOpen.isOpened = false;
  // Unclaimed worship raised both flags before; with the function closed it raises neither. The
  // message names no enemy, so guild 79 is dropped and two events come again.
  expect(tell({ worshipState: 0 })).toEqual([false, false, 2]);
  // With no enemy named, the id '0' must not pass for one.
  expect(manager.isEnemy('0')).toBe(false);
});

test('the king claims, worships, names an enemy, buys and sacrifices', { timeout: 400_000 }, async () => {
  const player = await enterCountryMap();
  // Each call hands over the notices since the last call and forgets them. A bare said() therefore
  // throws away what was heard so far.
  const said = watchNotices();
  expect([hasDot(icon()), isWorldFlagged()]).toEqual([true, true]);
  await press(icon());
  await screenshot('palace');
  // The later sums are all taken from this amount until the shop is reached.
  const before = notes();
  await pressIn(RoyalPalacePanel, 'daily');
  await closeRewards();
  // The second claim brings a notice and no money, so the gain stays at 300.
  await pressIn(RoyalPalacePanel, 'daily');
  expect([notes() - before, said()]).toEqual([300, ['今日的獎勵已經領取']]);

  // The longer name is needed to tell the button's picture from others that contain the word
  // "worship".
  await pressIn(RoyalPalacePanel, 'Skin_json.worship');
  await screenshot('palace-worship');
  await press(buttonLabelled(stage, '受拜'));
  await closeRewards();
  await screenshot('palace-worshipped');
  // Still counted from before the daily claim: 300 from that and 50 from worship. The button's
  // label is gone once worship is received.
  expect([notes() - before, textsOf(firstShown(RoyalPalaceWorshipPanel)).includes('受拜')]).toEqual([350, false]);
  close(RoyalPalaceWorshipPanel);

  // The dot is still there because the king has not yet looked at the enemy panel; opening it is
  // enough to clear the dot, though no enemy is named.
  expect(hasDot(icon())).toBe(true);
  await pressIn(RoyalPalacePanel, 'enemy');
  expect([hasDot(icon()), shownIn(firstShown(RoyalPalacePanel), ThingTipIcon)]).toEqual([false, []]);
  await screenshot('palace-enemy');
  await pressIn(RoyalPalaceEnemyPanel, 'choose');
  // Confirming without a tick must ask for a choice and leave the panel open, since the rows are
  // used next.
  await press(firstShown(RoyalPalaceGuildPanel).confirmButton);
  expect(said()).toEqual(['請先選擇一個軍團']);
  const rows = shownIn(stage, RoyalPalaceGuildItem);
  // Ticks the first row and then the second; the second tick has to clear the first, so only index
  // 1 remains selected.
  for (const row of rows.slice(0, 2)) await press(firstShown(CheckBox, row));
  expect(rows.map(({ select }) => select)).toEqual(rows.map((_, index) => index === 1));
  await screenshot('palace-guilds');
  const { guildId } = rows[1].data;
  await press(firstShown(RoyalPalaceGuildPanel).confirmButton);
  await pressOk();
  // The guild panel closes at once, but the enemy is known only when the server's word has come.
  await playUntil(() => palace().hasEnemy);
  expect([palace().isEnemy(guildId), isShown(RoyalPalaceGuildPanel)]).toEqual([true, false]);
  await pressIn(RoyalPalaceEnemyPanel, 'choose');
  expect([said(), isShown(RoyalPalaceGuildPanel)]).toEqual([['敵對軍團已經指定，不能更改'], false]);
  await screenshot('palace-enemy-named');
  close(RoyalPalaceEnemyPanel);

  await pressIn(RoyalPalacePanel, 'shop');
  await screenshot('palace-shop');
  // Goods with a single purchase left are sold out by one press, which must also hide the button.
  const single = shownIn(stage, RoyalPalaceShopItem).find(({ data }) => data?.canBuyCount === 1);
  const price = single?.data?.price ?? 0;
  const rich = notes();
  // If no such goods are found, the stage is pressed instead, and the undefined visible fails the
  // comparison with false below.
  await press(single?.buyButton ?? stage);
  expect([rich - notes(), single?.buyButton.visible]).toEqual([price, false]);
  await pressIn(RoyalPalaceShopPanel, 'refresh');
  await screenshot('palace-shop-refreshed');
  const { roleInfo } = RoleManager.getInstance();
  const left = roleInfo.royalMoney;
  said();
  // Only the client's purse is emptied, enough for the shop to refuse with the missing amount. The
  // true amount is put back afterwards, so the rest of the test goes on with it.
  roleInfo.royalMoney = 0;
  await press(firstShown(RoyalPalaceShopItem).buyButton);
  expect(said()).toEqual([expect.stringMatching(/^皇城銀票不足，還差\d+$/)]);
  roleInfo.royalMoney = left;
  close(RoyalPalaceShopPanel);

  await pressIn(RoyalPalacePanel, 'sacrifice');
  // Nothing is chosen yet, so this press leads to no question, and the choice of cities can be
  // opened next.
  await pressIn(RoyalPalaceSacrificePanel, 'offer');
  await pressIn(RoyalPalaceSacrificePanel, 'choose');
  const cards = shownIn(stage, RoyalPalaceChooseCityItem);
  // Two cities are chosen and the first is given up again, which leaves cards[1] alone. The
  // button's label turns from 選擇 to 取消 on a chosen card.
  for (const card of cards.slice(0, 2)) await press(buttonLabelled(card, '選擇'));
  await press(buttonLabelled(cards[0], '取消'));
  await screenshot('palace-cities');
  // Closed without confirming: the choice is kept in the manager, so the sacrifice panel can still
  // offer it.
  close(RoyalPalaceChooseCityPanel);
  await screenshot('palace-sacrifice');
  await pressIn(RoyalPalaceSacrificePanel, 'offer');
  await screenshot('palace-sacrifice-question');
  await pressOk();
  await playUntil(() => palace().isSacrificed);
  // A second offer on the same day is only answered with a notice, which the next line discards.
  await pressIn(RoyalPalaceSacrificePanel, 'offer');
  said();
  await expectServerAgrees(player, () => {
    const { kingId, enemyGuildId, dailyState, worshipState, sacrificeList, isSacrificed, season } = palace();
    return { kingId, enemyGuildId, dailyState, worshipState, sacrificeList, isSacrificed, season };
  });
  expect(palace().sacrificeList).toEqual([cards[1].data.cityId]);
});

test('a member of another guild may worship, and sees what the king has decided', { timeout: 400_000 }, async () => {
  await enterCountryMap();
  const said = watchNotices();
  sendGm('royal king 0');
  // The command takes the crown from the player on the server; the panel may be opened only once
  // the client knows it.
  await playUntil(() => !palace().isKing);
  said();
  await press(icon());
  await screenshot('palace-stranger');
  // One dot is left for a stranger, that of worship: the daily reward and the enemy are no
  // business of his.
  expect(shownIn(firstShown(RoyalPalacePanel), ThingTipIcon)).toHaveLength(1);
  await pressIn(RoyalPalacePanel, 'daily');
  expect(said()).toEqual(['只有國王的軍團成員可以領取']);
  // buttonPictured throws when it finds no such button, so the throw proves that a stranger is not
  // offered the sacrifice.
  expect(() => buttonPictured(firstShown(RoyalPalacePanel), 'sacrifice')).toThrow();
  await pressIn(RoyalPalacePanel, 'enemy');
  expect(() => buttonPictured(firstShown(RoyalPalaceEnemyPanel), 'choose')).toThrow();
  close(RoyalPalaceEnemyPanel);
  await pressIn(RoyalPalacePanel, 'Skin_json.worship');
  // A subject's button reads 朝拜, where the king's reads 受拜.
  await press(buttonLabelled(stage, '朝拜'));
  await closeRewards();
  // Worship was the last thing waiting, so the dot on the icon and the flag of the world go out
  // together.
  expect([palace().worshipHasAward, hasDot(icon()), isWorldFlagged()]).toEqual([false, false, false]);
});
