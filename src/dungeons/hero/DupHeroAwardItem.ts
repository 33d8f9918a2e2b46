/*
 * Shows one star award as a row: its first item, that item's name, the star progress, and a
 * right-hand spot that tells where the claim stands. configUI builds the parts once and setData
 * fills them from the award. A tap on the button only emits an event with the award's id. The row
 * doesn't mark itself as claimed, so it changes when its owner calls setData again.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { Image } from '#core/lib/Image';
import { BaseContainer } from '#ui/base/BaseContainer';
import { Message } from '#ui/base/Message';
import { Label } from '#ui/widgets/Label';
import { PropsGrid } from '#ui/widgets/PropsGrid';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { SMALL_STAR } from '../stageParts/looks';
import { type DupHeroStarVo, StarAwardState } from './DupHeroStarVo';
import { starProgress } from './difficulties';
import { word } from './heroTexts';

/** The row of one star award. */
export class DupHeroAwardItem extends BaseContainer {
  claimButton: SimpleButton;
  private award: DupHeroStarVo;
  private cell: PropsGrid;
  private nameLabel: Label;
  private progress: Label;
  private claimedStamp: Image;
  private notYet: Image;

  setData(award: DupHeroStarVo): void {
    // A row has room for one item, so further ones in the package are not shown. With an empty
    // package the item is undefined and the name becomes blank.
    const item = award.award.at(0);
    this.award = award;
    this.cell.setDataByPropVo(item);
    this.nameLabel.htmlText = item?.colorName ?? '';
    this.progress.htmlText = starProgress(award);
    // The button, the stamp and the third picture share the spot at x 384, so each is tied to a
    // different state and they can't overlap.
    this.claimButton.visible = award.state === StarAwardState.CLAIMABLE;
    this.claimedStamp.visible = award.state === StarAwardState.CLAIMED;
    this.notYet.visible = award.state === StarAwardState.NOT_REACHED;
  }

  protected override configUI(): void {
    this.set({ width: 540, height: 125 });
    this.add(new Image('dupHeroSkin_json.awardBg_png'));
    this.cell = this.add(new PropsGrid(), { x: 10, y: 6 });
    this.nameLabel = this.add(new Label(), { x: 138, y: 26, size: 24 });
    this.add(new Image(SMALL_STAR), { x: 136, y: 68 });
    this.progress = this.add(new Label(), { x: 172, y: 73, size: 22 });
    this.claimButton = this.add(new SimpleButton('dupHeroSkin_json.dupHero_btn_6_png'), { x: 384, y: 35 });
    this.claimedStamp = this.add(new Image('iconSkin_json.icon_seal_ylq_png'), { x: 384, y: 12 });
    this.notYet = this.add(new Image('dupHeroSkin_json.dupHero_8_png'), { x: 384, y: 35 });
    this.onTap(this.claimButton, this.claim);
  }

  private claim(): void {
    // The state is read at the moment of the tap, not remembered from setData.
    if (this.award.state === StarAwardState.NOT_REACHED) Message.show(word('tooFewStars'));
    else GameDispatcher.getInstance().emit(EventName.SEND_DUP_HERO_STAR_AWARD, { id: this.award.id });
  }
}
