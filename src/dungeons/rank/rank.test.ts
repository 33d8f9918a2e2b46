/*
 * Runs the shared ranking code against the devserver through a small manager and controller of its
 * own. The first test follows a request from the panel to the reply and on to the strip; the
 * second checks which award band is marked. Both drive the panels by emitting the manager's
 * events, as a dungeon's screen would.
 */
import { expect, test } from 'vitest';
import { allAnswered } from '#core/app/openScreen';
import { Image } from '#core/lib/Image';
import { SocketProxy } from '#core/net/SocketProxy';
import { RoleManager } from '#core/role/RoleManager';
import { resources, stage } from '#engine';
import { C_PLAYER_DUP_RANK, DupConst, M_PLAYER_DUP_RANK } from '#protocol';
import { shownIn } from '#testing/find';
import { firstShown } from '#testing/generals';
import { enterHud, settle } from '#testing/hud';
import { screenshot } from '#testing/screen';
import { textsOf } from '#testing/watch';
import { PropsGrid } from '#ui/widgets/PropsGrid';
import { DupRankAwardItem } from './DupRankAwardItem';
import { DupRankAwardPanel } from './DupRankAwardPanel';
import { DupRankedControllerBase } from './DupRankedControllerBase';
import { DupRankedManagerBase } from './DupRankedManagerBase';
import { DupRankPanel } from './DupRankPanel';
import { DupRankStrip } from './DupRankStrip';
import { DupShowRankItem } from './DupShowRankItem';
import { DupTuPoRankItem } from './DupTuPoRankItem';

/**
 * Rows of `TYPE_EXP` have no manager in `stageNameOf`, so this method is not asked and the stage
 * appears as its number.
 */
class Ladder extends DupRankedManagerBase {
  getStageName(): undefined {}
}

/** The devserver ranks every kind, so one without a screen for it serves. */
class LadderController extends DupRankedControllerBase {
  protected readonly dupType = DupConst.TYPE_EXP;
  readonly manager = new Ladder();
}

/**
 * The controller must be initialised before the tests emit, since its listeners are what open the
 * panels.
 */
async function enterLadder(): Promise<Ladder> {
  await enterHud();
  const controller = new LadderController();
  controller.init();
  return controller.manager;
}

test("the panel and the strip show the kind's ranking, and names as they were written", async () => {
  const ladder = await enterLadder();
  const strip = stage.add(new DupRankStrip(ladder), { y: 200 });
  // Before a reply the strip has its two captions and no visible line.
  expect([textsOf(strip), shownIn(strip, DupShowRankItem)]).toEqual([['未上榜', '通關排行'], []]);
  ladder.emit(Ladder.OPEN_RANK_PANEL);
  expect(textsOf(firstShown(DupRankPanel))).toContain('我的排名：暫未上榜');
  // Asks for a second kind while the first request is under way. The controller has to drop that
  // reply by its `dupType`, or the ladder would take over the wrong rows.
  SocketProxy.getInstance().send(C_PLAYER_DUP_RANK.of({ dupType: DupConst.TYPE_MONEY }));
  await allAnswered();
  await settle();
  await screenshot('dupRank');

  // The name holds angle brackets, which proves that the row does not read it as markup.
  expect(textsOf(shownIn(stage, DupTuPoRankItem).filter(({ data }) => data?.rank === 2)[0])).toEqual([
    '2',
    '<SS>無雙',
    '605',
    '388300',
  ]);
  // The player's rank is drawn in picture digits, so it adds no text here; the word for unranked
  // is gone.
  expect(textsOf(strip)).toEqual(['通關排行', '臥龍崗主', '<SS>無雙', '江東小霸王']);
  const own = ladder.rankList.filter(({ isSelf }) => isSelf);
  expect(own).toMatchObject([{ rank: ladder.myRank, playerName: RoleManager.getInstance().roleInfo.playerName }]);
  expect(textsOf(firstShown(DupRankPanel))).toContain(`我的排名：${ladder.myRank}`);

  const rankList = [
    { rank: 2, playerName: '乙' },
    { rank: 1, playerName: '甲' },
  ];
  // The rank of -1 must be clamped to 0, and the rows arrive in the wrong order. With two entries
  // the third line has to vanish.
  ladder.parseRankMsg(M_PLAYER_DUP_RANK.of({ rank: -1, rankList }));
  expect(textsOf(strip)).toEqual(['未上榜', '通關排行', '甲', '乙']);
  expect([...resources.missingPictures]).toEqual([]);
});

test("the award panel marks the player's band, and none while he is unranked", async () => {
  const ladder = await enterLadder();
  const items = (count: number) => Array.from({ length: count }, (_, index) => ({ tid: 130001 + index, num: 5 }));
  ladder.parseRankAwardData({
    1: { rank_msg: '第1名', min_rank: 1, max_rank: 1, award: items(6) },
    2: { rank_msg: '第2-3名', min_rank: 2, max_rank: 3, award: items(2) },
    3: { rank_msg: '第4-10名', min_rank: 4, max_rank: 10, award: items(1) },
  });
  const rows = () => shownIn(firstShown(DupRankAwardPanel), DupRankAwardItem);
  const isMarked = (row: DupRankAwardItem) =>
    shownIn(row, Image).some(({ source }) => source === 'itemSkin_json.item_select_1_png');
  // Sets the rank directly, without a reply, and opens the award panel again. That panel is a
  // singleton, so the same one is refilled for each rank.
  const markedAt = (myRank: number) => {
    ladder.myRank = myRank;
    ladder.emit(Ladder.OPEN_RANK_AWARD_PANEL);
    return rows()
      .filter(isMarked)
      .map(({ data }) => data.id);
  };
  // Ranks 0 and 11 lie outside the three bands, 10 is the last rank of the third, and 2 is the
  // first of the second.
  expect([0, 1, 11, 10, 2].map(markedAt)).toEqual([[], [1], [], [3], [2]]);
  await settle();
  await screenshot('dupRankAward');
  // Checks the x of the last cell in a row: six items end at 5 * 120 = 600, two at 120 and one at
  // 0.
  expect(
    rows()
      .map((row) => shownIn(row, PropsGrid).at(-1)?.x)
      .sort(),
  ).toEqual([0, 120, 600]);
});
