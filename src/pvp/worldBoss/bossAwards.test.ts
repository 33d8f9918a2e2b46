/*
 * Checks the parts around the boss fight: the award panel, the player menu of the ranking, the
 * result panel and the loading of the boss's template. Most steps feed a protocol message straight
 * into WorldBossManager and then emit the matching event, so that ranks and damage can be chosen
 * freely. What is expected is read from the texts and positions on the stage. The managers and the
 * menu are singletons that keep their state from one step to the next.
 */
import { expect, test, vi } from 'vitest';
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { RoleManager } from '#core/role/RoleManager';
import { clock, resources, stage } from '#engine';
import { MasterManager } from '#generals/data/MasterManager';
import { GuildConst, M_BOSS_HURT_RANK_LIST, M_CHALLENGE_WORLD_BOSS, M_GENERAL_CFG } from '#protocol';
import { FriendManager } from '#social/friends/FriendManager';
import { FriendVo } from '#social/friends/FriendVo';
import { GuildManager } from '#social/GuildManager';
import { playUntil, press } from '#testing/dungeons';
import { buttonLabelled, shownIn } from '#testing/find';
import { loadSampleContent } from '#testing/game';
import { firstShown } from '#testing/generals';
import { enterHud, settle } from '#testing/hud';
import { screenshot, tap } from '#testing/screen';
import { FIVE } from '#testing/selection';
import { recordEvents, textsOf } from '#testing/watch';
import { ZorDownMenu } from '#ui/menu/ZorDownMenu';
import { Label } from '#ui/widgets/Label';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { BossAwardItem } from './BossAwardItem';
import { HarmLine } from './HarmLine';
import { HarmRankAwardItem } from './HarmRankAwardItem';
import { HarmRankItem } from './HarmRankItem';
import { MasterHarmGrid } from './MasterHarmGrid';
import { WorldBossAwardPanel } from './WorldBossAwardPanel';
import { WorldBossConfigVo } from './WorldBossConfigVo';
import { WorldBossManager } from './WorldBossManager';
import { WorldBossPanel } from './WorldBossPanel';
import { WorldBossWinPanel } from './WorldBossWinPanel';

const bus = () => GameDispatcher.getInstance();
const manager = () => WorldBossManager.getInstance();

/**
 * Returns once the ranking has rows and the boss's template has arrived. Both come after the panel
 * has opened, and a test that went on earlier would meet a half-filled screen.
 */
async function openBoss(): Promise<void> {
  await enterHud();
  bus().emit(EventName.OPEN_WORLD_BOSS_PANEL);
  await playUntil(() => manager().rankList.length > 0 && manager().currentBoss?.detailVo);
}

test('the awards open on the boss, whatever tab was shown last; the footer tells the player his place', async () => {
  await openBoss();
  // This button has a picture and no label, so it is found by the picture.
  const awards = shownIn(firstShown(WorldBossPanel), SimpleButton).filter(
    ({ source }) => source === 'worldBossSkin_json.awards_png',
  )[0];
  // The first round leaves the panel on the ranking tab and closes it; the second must find the
  // boss tab in front again. It stays open after that, because the footer is read from it below.
  for (let opening = 0; opening < 2; opening++) {
    await press(awards);
    expect(shownIn(stage, BossAwardItem).map(({ data }) => data.feat)).toEqual(['挑戰獎勵', '最後一擊', '擊殺獎勵']);
    await screenshot('boss-awards');
    await press(buttonLabelled(stage, '傷害獎勵'));
    expect(shownIn(stage, BossAwardItem)).toEqual([]);
    expect(shownIn(stage, HarmRankAwardItem).map((row) => textsOf(row)[0])).toEqual(['第1名', '第2-3名', '第4-10名']);
    await screenshot('boss-rank-awards');
    if (opening === 0) firstShown(WorldBossAwardPanel).close();
  }
  const { playerID } = RoleManager.getInstance().roleInfo;
  // Puts a stranger in first place and `id` in second, then reads the last two texts of the panel,
  // which are the footer.
  const footer = (myHurt: number, id: string) => {
    manager().parseRankList(M_BOSS_HURT_RANK_LIST.of({ myHurt, rankList: [{ id: '7' }, { id }] }));
    bus().emit(EventName.UPDATE_BOSS_RANK);
    return textsOf(firstShown(WorldBossAwardPanel)).slice(-2);
  };
  // A damage of -1 is shown as 0, and an id that is not the player's leaves him unranked. With his
  // own id in second place the rank is 2.
  expect([footer(-1, '8'), footer(12_345, playerID)]).toEqual([
    ['我的傷害：0', '我的排名：未上榜'],
    ['我的傷害：12345', '我的排名：2'],
  ]);
  expect([...resources.missingPictures]).toEqual([]);
});

test("another player's row opens his menu, which never offers to remove him; the own row opens none", async () => {
  await openBoss();
  // Makes every player count as blacklisted. The menu must still show the entry for adding, not
  // one for removing.
  vi.spyOn(FriendManager.getInstance(), 'checkIsBlack').mockReturnValue(new FriendVo());
  const guild = GuildManager.getInstance();
  // The rival's id is odd and above 2^53, so it would change if it were turned into a number on
  // the way.
  const [rival, own] = ['9007199254750009', RoleManager.getInstance().roleInfo.playerID];
  manager().parseRankList(M_BOSS_HURT_RANK_LIST.of({ rankList: [{ id: own }, { id: rival, playerName: '甲' }] }));
  bus().emit(EventName.UPDATE_BOSS_RANK);
  // Taps a row and gives the entries of the menu, or an empty list if it did not open. The one
  // menu is shared, so it is taken off the stage before the next tap; otherwise an old menu would
  // pass for a new one.
  const menuOf = (place: number) => {
    tap(shownIn(stage, HarmRankItem)[place]);
    const entries = textsOf(ZorDownMenu.getInstance());
    const isOpen = ZorDownMenu.getInstance().onStage;
    ZorDownMenu.getInstance().removeFromParent();
    return isOpen ? entries : [];
  };
  expect(menuOf(0)).toEqual([]);
  const common = ['查看資訊', '加為好友', '加入黑名單', '私聊'];
  // The invitation needs both a guild and a sufficient post: a plain member of guild 5 lacks the
  // post, and the master with guild id 0 lacks the guild.
  for (const [guildId, job, more] of [
    ['5', GuildConst.JOB_FU_MASTER, ['邀請入團']],
    ['5', GuildConst.JOB_MEMBER, []],
    ['0', GuildConst.JOB_MASTER, []],
  ] as const) {
    Object.assign(guild, { guildId, guildJob: job });
    expect(menuOf(1)).toEqual([...common, ...more]);
  }
});

test('the result counts up within a second, and only then lets itself be closed', async () => {
  await enterHud();
  // Steps the clock frame by frame until the line reports its end, and gives the number of frames
  // with the first and last text. A total of 0 reports its end inside countUp, so the loop does
  // not run and both texts are undefined.
  const counted = (total: number) => {
    const line = stage.add(new HarmLine(300, 20, 'harm'));
    line.setTotal(total);
    const shown: string[] = [];
    let isDone = false;
    line.countUp(() => {
      isDone = true;
    });
    while (!isDone) {
      clock.advanceFrames(1);
      shown.push(textsOf(line)[0]);
    }
    line.removeFromParent();
    return [shown.length, shown[0], shown.at(-1)];
  };
  // The step grows with the total: 29 goes up by 1 and takes 29 frames, while 30 begins with 2 and
  // takes 15. 31 is no multiple of 2 and still has to end on exactly 31.
  expect([0, 29, 30, 31, 545_651].map(counted)).toEqual([
    [0, undefined, undefined],
    [29, '傷害1', '傷害29'],
    [15, '傷害2', '傷害30'],
    [15, '傷害2', '傷害31'],
    [29, '傷害18189', '傷害545651'],
  ]);

  // Opens the result for these generals and gives the x of each cell shown. An unknown general
  // leaves his place empty: of three places at 225, 365 and 505 the middle one is missing.
  const show = (...ids: number[]) => {
    // Five times 987,654,321 makes the total of 4,938,271,605, which no longer fits into 32 bits
    // and is long enough to try the width of the lines.
    const generalAttHurt = ids.map((genenralId) => ({ genenralId, attHurt: 987_654_321 }));
    manager().parseChallenge(M_CHALLENGE_WORLD_BOSS.of({ totalAttHurt: 4_938_271_605, generalAttHurt }));
    bus().emit(EventName.OPEN_BOSS_WIN_PANEL);
    return shownIn(stage, MasterHarmGrid).map(({ x }) => x);
  };
  // The second is not the player's.
  expect([show(FIVE[0], 999_999, FIVE[1]), show(FIVE[0]), show(...FIVE)]).toEqual([
    [225, 505],
    [365],
    [85, 225, 365, 505, 645],
  ]);
  const panel = firstShown(WorldBossWinPanel);
  const ends = recordEvents([EventName.FIGHT_RESULT_OVER, EventName.FIGHT_RESULT_PANEL_OVER]);
  // The numbers are still counting up, so this close must have no effect; the same call after the
  // wait closes the panel.
  panel.close();
  expect(panel.isPop).toBe(true);
  await settle(4000);
  await screenshot('boss-much-harm');
  // Each number keeps to one line, and out of the next general's.
  for (const line of shownIn(panel, HarmLine)) {
    const [label] = shownIn(line, Label);
    // A height equal to the font size means a single line of text.
    expect([label.height, label.textWidth <= line.width]).toEqual([label.size, true]);
  }
  panel.close();
  expect([panel.isPop, ends]).toEqual([false, []]);
});

test("the boss's template is asked for until its own answer comes, and not at all once it is known", async () => {
  await loadSampleContent();
  const roster = MasterManager.getInstance();
  const updates = recordEvents([EventName.UPDATE_WORLD_BOSS_PANEL]);
  const asked = recordEvents([MasterManager.GET_MASTER_CONFIG_ATTR_DATA], roster);
  // The keys are the last places of the bands, written out of order on purpose of the check below:
  // 1, 5 and 50 must give the bands 1, 2-5 and 6-50.
  const row = { boss_id: 190_001, rank_award: { 5: { tid: 1 }, 50: { tid: 2 }, 1: { tid: 3 } } };
  const boss = new WorldBossConfigVo().setData(1, row);
  // Plays the server's answer. The hit points equal the tid, so the value read later tells whose
  // template it is.
  const answer = (tid: number) => {
    const template = roster.templates.storeAttributes(M_GENERAL_CFG.of({ tid, baseTid: 1008, hp: tid }));
    if (template) roster.emit(MasterManager.GET_MASTER_CONFIG_ATTR_DATA_COPLETE, template);
  };
  // Every read of an unknown template asks once more, hence two requests after two reads.
  expect([boss.detailVo, boss.detailVo, asked.length]).toEqual([undefined, undefined, 2]);
  // An answer for another boss must neither fill this one nor cause an update. The read in the
  // next line is the third request.
  answer(190_002);
  expect([boss.detailVo, updates]).toEqual([undefined, []]);
  answer(190_001);
  // The repeated answer must not cause a second update.
  answer(190_001);
  const again = new WorldBossConfigVo().setData(1, row);
  expect([boss.detailVo?.enemy_hp, again.detailVo?.enemy_hp, updates.length]).toEqual([190_001, 190_001, 1]);
  // Still three: neither the reads after the answer nor the second object for the same boss has
  // asked again.
  expect(asked).toHaveLength(3);
  expect(boss.rankAwardList.map((band) => [band.getRankStr(), band.awardId])).toEqual([
    ['1', 3],
    ['2-5', 1],
    ['6-50', 2],
  ]);
});
