/*
 * Turns the alert dialog into an offer to buy missing material, drawing a name and a line of price
 * and count where the alert has its text. `show` packs its list into a request for `offer`, which
 * fills the inherited frame and buttons and puts the panel on the alert layer. The inherited
 * button handling then runs the offer's callbacks.
 */
import { LayerManager } from '#core/app/LayerManager';
import { UrlManager } from '#core/app/UrlManager';
import { Image } from '#core/lib/Image';
import { singleton } from '#core/lib/singleton';
import { Box } from '#engine';
import { PropsVo } from '#items/PropsVo';
import { HtmlUtil } from '../util/HtmlUtil';
import { languageTexts } from '../util/languageTexts';
import { MoneyUtil } from '../util/MoneyUtil';
import { Label } from '../widgets/Label';
import { Alert } from './Alert';
import { type AlertArguments, type AlertRequest, toAlertRequest } from './AlertRequest';

const word = languageTexts({
  cancel: 34,
  ok: 62,
  buy: 213,
  isShort: 579,
  askSpend: 580,
});

/** `count` missing pieces of a material for a total `price` in the money `payType`. */
export interface ShortfallOffer extends Omit<AlertRequest, 'text' | 'noReShow'> {
  payType: number;
  price: number;
  materialTid: number;
  count: number;
}

type ButtonArguments = AlertArguments extends [string, ...infer Rest] ? Rest : never;

/** Offers to buy what is missing of a material. A second offer replaces the first; none waits. */
export class BuyByMoneyTipPanel extends Alert {
  private readonly nameLabel = this.add(new Label(), { size: 24, horizontalCenter: 0, y: 120 });
  /**
   * Comes before the labels and icons below, which are added to it as their own initialisers run.
   */
  private readonly line = this.add(new Box(), { horizontalCenter: 0, y: 170, height: 100, touchable: false });
  private readonly priceLabel = this.line.add(new Label(), { size: 24 });
  private readonly moneyIcon = this.line.add(new Image(), { verticalCenter: -40 });
  private readonly countLabel = this.line.add(new Label(), { size: 24 });
  private readonly materialIcon = this.line.add(new Image(), { scale: 0.5, verticalCenter: -38 });

  static override getInstance(): BuyByMoneyTipPanel {
    return singleton(BuyByMoneyTipPanel);
  }

  /** The buttons say Buy and Cancel unless the offer names others. */
  offer({ payType, price, materialTid, count, ...buttons }: ShortfallOffer): void {
    const [okLabel, noLabel] = [word('ok'), word('cancel')];
    const material = new PropsVo();
    material.tid = materialTid;
    // The last two keys follow the spread to win over it, since a list given to `show` can carry
    // its own `noReShow`. Filling a panel already shown drops the earlier offer's callbacks
    // uncalled.
    this.fill({ okLabel, noLabel, ...buttons, text: '', noReShow: false });
    const name = HtmlUtil.quality(material.name, material.color);
    this.nameLabel.htmlText = name + word('isShort');
    this.priceLabel.htmlText = word('askSpend') + price;
    // Each x builds on the part before it, so the texts must be set first. With a price label 140
    // wide the money icon stands at 150 and the count at 210; a count 80 wide puts the material
    // icon at 300.
    this.moneyIcon.set({ source: MoneyUtil.getMoneyIconUrlByType(payType), x: this.priceLabel.width + 10 });
    this.countLabel.set({ htmlText: word('buy') + count, x: this.moneyIcon.x + 60 });
    this.materialIcon.loadByURL(UrlManager.getPropIconUrl(material.icon));
    this.materialIcon.x = this.countLabel.x + this.countLabel.width + 10;
    // Added directly, since `present` would queue the offer while the panel is shown.
    LayerManager.alertLayer.addChild(this);
  }

  /** `offer` with a list of arguments, which after the count are those of `Alert.show`. */
  show(payType: number, price: number, materialTid: number, count: number, ...buttons: ButtonArguments): void {
    this.offer({ ...toAlertRequest(['', ...buttons]), payType, price, materialTid, count });
  }

  /**
   * Runs after an offer is answered and passes the turn to the requests waiting at the plain
   * alert. If that one is still on show, the request taken out goes straight back to the end of
   * its queue.
   */
  override showNextWaiting(): void {
    Alert.getInstance().showNextWaiting();
  }
}
