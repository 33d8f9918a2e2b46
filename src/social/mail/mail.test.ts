/*
 * Tests the mail box from the choice of a row up to play against a server. The first tests need
 * only a function and a single row; the later ones enter the game, tap what a player would tap and
 * wait until the answers have changed the manager's mails. These begin by waiting for four mails
 * in the system tab, and their steps build on each other, so the order within a test matters.
 */
import { expect, test } from 'vitest';
import { ActivityIconConst } from '#city/ActivityIconConst';
import { allAnswered } from '#core/app/openScreen';
import { SocketProxy } from '#core/net/SocketProxy';
import { parseMarkup, stage } from '#engine';
import { BagManager } from '#items/BagManager';
import { C_WRITE_GUILD_MAIL, MailState, MailType } from '#protocol';
import { buttonLabelled, shownIn } from '#testing/find';
import { until } from '#testing/game';
import { enterHud, settle } from '#testing/hud';
import { watchNotices } from '#testing/notices';
import { expectServerAgrees, sendGm } from '#testing/property';
import { activityIcon, takeRewards } from '#testing/rewards';
import { screenshot, tap } from '#testing/screen';
import { textsOf } from '#testing/watch';
import { ThingTipManager } from '#ui/base/ThingTipManager';
import { OpenLinkUtil } from '#ui/util/OpenLinkUtil';
import { Label } from '#ui/widgets/Label';
import { MailContentSubView } from './MailContentSubView';
import { MailItem } from './MailItem';
import { MailManager } from './MailManager';
import { MailVo } from './MailVo';
import { selectedRow } from './selectedRow';

/**
 * Milliseconds, so two minutes for a test that plays through the game.
 */
const SLOW = 120_000;
const SWORD = 154001;
const manager = () => MailManager.getInstance();
/**
 * Looked up afresh at each call, because the manager replaces its list when mail comes or goes and
 * a kept array would be out of date.
 */
const mails = (type: MailType = MailType.System) => manager().getMailListByType(type);
const mailCalled = (title: string) => [...mails(), ...mails(MailType.Legion)].find((mail) => mail.title === title);
const hasDot = () => ThingTipManager.getInstance().getFlagValue(ActivityIconConst.SORT_ID_MAIL) === 1;
/**
 * The title is the first text in the content view, as its label is added before the others.
 */
const opened = () => textsOf(shownIn(stage, MailContentSubView)[0])[0];

async function press(label: string): Promise<void> {
  tap(buttonLabelled(stage, label));
  await settle();
}

async function tapMail(title: string): Promise<void> {
  const row = shownIn(stage, MailItem).find(({ data }) => data.title === title);
  tap(row ?? stage);
  // The state turns only when the server has answered the read request, so this waits for the
  // whole round trip.
  await until(() => mailCalled(title)?.isRead);
  await settle();
}

// The columns are the ids in the list, the selected id, its former row and the row expected. In
// the third case 9 is not in the list, so row 3 is cut to the last one, 2 - 1 = 1; in the last,
// row -1 is raised to 0.
test.each([
  ['follows its mail', [3, 1, 2], 2, 0, 2],
  ['stays in its row when the mail has gone', [1, 3, 4], 2, 1, 1],
  ['moves to the last row of a shorter list', [1, 2], 9, 3, 1],
  ['starts with the first', [1, 2], -1, -1, 0],
])('the selection %s', (_, ids, selectedId, row, expected) => {
  const list = ids.map((id) => ({ id }));
  expect(selectedRow(list, selectedId, row)).toBe(expected);
});

test('the longest title that a player can write keeps to its line', () => {
  const row = new MailItem();
  // Eleven characters, of which nine fit into a width of 216 at size 24. The leading `<` must come
  // through the escaping as a plain character.
  row.data = Object.assign(new MailVo(), { title: '<今晚八點攻打虎牢關了' });
  expect(textsOf(row)[0]).toBe('<今晚八點攻打虎牢...');
});

test('mail is read, claimed with and without room, and deleted', { timeout: SLOW }, async () => {
  const player = await enterHud();
  const notices = watchNotices();
  await until(() => mails().length === 4);
  expect(hasDot()).toBe(true);
  tap(activityIcon(ActivityIconConst.SORT_ID_MAIL));
  // Opening the window selects the first row, and showing a mail is enough to have it read.
  await until(() => mails()[0].state === MailState.READ);
  await settle();
  await screenshot('mail-new');
  await press('領取');
  await takeRewards();
  expect([mails()[0].state, notices()]).toEqual([MailState.CLAIMED, []]);
  await press('全部領取');
  await takeRewards();
  // Nothing is left to claim, so the panel answers with a notice of its own and sends no request.
  await press('全部領取');
  expect(notices()).toEqual(['沒有可領取的附件']);
  await tapMail('維護公告');
  await screenshot('mail-long');
  // The second tap of a double one comes when the next mail is open already.
  const button = buttonLabelled(stage, '刪除');
  tap(button);
  await until(() => !mailCalled('維護公告'));
  // The same button now stands for the next mail, and must ignore the tap because the content view
  // has not settled yet.
  tap(button);
  // Waits for any answer still on its way, so that a second deletion would show in the count
  // below.
  await allAnswered();
  expect([opened(), mails().length]).toEqual(['維護補償', 3]);
  await press('刪除已讀');
  // A claimed mail counts as read, so nothing holds the remaining three back.
  await until(() => mails().length === 0);
  await settle();
  await screenshot('mail-none');

  const { capacity, items } = BagManager.getInstance();
  // Fills the free places, so that the claim below finds no room: with 50 places and 3 taken it
  // would ask for 47.
  sendGm(`add item ${SWORD} ${capacity - items.size}`);
  sendGm('send mail 1');
  sendGm('send mail 2');
  await until(() => mails().length === 2);
  await settle();
  // Reading the notices also empties them, so the check further down sees only those that come
  // from here on.
  notices();
  await press('全部領取');
  // One mail is claimed although the bag is full. The controller learns this from the list it asks
  // for after the refusal.
  await until(() => mailCalled('戰報：虎牢關')?.state === MailState.CLAIMED);
  await press('刪除已讀');
  await until(() => mails().length === 1);
  expect(notices()).toEqual(['背包已滿，請先整理背包', '附件未領取的郵件不會被刪除']);
  // The mail that kept its attachments is the one left, and the window has moved to it.
  expect([opened(), mails()[0].canClaim]).toEqual(['每日補給', true]);
  await expectServerAgrees(player, () => mails().map(({ id, state }) => [id, state]));
});

test('guild mail has its own tab, and shows what a player wrote as it is', { timeout: SLOW }, async () => {
  await enterHud();
  await until(() => mails().length === 4);
  // Combines tags, a `{1}` placeholder and `$&`, which `String.replace` would expand in a
  // replacement text; all must appear as written.
  const hostile = { title: '<a>{1}$&</a>', content: '<a href="event:x">a</a><img src="bgSkin_json.bg_1_png">{1}$&' };
  SocketProxy.getInstance().send(C_WRITE_GUILD_MAIL.of(hostile));
  await until(() => mails(MailType.Legion).length === 3);
  OpenLinkUtil.open(OpenLinkUtil.CODE_MAIL_LEGION);
  // No tap is needed: the link opens the guild tab, where the newest mail is first and so gets
  // selected.
  await until(() => mailCalled(hostile.title)?.isRead);
  await settle();
  await screenshot('mail-guild');
  const [content] = shownIn(stage, MailContentSubView);
  expect(textsOf(content)).toEqual(expect.arrayContaining([hostile.title, hostile.content]));
  const runs = shownIn(content, Label).flatMap(({ htmlText }) => parseMarkup(htmlText));
  // Runs with neither picture nor link give an empty array, which `flatMap` drops, so anything
  // left over would be markup that took effect.
  expect(runs.flatMap(({ picture, style }) => picture ?? style.link ?? [])).toEqual([]);
  // The system's first mail was not shown, and so not read.
  expect(mails()[0].isRead).toBe(false);
  await tapMail('今晚攻城');
  // Another tab selects the same row.
  await press('系統');
  // The guild mail tapped before was in row 1, so the system tab opens its own second mail.
  await until(() => mails()[1].isRead);
  expect(opened()).toBe('戰報：虎牢關');
  // All guild mail is dealt with, but the icon keeps its dot for what is still pending in the
  // system tab.
  expect([manager().checkTabBubble(MailType.Legion), hasDot()]).toEqual([false, true]);
});
