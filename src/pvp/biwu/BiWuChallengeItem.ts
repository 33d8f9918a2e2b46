/*
 * Draws one challenger as a card and turns a tap on its button into a challenge request. The data
 * given to the cell fills the labels; the tap reads the same data again and asks `BiWuManager`
 * whether a challenge is left and whether the question is muted. The request leaves as a manager
 * event with the player's id, so the card knows nothing of the socket.
 */
import { Image } from '#core/lib/Image';
import { SlidingCellBase } from '#economy/SlidingCellBase';
import { Alert } from '#ui/base/Alert';
import { Message } from '#ui/base/Message';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import { ImageFront, ImageFrontHorizontalAlign } from '#ui/widgets/ImageFront';
import { Label } from '#ui/widgets/Label';
import { RoleHead } from '#ui/widgets/RoleHead';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { stretched } from '#ui/widgets/stretched';
import type { BiWuChallengeVo } from './BiWuChallengeVo';
import { BiWuManager } from './BiWuManager';
import { word } from './biWuTexts';

const SIZE = { width: 588, height: 141 };
/** Up to this place the rank is written large. */
const TOP_RANKS = 5;

/** A challenger on offer. */
export class BiWuChallengeItem extends SlidingCellBase<BiWuChallengeVo> {
  challengeButton: SimpleButton;
  private head: RoleHead;
  private nameLabel: Label;
  private scoreLabel: Label;
  private rankLabel: Label;
  private topRank: ImageFront;

  /**
   * Starts the slide one full cell width to the side and at the same height, so the card moves in
   * horizontally.
   */
  override tween(delay: number): void {
    super.tween(delay, { x: SIZE.width, y: 0 });
  }

  protected override configUI(): void {
    super.configUI();
    this.set(SIZE);
    const content = this.gContent;
    content.add(stretched('card'), { ...SIZE, height: 137 });
    this.head = content.add(new RoleHead(), { x: 20, y: 22, scale: 0.93 });
    content.add(new Image('bgSkin_json.bg_11_png'), { x: 128, y: 16, width: 270, height: 34 });
    this.nameLabel = content.add(new Label(), { x: 128, y: 22, width: 270, size: 22, textAlign: 'center' });
    const line = { x: 136, size: 22, textColor: 0x8799b4 };
    this.scoreLabel = content.add(new Label(), { ...line, y: 64 });
    this.rankLabel = content.add(new Label(), { ...line, y: 98 });
    this.topRank = content.add(new ImageFront('', 'front_active', -5), { x: 212, y: 91 });
    this.topRank.horizontalAlign = ImageFrontHorizontalAlign.CENTER;
    this.challengeButton = content.add(new SimpleButton('biWu_json.challengeBtn_png'), { x: 424, y: 37 });
    this.onTap(this.challengeButton, this.onChallenge);
  }

  protected override dataChanged(): void {
    const { playerAvatarId, playerHeadFrame, playerSerName, score, rank } = this.data;
    // Rank 0 means none and must not count as a top place. So 3 is written large, 6 stands in
    // white beside its label, and 0 gives the text for unranked.
    const isTop = rank > 0 && rank <= TOP_RANKS;
    this.head.headId = playerAvatarId;
    this.head.setFrame(playerHeadFrame);
    this.nameLabel.text = playerSerName;
    this.scoreLabel.htmlText = word('scoreLine') + HtmlUtil.white(score);
    this.rankLabel.htmlText = word('rankLine') + (isTop ? '' : HtmlUtil.white(rank || word('unranked')));
    this.topRank.visible = isTop;
    if (isTop) this.topRank.setText(rank);
  }

  private onChallenge(): void {
    const manager = BiWuManager.getInstance();
    const { playerId, playerSerName, rank } = this.data;
    // Keeps the id read at the tap: the answer to the question goes to the player it named, even
    // if this cell has been given another one meanwhile.
    const challenge = () => void manager.emit(BiWuManager.REQ_CHALLENGE_PRE, { playerId });
    // The count comes before the mute, so a muted question does not let a request out when nothing
    // is left.
    if (manager.challengeFreeCount <= 0) Message.show(word('noChallengeLeft'));
    else if (manager.challengeTodayNoTips) challenge();
    else {
      // The question is marked-up text, so the name is escaped here, while the plain `text` of the
      // name label takes it raw.
      const name = HtmlUtil.escape(playerSerName);
      const question = Alert.ask({
        text: rank > 0 ? word('askChallengeRanked', rank, name) : word('askChallenge', name),
        okSource: 'biWu_json.okBtn_png',
        onOk: challenge,
        noSource: 'biWu_json.cancelBtn_png',
        checkLabel: word('noReminder'),
        onCheck() {
          manager.challengeTodayNoTips = true;
        },
      });
      question.setImgTitle('biWuTips');
    }
  }
}
