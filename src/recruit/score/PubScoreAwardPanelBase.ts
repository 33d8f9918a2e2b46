/*
 * Shows the points one score tier asks for and sends the claim for it. A subclass supplies the
 * family and the pictures; setData then chooses the tier, which claim reads when the button is
 * tapped.
 */
import { Image } from '#core/lib/Image';
import { Message } from '#ui/base/Message';
import { PopPanel } from '#ui/base/PopPanel';
import { Label } from '#ui/widgets/Label';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import type { PubFamily } from '../PubFamily';
import { type Word, word } from '../pubTexts';
import { TierAwardIcon } from './TierAwardIcon';

/** Where one score tier of a pub is claimed. */
export abstract class PubScoreAwardPanelBase extends PopPanel {
  private pubId: number;
  private scoreId: number;
  private tipLabel: Label;

  constructor(
    title: string,
    private readonly tip: Word,
    buttonPicture: string,
  ) {
    super('', true, 2, 1);
    this.setSize(618, 422);
    this.setImgTitle(title);
    this.setInnerBg(572, 240);
    this.onTap(this.add(new SimpleButton(buttonPicture), { horizontalCenter: 0, verticalCenter: 148 }), this.claim);
  }

  protected abstract get family(): PubFamily;

  /**
   * Call this before the button can be tapped, since claim uses the stored ids. A tier without a
   * configured score is shown as 0.
   */
  setData(pubId: number, scoreId: number): void {
    this.pubId = pubId;
    this.scoreId = scoreId;
    this.tipLabel.htmlText = word(this.tip, this.family.manager.getScoreByScoreId(pubId, scoreId) ?? 0);
  }

  protected override configUI(): void {
    this.tipLabel = this.add(new Label(), { horizontalCenter: 0, y: 102, size: 24 });
    this.add(new Image('itemSkin_json.item_box_4_png'), { x: 224, y: 138 });
    this.add(new TierAwardIcon(this.family.awardPicture), { x: 260, y: 174 });
  }

  private claim(): void {
    const { manager, dispatcher, events } = this.family;
    const { pubId, scoreId } = this;
    // Claimed comes first, so a tier already taken gets its own notice whatever the score is. A
    // request goes out when both checks pass, and its score field carries the tier's id, not the
    // points.
    if (manager.checkScoreIdIsRec(pubId, scoreId)) Message.show(word('alreadyClaimed'));
    else if (!manager.getIsCanRecScore(pubId, scoreId)) Message.show(word('scoreTooLow'));
    else dispatcher.emit(events.REQ_PUB_SCORE_AWARD, { pubId, score: scoreId });
  }
}
