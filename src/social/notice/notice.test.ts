/*
 * Follows server notices from the incoming message to the places where a player sees them. The
 * first test asks for sample notices in the full HUD, compares banner and system channel, then
 * taps links in the opened chat. The other two start from startNotices, which prepares a player of
 * level 40 and hands messages straight to the socket proxy, so that each notice can have its own
 * level range, place and end time. The tests move the engine clock by hand, because one banner run
 * takes 8000 ms.
 */
import { expect, test } from 'vitest';
import { GameManager } from '#core/app/GameManager';
import { SocketProxy } from '#core/net/SocketProxy';
import { RoleManager } from '#core/role/RoleManager';
import { clock, plainText, stage } from '#engine';
import { EquipTips } from '#items/tips/EquipTips';
import { HearsayLocation, M_SYSTEM_HEARSAY } from '#protocol';
import { shownIn } from '#testing/find';
import { loadSampleContent, until } from '#testing/game';
import { enterHud, settle } from '#testing/hud';
import { watchNotices } from '#testing/notices';
import { sendGm } from '#testing/property';
import { screenshot, tap } from '#testing/screen';
import { textsOf } from '#testing/watch';
import { Label } from '#ui/widgets/Label';
import { RichLabel } from '#ui/widgets/RichLabel';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { ChatConst } from '../chat/ChatConst';
import { ChatManager } from '../chat/ChatManager';
import { NoticeController } from './NoticeController';
import { NoticeView } from './NoticeView';

/**
 * A string, because NoticeVo turns targetId into one and compares it strictly with playerID.
 */
const SELF = '7';
const { CHAT, BANNER, BOTH } = HearsayLocation;
const systemLines = () => ChatManager.getInstance().getChannelData(ChatConst.SYSTEM);
const banners = () => shownIn(stage, NoticeView);

/** Taps a word that no picture follows in its line. */
function tapWord(label: RichLabel, word: string): void {
  // Searches line by line, so a word broken across two lines is found in neither and ends in the
  // error below.
  const line = label.lines.find(({ text }) => text.includes(word));
  if (!line) throw new Error(`No line says ${word}`);
  const { textWidth } = new Label(line.text.slice(line.text.indexOf(word))).set<Label>({ size: label.size });
  tap(label.localToStage(line.width - textWidth + 15, line.y + line.height / 2));
}

test('a notice runs through the banner, enters the chat, or does both; its links work there', async () => {
  await enterHud();
  sendGm('notice 1');
  await until(() => systemLines().length === 1);
  // Looked at only after the chat line has arrived, so the notice has been handled and an empty
  // list really means that it skipped the banner.
  expect(banners()).toEqual([]);
  sendGm('notice 2');
  await until(() => banners().length === 1);
  sendGm('notice 3');
  await until(() => systemLines().length === 2);
  clock.advance(4000);
  await screenshot('notice-banner');
  const text = plainText(systemLines()[0].content);
  expect(text).toMatch(
    /^(@01)?臥龍崗主與(@01)?\[2\]<SS>無雙在虎牢關連勝100場，獲得\[照夜\]，\[.+\]與\[.+\]居功至偉。申請入團$/,
  );
  // Two runs of 8000 ms end at 16000. 4000 + 11900 = 15900 is still within the second, and the
  // next 200 go past its end.
  clock.advance(11_900);
  expect(banners()).toHaveLength(1);
  clock.advance(200);
  expect(banners()).toEqual([]);

  const notices = watchNotices();
  const chatButton = shownIn(stage, SimpleButton).find(({ source }) => source.includes('main_chat'));
  tap(chatButton ?? stage);
  await settle();
  const line = () => shownIn(stage, RichLabel).findLast(({ text }) => text.includes('照夜'));
  tapWord(line() ?? new RichLabel(), '申請入團');
  tapWord(line() ?? new RichLabel(), '[照夜]');
  await settle();
  // The guild link ends in a refusal, as this player has a guild, and the item link opens the tips
  // of the item found among the line's params.
  expect([notices(), textsOf(shownIn(stage, EquipTips)[0])]).toEqual([
    ['您已有軍團'],
    expect.arrayContaining(['照夜']),
  ]);
  await screenshot('notice-item');
});

/** A player of level 40 and the way in which the server reaches him. */
async function startNotices() {
  await loadSampleContent();
  Object.assign(RoleManager.getInstance().roleInfo, { playerID: SELF, playerLvl: 40 });
  const controller = NoticeController.getInstance();
  controller.init();
  const hear = (fields: Parameters<typeof M_SYSTEM_HEARSAY.of>[0]) => {
    // These defaults let a player of level 40 hear the notice in both places. Fields given by a
    // test are spread last and win.
    const everyone = { channel: ChatConst.SYSTEM, location: BOTH, minLv: 1, maxLv: 99 };
    SocketProxy.getInstance().receiveMsgNow(M_SYSTEM_HEARSAY.MSG, M_SYSTEM_HEARSAY.of({ ...everyone, ...fields }));
  };
  return { controller, hear };
}

test('only a player of the right level hears of it, once he is in the world', async () => {
  const { controller, hear } = await startNotices();
  // Its level range and place would fit, so only the game start still to come keeps it out of the
  // final list.
  hear({ msg: 'too early' });
  controller.gameStartCallBack();
  // Both bounds are inclusive for level 40: 40-50 and 30-40 let him in, while 41-50 and 30-39 miss
  // him by one.
  for (const [minLv, maxLv] of [
    [40, 50],
    [30, 40],
    [41, 50],
    [30, 39],
  ])
    hear({ msg: `${minLv}-${maxLv}`, minLv, maxLv, location: CHAT });
  hear({ msg: 'nowhere', location: 0 });
  expect([systemLines().map(({ content }) => content), banners()]).toEqual([['40-50', '30-40'], []]);
});

test('the banner skips what is over by the time of its turn, unless it is about the player', async () => {
  const { controller, hear } = await startNotices();
  controller.gameStartCallBack();
  clock.advance(0);
  GameManager.getInstance().setServerTime(1000);
  // Five seconds after the server time set above, which is less than one banner run of eight.
  const soon = { location: BANNER, endTime: 1005 };
  hear({ ...soon, msg: 'first' });
  hear({ ...soon, msg: 'late' });
  hear({ ...soon, msg: 'own', targetId: SELF });
  // NoticeView puts an ideographic space before each text, and trim removes it as white space.
  const shown = () => textsOf(banners()[0]).map((text) => text.trim());
  expect(shown()).toEqual(['first']);
  // It is now about 1008, past the end at 1005, for both waiting notices. The one called late is
  // dropped, and own stays because its targetId is the player's id.
  clock.advance(8010);
  expect(shown()).toEqual(['own']);
  clock.advance(8010);
  expect(banners()).toEqual([]);
});
