/*
 * Shows an award tier as a card with the wins it needs, a sideways scrolling strip of its items,
 * and either a claim button or a seal. The look is drawn in dataChanged from the tier's state. A
 * tap only sends a request: the card marks nothing as claimed itself, as that state comes from
 * DefenseManager.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { Image } from '#core/lib/Image';
import { Scroller } from '#engine';
import { ReceiveState } from '#protocol';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import { Message } from '#ui/base/Message';
import { Label } from '#ui/widgets/Label';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { stretched } from '#ui/widgets/stretched';
import { AwardGrid } from '#welfare/shared/AwardGrid';
import type { DefenseCityAwardConfigVo } from '../DefenseCityAwardConfigVo';
import { word } from './cityTexts';

const SIZE = { width: 599, height: 165 };
const STRIP = { x: 20, y: 50, width: 410, height: 112 };
/** The middle of the column with the button and the seal. */
const COLUMN = { x: 514, y: 92 };

/** What a number of successful fights in the defense brings. */
export class DefenseCityAwardItem extends BaseItemRenderer<DefenseCityAwardConfigVo> {
  claimButton: SimpleButton;
  private heading: Label;
  private strip: Scroller;
  private awards: AwardGrid;
  private seal: Image;

  protected override configUI(): void {
    this.set(SIZE);
    // The card is 160 high in an item of 165, which leaves a gap of 5 below it.
    this.add(stretched('card'), { ...SIZE, height: SIZE.height - 5 });
    this.heading = this.add(new Label(), { x: 22, y: 14, size: 22, textColor: 0xf3e4c2 });
    this.strip = this.add(new Scroller(), { ...STRIP, scrollPolicyV: 'off' });
    this.awards = this.strip.content.add(new AwardGrid({ pitch: 115, isSmall: true, hasNames: true }));
    this.claimButton = this.add(new SimpleButton('btnTxtSkin_json.btn_rec_png'), {
      x: COLUMN.x - 65,
      y: COLUMN.y - 30,
    });
    this.onTap(this.claimButton, this.claim);
    this.seal = this.add(new Image('iconSkin_json.icon_seal_ylq_png'), { ...COLUMN, centered: true });
    this.seal.set({ rotation: -20, scale: 0.8 });
  }

  protected override dataChanged(): void {
    const { targetTimes, awardList, state } = this.data;
    this.heading.text = word('winsNeeded') + targetTimes + word('times');
    this.awards.show(awardList);
    // Brings the strip back to its start, or a card given another tier would keep the scroll
    // position of the last one.
    this.strip.scrollH = 0;
    this.seal.visible = state === ReceiveState.HasReceive;
    // Button and seal share the column, so just one of them is visible. With a target of 5, 4 wins
    // show a grey button, 5 a coloured one with a bubble, and a claimed tier the seal.
    this.claimButton.set({ visible: !this.seal.visible, gray: state === ReceiveState.UnReceive });
    this.claimButton.setBubble(state === ReceiveState.CanReceive);
  }

  private claim(): void {
    // Reads the state anew at the tap, so wins that came after the card was drawn count as well.
    const { id, state } = this.data;
    if (state === ReceiveState.CanReceive) GameDispatcher.getInstance().emit(EventName.REQ_DEFENSE_CITY_AWARD, { id });
    else Message.show(word('notReached'));
  }
}
