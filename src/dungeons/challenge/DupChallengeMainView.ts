import { Rect } from '#engine';
import { CardHubBase, type CardHubLook } from '#ui/base/CardHubBase';
import { DupCompetitionManager } from '../competition/DupCompetitionManager';
import { DupGossipManager } from '../gossip/DupGossipManager';
import { hearRecords } from '../main/hearRecords';
import type { DupChallengeBaseVo } from './DupChallengeBaseVo';
import { DupChallengeItem } from './DupChallengeItem';
import { DupChallengeMainManager } from './DupChallengeMainManager';
import { dueHint } from './hubHints';

const LOOK: CardHubLook = {
  cardWidth: DupChallengeItem.WIDTH,
  cardHeight: DupChallengeItem.HEIGHT,
  gap: 57,
  inView: 3,
  x: 112,
  y: 23,
  arrowY: 248,
};
const CARD_STEP = LOOK.cardWidth + LOOK.gap;
const HOLE_HEIGHT = 600;

/** The challenge hub: a row of cards, one for each open kind. */
export class DupChallengeMainView extends CardHubBase<DupChallengeItem> {
  constructor() {
    super('', false, 0, 1, true, true, 3);
    this.setSize(1280, 656);
    this.setImgTitle('dup');
    this.openSound = 'click_challenge_dungeon';
  }

  protected override get look(): CardHubLook {
    return LOOK;
  }

  protected override get cardClass(): typeof DupChallengeItem {
    return DupChallengeItem;
  }

  protected override hasDot({ type }: DupChallengeBaseVo): boolean {
    return DupChallengeMainManager.getInstance().getFlagValue(type) === 1;
  }

  protected override active(): void {
    this.updateInfo();
    this.whileActive(hearRecords(this.updateInfo, this));
    this.listen(DupCompetitionManager.getInstance(), DupCompetitionManager.INFO_INIT_COMPLETE, this.updateInfo);
    this.listen(DupGossipManager.getInstance(), DupGossipManager.UPDATE_DATA, this.updateInfo);
    // A dot may go while a kind's screen lies over the hub.
    this.listen(DupChallengeMainManager.getInstance(), DupChallengeMainManager.FLAG_VALUE_CHANGE, this.drawCards);
  }

  private drawCards(): void {
    this.replaceCards(DupChallengeMainManager.getInstance().baseList);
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
    this.moveTo(place + 1 - LOOK.inView);
    // The card may still be scrolling in, so the hole lies where it will stand.
    const area = new Rect(CARD_STEP * Math.min(place, LOOK.inView - 1), 0, DupChallengeItem.WIDTH, HOLE_HEIGHT);
    hint.guide.pointAt(this.list, { ...hint.options, area });
  }
}
