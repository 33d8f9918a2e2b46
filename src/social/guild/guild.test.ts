/*
 * Plays guild life through the screens: a leader who ends up leaving, a player who joins and
 * founds, and a guide that leads to the building. Each test enters the HUD for itself, and within
 * a test each step builds on the state the one before it left. Taps and typed text drive the
 * client, sendGm and the server clock change things from outside, and the checks read both
 * GuildManager and the texts on the stage. The two long tests end by comparing the client with the
 * server.
 */
import { expect, test } from 'vitest';
import { MainCityBuildId } from '#city/mainCity/MainCityConst';
import { EventName } from '#core/app/EventName';
import { RoleManager } from '#core/role/RoleManager';
import { clock, stage } from '#engine';
import { FunctionOpenConst } from '#guide/FunctionOpenConst';
import { GuideManager } from '#guide/GuideManager';
import { GuildConst } from '#protocol';
import { pressBuilding } from '#testing/dungeons';
import { buttonLabelled, shownIn } from '#testing/find';
import { until } from '#testing/game';
import { enterHud, settle } from '#testing/hud';
import { expectServerAgrees, sendGm } from '#testing/property';
import { screenshot, tap } from '#testing/screen';
import { recordData, recordEvents, textsOf } from '#testing/watch';
import { OpenLinkUtil } from '#ui/util/OpenLinkUtil';
import { EditableText } from '#ui/widgets/EditableText';
import { Label } from '#ui/widgets/Label';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { ZorBubbleIcon } from '#ui/widgets/ZorBubbleIcon';
import { GuildManager } from '../GuildManager';
import { GuildListItem } from './list/GuildListItem';
import { GuildMainView, GuildPage } from './main/GuildMainView';
import { GuildMemberItem } from './main/GuildMemberItem';

const SLOW = 120_000;
const manager = () => GuildManager.getInstance();
/**
 * A part of a shown text is enough, so a phrase can be found inside a longer label.
 */
const says = (text: string) => textsOf().some((shown) => shown.includes(text));

/**
 * Waits for each label before tapping it, since a page or dialog may open only after the server's
 * answer. The pause afterwards lets the next screen come up, so several labels in one call walk
 * through several screens.
 */
async function press(...labels: string[]): Promise<void> {
  for (const label of labels) {
    await until(() => shownIn(stage, Label).some(({ text }) => text === label));
    tap(buttonLabelled(stage, label));
    await settle(700);
  }
}

/**
 * Fills the last inputs on the stage, in order: two texts go to the last two inputs, whatever
 * inputs come before them. CHANGE is emitted by hand, so that listeners hear of the text as they
 * would of typing.
 */
function type(...texts: string[]): void {
  const inputs = shownIn(stage, EditableText).slice(-texts.length);
  for (const [index, input] of inputs.entries()) {
    input.text = texts[index];
    input.emit(EditableText.CHANGE);
  }
}

/** Taps a member and then an entry of his menu. */
async function chooseFor(name: string, ...labels: string[]): Promise<void> {
  const row = shownIn(stage, GuildMemberItem).find(({ data }) => data.playerName === name);
  if (!row) throw new Error(`No member is called ${name}`);
  tap(row);
  await press(...labels);
}
const memberNamed = (name: string) => manager().memberList.find(({ playerName }) => playerName === name);

/**
 * Goes in by the city building, as a player does, and not by a jump code.
 */
async function openGuild(): Promise<void> {
  await pressBuilding(MainCityBuildId.Guild);
  await settle();
}

test('a leader runs his guild, hands it over and quits', { timeout: SLOW }, async () => {
  const player = await enterHud();
  await openGuild();
  await press('入團申請', '同意');
  await until(() => manager().applyList.length === 1);
  // The accepted applicant is already counted here; the one left on the list is refused next.
  expect(manager().guildVo?.memberNumNow).toBe(9);
  await press('全部拒絕');
  await until(() => manager().applyList.length === 0);
  tap({ x: 20, y: 400 });
  await settle();

  await chooseFor('銅雀春深', '委任');
  await until(() => memberNamed('銅雀春深')?.guildJob === GuildConst.JOB_FU_MASTER);
  await chooseFor('烏江夜渡', '逐出軍團', '確定');
  await until(() => !memberNamed('烏江夜渡'));
  await settle();
  // Nine members less the expelled one make 8, of 12 places.
  expect(says('成員：8/12')).toBe(true);

  tap(shownIn(stage, Label).find(({ text }) => text.startsWith('公告：')) ?? stage);
  await settle();
  // The notice holds markup, a placeholder and $&, which String.replace would expand to the
  // matched text. All of it must come back on the screen letter for letter.
  type('<a href="event:x">點我</a>{1}$&');
  await press('發布');
  await until(() => says('公告：<a href="event:x">點我</a>{1}$&'));
  await press('升級');
  expect(says('花費軍團資金50000升級軍團？\n成員上限提升至16，軍團科技提升至4。')).toBe(true);
  await press('確定');
  await until(() => manager().guildLevel === 4);
  await screenshot('guild-after-level-up');

  await press('郵件');
  type('攻城', '今晚八點集合');
  // Recording starts before the taps, or the first letter would be missed.
  const letters = recordEvents([GuildManager.SEND_MAIL], manager());
  // A double tap sends one letter.
  for (const button of Array(2).fill(buttonLabelled(stage, '發送'))) tap(button);
  await until(() => says('軍團郵件已發送'));
  expect(letters).toHaveLength(1);

  await press('招募');
  await until(() => manager().applyList.length === 1);
  // The leader cannot disband while others are in the guild. He therefore hands it over first, and
  // quits below as a plain member.
  await press('解散軍團');
  expect(says('軍團還有其他成員')).toBe(true);
  await press('成員');
  await chooseFor('赤壁東風', '禪讓', '確定');
  await until(() => manager().guildJob === GuildConst.JOB_MEMBER);
  await settle();
  await press('退出軍團', '確定');
  await until(() => !manager().hasGuild);
  // Leaving must clear the guild, the member list and the flag together, so that nothing of the
  // old guild stays behind.
  expect([manager().guildVo, manager().memberList, manager().isFlag]).toEqual([undefined, [], false]);
  await expectServerAgrees(player);
});

test('a player without a guild is invited, applies, withdraws and founds his own', { timeout: SLOW }, async () => {
  const player = await enterHud('new~steps0-20~level19');
  sendGm('set gold 700');
  // The bubble is kept in a variable, so that its removal from the stage can be checked after the
  // invitation is accepted.
  const [bubble] = shownIn(stage, ZorBubbleIcon);
  await screenshot('guild-bubble');
  tap(bubble);
  await settle();
  await press('同意');
  await until(() => manager().guildVo?.guildName === '青州兵團');
  await settle();
  expect([bubble.onStage, manager().inviteList]).toEqual([false, []]);

  sendGm('guild leave');
  await until(() => !manager().hasGuild);
  await openGuild();
  const [first] = shownIn(stage, GuildListItem);
  tap(buttonLabelled(first, '申請加入'));
  await until(() => manager().hasAppliedTo(first.data.guildId));
  // Six seconds on the server's clock are enough for this guild to accept. The main view then has
  // to open by itself and the list with its first row has to go.
  await player.control({ do: 'advanceClock', seconds: 6 });
  await until(() => shownIn(stage, GuildMainView).length > 0);
  expect([manager().guildVo?.guildName, first.onStage]).toEqual(['天策府', false]);

  sendGm('guild leave');
  await until(() => !manager().hasGuild);
  // Losing the guild from outside must close its main view too.
  expect(shownIn(stage, GuildMainView)).toEqual([]);
  await openGuild();
  // The first row is skipped, as that guild accepts applicants. The second leaves the application
  // open, which the withdrawal needs, and the third is full.
  const [, silent, full] = shownIn(stage, GuildListItem);
  tap(buttonLabelled(silent, '申請加入'));
  await until(() => manager().hasAppliedTo(silent.data.guildId));
  // The second tap of a double one does not withdraw it.
  tap(buttonLabelled(silent, '撤回申請'));
  tap(buttonLabelled(full, '申請加入'));
  await until(() => says('該軍團成員已滿'));
  // The application is still there after the notice about the full guild, so the early tap on the
  // withdraw button had no effect. After the pause the same button works.
  expect(manager().hasAppliedTo(silent.data.guildId)).toBe(true);
  await settle();
  tap(buttonLabelled(silent, '撤回申請'));
  await until(() => !manager().hasAppliedTo(silent.data.guildId));
  expect([says('已撤回申請'), textsOf(silent).at(-1)]).toEqual([true, '申請加入']);

  await press('創建軍團');
  type('桃園結義');
  tap({ x: 690, y: 350 });
  await settle();
  tap(buttonLabelled(stage, '創建軍團'));
  await until(() => manager().guildVo);
  await settle();
  expect(manager().guildVo).toMatchObject({ guildName: '桃園結義', country: 2, memberNumNow: 1 });
  // The player was given 700 at the start, so founding took 500.
  expect(RoleManager.getInstance().roleInfo.goldCoin).toBe(200);
  await expectServerAgrees(player);
  await screenshot('guild-founded');
});

test('its guide leads to the building; the pages have jump codes, and a member has no mail page', {
  timeout: SLOW,
}, async () => {
  await enterHud();
  const guide = GuideManager.getInstance();
  const steps = recordData(EventName.SHOW_GUIDE);
  // The guide is started by setting its id; 0 stands in when no guide is found.
  guide.nomalGuideId = guide.getGuideNoamlVoByFunId(FunctionOpenConst.FUNOPEN_GUILD)?.id ?? 0;
  // Each poll moves the client clock on by 100, since the step appears only as time passes. The
  // poll ends with the first recorded step.
  await until(() => {
    clock.advance(100);
    return steps[0];
  });
  await settle();
  const page = () => shownIn(stage, GuildMainView)[0]?.gBtnState;
  // The step's own measurement comes first, then its fixed rectangle, and the stage only if it has
  // neither.
  tap(steps[0]?.measure?.() ?? steps[0]?.rect ?? stage);
  await settle();
  // The guide's id is back at 0, so the tap both finished the guide and opened the members' page.
  expect([guide.nomalGuideId, page()]).toEqual([0, GuildPage.MEMBERS]);

  OpenLinkUtil.open(OpenLinkUtil.CODE_1904);
  expect(page()).toBe(GuildPage.MAIL);
  sendGm('guild post 2');
  // The loss of rank moves the player off the mail page while it is open. The jump code tried
  // again below must leave him on the members' page.
  await until(() => page() === GuildPage.MEMBERS);
  OpenLinkUtil.open(OpenLinkUtil.CODE_1904);
  expect([page(), says('退出軍團'), shownIn(stage, SimpleButton).some(({ label }) => label === '郵件')]).toEqual([
    GuildPage.MEMBERS,
    true,
    false,
  ]);
  await screenshot('guild-as-member');
  const declarations = recordData(EventName.OPNE_GUILD_DECLARE_PANEL);
  tap(shownIn(stage, Label).find(({ text }) => text.startsWith('宣戰：')) ?? stage);
  // The event is recorded as soon as the tap returns, so there is no wait here.
  expect(declarations).toHaveLength(1);
});
