import { Box, Rect, stopTweens } from '#engine';
import { PopPanel } from '#ui/base/PopPanel';
import { ThingTipManager } from '#ui/base/ThingTipManager';
import { ZorScroller } from '#ui/base/ZorScroller';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { DupCompetitionManager } from '../competition/DupCompetitionManager';
import { DupGossipManager } from '../gossip/DupGossipManager';
import { hearRecords } from '../main/hearRecords';
import type { DupChallengeBaseVo } from './DupChallengeBaseVo';
import { DupChallengeItem } from './DupChallengeItem';
import { DupChallengeMainManager } from './DupChallengeMainManager';
import { dueHint } from './hubHints';

const CARD_GAP = 57;
const CARD_STEP = DupChallengeItem.WIDTH + CARD_GAP;
const IN_VIEW = 3;
const SCROLL_MS = 200;
const HOLE_HEIGHT = 600;

/** The challenge hub: a row of cards, one for each open kind. */
export class DupChallengeMainView extends PopPanel {
  list: ZorScroller<DupChallengeItem>;
  leftArrow: Box;
  rightArrow: Box;

  constructor() {
    super('', false, 0, 1, true, true, 3);
    this.setSize(1280, 656);
    this.setImgTitle('dup');
    this.openSound = 'click_challenge_dungeon';
  }

  /** A card counts as scrolled past once more than half of its step is. */
  private get firstColumn(): number {
    return Math.max(Math.ceil(this.list.scrollH / CARD_STEP - 0.5), 0);
  }

  protected override configUI(): void {
    const list = new ZorScroller(DupChallengeItem, 1053, DupChallengeItem.HEIGHT, CARD_GAP, 0, 'columns');
    this.list = this.add(list, { x: 112, y: 23, scrollPolicyV: 'off' });
    list.setOrientation('columns', 1);
    list.setChangeCall(this, () => this.drawArrows(this.firstColumn));
    this.leftArrow = this.addArrow(18, 1, () => Math.ceil(list.scrollH / CARD_STEP) - 1);
    this.rightArrow = this.addArrow(1262, -1, () => Math.floor(list.scrollH / CARD_STEP) + 1);
  }

  protected override active(): void {
    this.updateInfo();
    this.whileActive(hearRecords(this.updateInfo, this));
    this.listen(DupCompetitionManager.getInstance(), DupCompetitionManager.INFO_INIT_COMPLETE, this.updateInfo);
    this.listen(DupGossipManager.getInstance(), DupGossipManager.UPDATE_DATA, this.updateInfo);
    // A dot may go while a kind's screen lies over the hub.
    this.listen(DupChallengeMainManager.getInstance(), DupChallengeMainManager.FLAG_VALUE_CHANGE, this.drawCards);
  }

  /** The button is mirrored inside a box, so that its dot is not. */
  private addArrow(x: number, scaleX: number, targetOf: () => number): Box {
    const arrow = this.add(new Box(), { x, y: 248 });
    this.onTap(arrow.add(new SimpleButton('dupSkin_json.arrow_1_png'), { scaleX }), () => this.moveTo(targetOf()));
    return arrow;
  }

  private updateInfo(): void {
    this.drawCards();
    const hint = dueHint();
    if (!hint) return;
    const place = this.list.items.findIndex(({ type }) => type === hint.type);
    // The hole would lock the player before another kind's card.
    if (place < 0) {
      hint.guide.end();
      return;
    }
    this.moveTo(place + 1 - IN_VIEW);
    // The card may still be scrolling in, so the hole lies where it will stand.
    const area = new Rect(CARD_STEP * Math.min(place, IN_VIEW - 1), 0, DupChallengeItem.WIDTH, HOLE_HEIGHT);
    hint.guide.pointAt(this.list, { ...hint.options, area });
  }

  private drawCards(): void {
    this.list.replaceAllDataProvider(DupChallengeMainManager.getInstance().baseList);
    this.drawArrows(this.firstColumn);
  }

  private moveTo(wanted: number): void {
    const column = Math.max(Math.min(wanted, this.list.items.length - IN_VIEW), 0);
    this.list.stopAnimation();
    stopTweens(this.list);
    this.startTween(this.list).to({ scrollH: CARD_STEP * column }, SCROLL_MS);
    this.drawArrows(column);
  }

  private drawArrows(column: number): void {
    const hasDot = ({ type }: DupChallengeBaseVo) => DupChallengeMainManager.getInstance().getFlagValue(type) === 1;
    const [before, after] = [this.list.items.slice(0, column), this.list.items.slice(column + IN_VIEW)];
    this.leftArrow.visible = before.length > 0;
    this.rightArrow.visible = after.length > 0;
    ThingTipManager.setTipIcon(this.leftArrow, before.some(hasDot), 20, 10);
    ThingTipManager.setTipIcon(this.rightArrow, after.some(hasDot), -45, 10);
  }
}
