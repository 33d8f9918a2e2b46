/*
 * Shows the totem's current star beside the list of all stars, and offers the next one for its
 * price. The manager holds the state: `updateView` redraws the whole page when the totem is
 * updated, while a change of money redraws only the offer. A tap on the button merely emits a
 * request, and the page changes once the server's update has reached the manager.
 */
import { UrlManager } from '#core/app/UrlManager';
import { RoleManager } from '#core/role/RoleManager';
import { RoleVo } from '#core/role/RoleVo';
import { Box } from '#engine';
import { PopTabView } from '#ui/base/PopTabView';
import { ZorScroller } from '#ui/base/ZorScroller';
import { MoneyUtil } from '#ui/util/MoneyUtil';
import { Label } from '#ui/widgets/Label';
import { MoneyLine } from '#ui/widgets/MoneyLine';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { FigureStand } from '../link/FigureStand';
import { linkWord } from '../link/linkTexts';
import { SectionHeading } from '../shared/SectionHeading';
import type { TotemConfigVo } from './TotemConfigVo';
import { TotemItem } from './TotemItem';
import { TotemManager } from './TotemManager';

/** The hub's page of the totem: its picture, the bonuses of all stars, and the price of the next. */
export class TotemPanel extends PopTabView {
  private stand: FigureStand;
  private list: ZorScroller<TotemItem>;
  private offer: Box;
  private price: MoneyLine;
  private heldLabel: Label;
  private upButton: SimpleButton;
  private topLabel: Label;

  /**
   * Worked out at each reading, so it follows the manager: at star 4 it is the row of star 5, and
   * past the last row it is undefined.
   */
  private get next(): TotemConfigVo | undefined {
    const totem = TotemManager.getInstance();
    return totem.getTotemConfigVo(totem.curTotemStar + 1);
  }

  /**
   * Builds the parts once, with the offer and the text for the top star in the same area;
   * `updateOffer` decides which of the two is seen.
   */
  protected override configUI(): void {
    this.stand = this.add(new FigureStand());
    const side = this.add(new Box(), { x: 386, width: 490 });
    side.add(new SectionHeading(linkWord('totemAttributes'), 450), { x: 20, y: 20 });
    this.list = side.add(new ZorScroller(TotemItem, TotemItem.WIDTH, 390, 0, 8, 'rows', 0, 2), { x: 35, y: 60 });
    this.offer = side.add(new Box(), { y: 466, width: 490 });
    this.price = this.offer.add(new MoneyLine(), { x: 70 });
    this.heldLabel = this.offer.add(new Label(), { x: 280, y: 5, size: 22, textColor: 0x8799b4 });
    this.upButton = this.offer.add(new SimpleButton('btnSkin_json.btn_3_png'), { x: 160, y: 48, width: 170 });
    this.upButton.label = linkWord('starUp');
    this.onTap(this.upButton, this.starUp);
    this.topLabel = side.add(new Label(linkWord('totemAtTop')), { horizontalCenter: 0, y: 510, size: 26 });
    this.topLabel.textColor = 0xf0c765;
  }

  protected override active(): void {
    this.listen(TotemManager.getInstance(), TotemManager.UPDATE_TOTEM, this.updateView);
    this.listen(RoleManager.getInstance().roleInfo, RoleVo.CHANGE_MONEY, this.updateOffer);
    // Draws at once as well, since the events tell only of changes made while the page listens.
    this.updateView();
  }

  private updateView(): void {
    const totem = TotemManager.getInstance();
    const row = totem.getTotemConfigVo(totem.curTotemStar);
    // Before the first message the star is -1 and has no row, so the whole page stays hidden until
    // an update brings one that has.
    for (const part of this.children) part.visible = row !== undefined;
    if (!row) return;
    const rows = totem.getTotemConfigList();
    this.stand.show(UrlManager.getTotemFigureUrl(row.figure), linkWord('starTitle', row.star, row.name));
    this.list.replaceAllDataProvider(rows);
    // The row is found by identity, which works because the list and the lookup return the same
    // objects from one map.
    this.list.scrollToIndex(rows.indexOf(row));
    this.updateOffer();
  }

  private updateOffer(): void {
    const { next } = this;
    // Exactly one of the two is shown: the offer while a further star exists, the text once there
    // is none.
    this.offer.visible = next !== undefined;
    this.topLabel.visible = next === undefined;
    if (!next) return;
    const held = MoneyUtil.getMoneyCountByTid(next.consumeTid);
    this.price.setPrice(next.consumeTid, next.consumeCount, linkWord('price'));
    // A count below 0 is shown as 0, while the bubble below compares the count as it is.
    this.heldLabel.text = `${linkWord('held')} ${MoneyUtil.formatMoney(Math.max(held, 0))}`;
    // The same comparison as in `TotemManager.checkCanStep`, so the button's bubble agrees with
    // the hub's red dot; holding exactly the price is enough.
    this.upButton.setBubble(held >= next.consumeCount);
  }

  private starUp(): void {
    const { next } = this;
    // The next star is read again at the tap, so the price checked belongs to the star held now.
    // At the top there is none, and the tap does nothing.
    if (next && MoneyUtil.judgeNeedMoneyCountByTid(next.consumeTid, next.consumeCount)) {
      // `TotemController` hears this and sends the upgrade; nothing is deducted or raised here.
      TotemManager.getInstance().emit(TotemManager.REQ_TOTEM_UP);
    }
  }
}
