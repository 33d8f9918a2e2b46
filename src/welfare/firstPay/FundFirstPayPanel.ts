/*
 * Draws the current tier and turns its one button into either a claim or a way to the recharge
 * panel. It keeps no tier of its own: each draw and each press asks the manager again. A press
 * only emits an event, and the controller sends the request. A new draw comes with the event that
 * the manager emits after it has taken in a panel message.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { UrlManager } from '#core/app/UrlManager';
import { Image } from '#core/lib/Image';
import { Box } from '#engine';
import { MasterManager } from '#generals/data/MasterManager';
import { Label } from '#ui/widgets/Label';
import type { SimpleButton } from '#ui/widgets/SimpleButton';
import type { OfferAwardRow } from '../offers/OfferAwardRow';
import { OfferPanelBase } from '../offers/OfferPanelBase';
import { ownWord, payToEarnText, word } from '../offers/offerTexts';
import { FundFirstPayManager } from './FundFirstPayManager';

/** The current tier of the tiered first-pay gift: its general, its awards and its target. */
export class FundFirstPayPanel extends OfferPanelBase {
  private general: Box;
  private body: Image;
  private border: Image;
  private namePlate: Image;
  private nameLabel: Label;
  private progress: Label;
  private awards: OfferAwardRow;
  private button: SimpleButton;

  protected override configUI(): void {
    this.addPoster(UrlManager.getFirstPayBg(2));
    this.general = this.add(new Box(), { x: 162, y: 92 });
    this.body = this.general.add(new Image(), { x: 6, y: 6 });
    this.border = this.general.add(new Image());
    this.namePlate = this.general.add(new Image(), { x: 8, y: 10 });
    this.nameLabel = this.general.add(new Label(), { y: 20, width: 320, size: 26, bold: true, textAlign: 'center' });
    this.add(new Image('offers_json.treasure_png'), { x: 102, y: 462 });
    const table = this.addTable();
    this.progress = this.addLine(table, 36);
    this.awards = this.addAwardRow(table, 96);
    this.button = this.addMainButton(this.onButton);
  }

  protected override active(): void {
    this.listenBus(EventName.UPDATE_FIRST_PAY_PANEL, this.draw);
    this.startShine();
    this.draw();
  }

  private draw(): void {
    const manager = FundFirstPayManager.getInstance();
    const tier = manager.cusVo;
    // There is no current tier before the first message or once all are claimed, so there is
    // nothing to draw.
    if (!tier) {
      this.close();
      return;
    }
    this.drawGeneral(tier.generalId);
    // The id serves as the target, and both numbers are whole units: tier 30 with 1250 in the
    // message gives 30 and 12.5.
    this.progress.htmlText = payToEarnText(tier.id, tier.totalPay);
    this.awards.show(tier.awardList);
    this.button.label = manager.checkBubble() ? word('claim') : ownWord('goPay');
    this.button.setBubble(manager.checkBubble());
  }

  private drawGeneral(tid: number): void {
    const general = MasterManager.getInstance().getMasterConfigVo(tid);
    // Hides the whole box for an unknown general, so that the pictures and name of the one before
    // do not stay in view.
    this.general.visible = Boolean(general);
    if (!general) return;
    this.body.loadByURL(UrlManager.getMasterBodyUrl(general.pic));
    this.border.loadByURL(UrlManager.getMasterQualityBorderUrl(general.color));
    this.namePlate.loadByURL(UrlManager.getMasterBorderBottomUrl(general.color));
    this.nameLabel.text = general.name;
  }

  private onButton(): void {
    const manager = FundFirstPayManager.getInstance();
    const bus = GameDispatcher.getInstance();
    // The state is read at the press and not taken from the label; the id becomes the `dangwei` of
    // the request.
    if (manager.cusVo && manager.checkBubble()) bus.emit(EventName.REQ_REC_FIRST_PAY, manager.cusVo.id);
    else bus.emit(EventName.OPEN_RECHARGE_PANEL);
  }
}
