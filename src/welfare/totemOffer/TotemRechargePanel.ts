/*
 * Lays out the poster, the button that buys the totem's gift and the button that shows its rules,
 * then starts the shine and the aura when the panel becomes active.
 */
import { UrlManager } from '#core/app/UrlManager';
import { GiftSubType, RechargeType } from '#protocol';
import { RequestTipBaseView } from '#ui/base/RequestTipBaseView';
import { Effect } from '#ui/effect/Effect';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { OfferPanelBase } from '../offers/OfferPanelBase';
import { word } from '../offers/offerTexts';
import { RechargeUtil } from '../recharge/RechargeUtil';

const TOTEM_AURA = 10071;

/** Sells the pack that unlocks the totem. Its pictures say what that holds and costs. */
export class TotemRechargePanel extends OfferPanelBase {
  protected override configUI(): void {
    this.addPoster(UrlManager.getTotemRechargeBg(), { x: 200, y: 120 }, { x: 970, y: 170 });
    const pay = this.add(new SimpleButton(UrlManager.getTotemRechargeBtn()), { x: 650, y: 430, width: 150 });
    this.onTap(pay, () => RechargeUtil.buyFirst(RechargeType.GIFT, GiftSubType.TOTEM));
    this.onTap(this.add(new SimpleButton('btnSkin_json.btn_18_png'), { x: 450, y: 195 }), () => {
      // The tip takes stage coordinates, so a point beside the button is converted from the
      // panel's own, at the tap and not while the panel is built.
      const { x, y } = this.localToStage(495, 190);
      RequestTipBaseView.setContent(word('totemRules'), x, y);
    });
  }

  protected override active(): void {
    // The middle of the pay button: its x of 650 plus half its width of 150 gives 725.
    this.startShine({ x: 725, y: 462 });
    this.startEffect(Effect.createEffect(TOTEM_AURA), 390, 440);
  }
}
