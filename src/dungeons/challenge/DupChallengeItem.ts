/*
 * Draws a challenge card: pictures, awards, lock, an optional counter and, for the military
 * dungeon, a closing countdown. `configUI` builds the parts once, and `dataChanged` refills all of
 * them from the card's data and the managers. `drawMilitaryState` and `countDown` call each other:
 * the first sets the end time and starts the ticks, the second returns to it when the time is up.
 */
import { GameManager } from '#core/app/GameManager';
import { UrlManager } from '#core/app/UrlManager';
import { Image } from '#core/lib/Image';
import { Timer } from '#core/lib/Timer';
import { Box } from '#engine';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import { ThingTipManager } from '#ui/base/ThingTipManager';
import { ColorUtil } from '#ui/util/ColorUtil';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import { languageTexts } from '#ui/util/languageTexts';
import { TimeUtil } from '#ui/util/TimeUtil';
import { ImageFront } from '#ui/widgets/ImageFront';
import { Label } from '#ui/widgets/Label';
import { DupCompetitionManager } from '../competition/DupCompetitionManager';
import { DupConst } from '../DupConst';
import { dupKindOf } from '../dupKinds';
import { DupGossipManager } from '../gossip/DupGossipManager';
import { DupMainManager } from '../main/DupMainManager';
import { DupMilitaryManager } from '../military/DupMilitaryManager';
import type { DupChallengeBaseVo } from './DupChallengeBaseVo';
import { DupChallengeMainManager } from './DupChallengeMainManager';
import { openChallenge } from './openChallenge';

const word = languageTexts({ refreshes: 100727, resets: 100649, fights: 100729, endsIn: 100730, closed: 1666 });

/** The kinds whose card counts something. */
const COUNTERS: Record<number, (() => [caption: string, count: number]) | undefined> = {
  // The counts sit in functions so that each redraw asks the managers afresh.
  [DupConst.TYPE_COMPETITION]: () => [word('refreshes'), DupCompetitionManager.getInstance().reFreshCount],
  [DupConst.TYPE_GOSSIP]: () => [word('resets'), DupGossipManager.getInstance().freeCount],
  [DupConst.TYPE_GENERAL]: () => [
    word('fights'),
    DupMainManager.getInstance().getDupVoByType(DupConst.TYPE_GENERAL)?.passTimes ?? 0,
  ],
};

/** The card of one kind on the challenge hub. */
export class DupChallengeItem extends BaseItemRenderer<DupChallengeBaseVo> {
  static readonly WIDTH = 313;
  static readonly HEIGHT = 616;

  private picture: Image;
  private title: Image;
  private stateStrip: Image;
  private stateLine: Label;
  private awards: Label;
  private counter: Label;
  private lock: Box;
  private lockLevel: ImageFront;
  /** When the military dungeon closes, in seconds. */
  private endTime: number;

  protected override configUI(): void {
    const { WIDTH: width, HEIGHT: height } = DupChallengeItem;
    const centred = { width, textAlign: 'center' } as const;
    this.set({ width, height });
    this.picture = this.add(new Image(), { x: 14, y: 14 });
    this.add(new Image('dupSkin_json.border_1_png'));
    this.title = this.add(new Image(), { x: 232, y: 9 });
    this.stateStrip = this.add(new Image('dupSkin_json.bg_1_png'), { x: 16, y: 365 });
    this.stateLine = this.add(new Label(), { ...centred, y: 385, size: 22, textColor: ColorUtil.GREEN_NUM });
    this.awards = this.add(new Label(), { ...centred, x: 55, y: 485, width: 200, size: 24, lineSpacing: 10 });
    this.counter = this.add(new Label(), { ...centred, y: 586, size: 24 });
    this.lock = this.add(new Box());
    this.lock.add(new Image('bgSkin_json.bg_4_png'), { x: 14, y: 14, width: 285, height: 562 });
    this.lockLevel = this.lock.add(new ImageFront('', 'front_active', -5), { y: 212 });
    this.lock.add(new Image('dupSkin_json.lvlLimit_png'), { x: 120, y: 210 });
    // The kind is read at the tap, so this one handler stays right when the card gets other data.
    // A kind marked `behind` ignores taps.
    this.onTap(this, () => !dupKindOf(this.data.type)?.behind && openChallenge(this.data.type));
  }

  protected override active(): void {
    // The card can become active before it has data, and `dataChanged` reads fields of it at once.
    if (this.data) this.dataChanged();
  }

  protected override dataChanged(): void {
    const { type, awardDec, needLv } = this.data;
    const hub = DupChallengeMainManager.getInstance();
    this.picture.source = UrlManager.getDupChallengeItemBg(type);
    this.title.source = UrlManager.getDupChallengeItemTitle(type);
    this.awards.htmlText = awardDec;
    this.lock.visible = !hub.isUnlocked(type);
    this.lockLevel.setText(needLv);
    // A one-digit level starts 15 further right to stay centred: 9 goes to x 90, 10 and the
    // fallback 99 to x 75.
    this.lockLevel.x = needLv >= 10 ? 75 : 90;
    // A locked card, or a kind without a counter, yields the empty list, so caption and count are
    // both undefined.
    const [caption, count] = (hub.isUnlocked(type) && COUNTERS[type]?.()) || [];
    // Tests for undefined, not falsiness, so a count of 0 is still written, and in red; 3 would be
    // green.
    this.counter.text = count === undefined ? '' : `${caption}${count}`;
    this.counter.textColor = count ? ColorUtil.GREEN_NUM : ColorUtil.RED_NUM;
    this.drawMilitaryState();
    ThingTipManager.setTipIcon(this, hub.getFlagValue(type) === 1, 270, 0);
  }

  private drawMilitaryState(): void {
    const isMilitary = this.data.type === DupConst.TYPE_MILITARY;
    this.stateStrip.visible = this.stateLine.visible = isMilitary;
    // Comes before any return: a card that now shows another kind, or a closed dungeon, would
    // otherwise keep a running countdown that overwrites the line.
    this.stopTimer(this.countDown);
    if (!isMilitary) return;
    if (!DupMilitaryManager.getInstance().isCanFight) {
      this.stateLine.htmlText = HtmlUtil.white(word('closed'));
      return;
    }
    // Brings milliseconds down to whole seconds, the unit of `clientTime` that `countDown`
    // subtracts: 7200500 becomes 7200.
    this.endTime = Math.floor(TimeUtil.getZeroTime(GameManager.getInstance().clientMSTime, 1) / 1000);
    // Writes the line at once instead of leaving the old text until the first tick.
    this.countDown();
    // Off the stage no timer starts; `active` redraws the card and so comes back to this check.
    if (this.onStage) this.startTimer(Timer.SECOND, this.countDown);
  }

  private countDown(): void {
    const left = this.endTime - GameManager.getInstance().clientTime;
    // At zero the state is drawn anew: it either shows the dungeon as closed or takes a new end
    // time. That end time must lie ahead, because `drawMilitaryState` calls this method again
    // immediately.
    if (left > 0) this.stateLine.htmlText = word('endsIn') + TimeUtil.seconds2Common(left);
    else this.drawMilitaryState();
  }
}
