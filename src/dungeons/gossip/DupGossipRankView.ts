/*
 * Shows the gossip ranking with the player's own rank and time at its foot. While it is active it
 * emits a request at once and then on a timer; the controller sends it, and the manager's update
 * event brings the answer back to be drawn. Nothing is drawn before that event.
 */
import { Image } from '#core/lib/Image';
import { BaseContainer } from '#ui/base/BaseContainer';
import { ZorScroller } from '#ui/base/ZorScroller';
import { ColorUtil } from '#ui/util/ColorUtil';
import { TimeUtil } from '#ui/util/TimeUtil';
import { Label } from '#ui/widgets/Label';
import { CAPTION } from '../stageParts/looks';
import { DupGossipManager } from './DupGossipManager';
import { DupGossipRankItem, type GossipRankRow } from './DupGossipRankItem';
import { word } from './gossipTexts';

const WIDTH = 280;
const LEAST_ROWS = 10;
const REQUEST_TICKS = 10;

/** The best pass times, asked for anew every five seconds. */
export class DupGossipRankView extends BaseContainer {
  private list: ZorScroller<DupGossipRankItem>;
  private ownRank: Label;
  private ownTime: Label;

  protected override configUI(): void {
    this.touchEnabled = false;
    this.add(new Image('dupGossip_json.rankBg_png'));
    const title = { y: 12, width: WIDTH, size: 24, textColor: ColorUtil.ORANGE_NUM, textAlign: 'center' } as const;
    this.add(new Label(word('ranking')), title);
    for (const [index, head] of (['rank', 'name', 'time'] as const).entries()) {
      this.add(new Label(word(head)), { ...DupGossipRankItem.COLUMNS[index], y: 51, ...CAPTION, size: 18 });
    }
    this.list = this.add(new ZorScroller(DupGossipRankItem, WIDTH, 500), { y: 78 });
    this.add(new Image('rankSkin_json.myBg_png'), { y: 578, width: WIDTH, height: 43 });
    this.ownRank = this.add(new Label(), { x: 10, y: 589, size: 20 });
    this.ownTime = this.add(new Label(), { x: 150, y: 589, width: 120, size: 20, textAlign: 'right' });
  }

  protected override active(): void {
    this.listen(DupGossipManager.getInstance(), DupGossipManager.UPDATE_RANK, this.drawRanking);
    this.startTimer(REQUEST_TICKS, this.requestRanking);
    // Asks right away, so that the first ranking does not wait for the timer.
    this.requestRanking();
  }

  private requestRanking(): void {
    DupGossipManager.getInstance().emit(DupGossipManager.REQ_RANK);
  }

  private drawRanking(): void {
    const { rankList, myRankVo, myPassTime } = DupGossipManager.getInstance();
    const rows: GossipRankRow[] = rankList.map((entry) => ({ rank: entry.rank, entry }));
    // Rows without an entry keep the stripes going down a short list: 7 entries are followed by
    // empty rows 8, 9 and 10.
    while (rows.length < LEAST_ROWS) rows.push({ rank: rows.length + 1 });
    this.list.replaceAllDataProvider(rows);
    this.ownRank.text = word('myRank') + (myRankVo?.rank ?? word('none'));
    // A player outside the ranking can still have a best time. The ranked time comes first, then
    // the one from the run's state: unranked with 95 seconds shows those 95, and unranked with 0
    // shows the word for none.
    const hasTime = myRankVo !== undefined || myPassTime > 0;
    this.ownTime.text = hasTime ? TimeUtil.seconds2Common(myRankVo?.value ?? myPassTime) : word('none');
  }
}
