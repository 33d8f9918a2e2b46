/*
 * Lays out the window of a pay shop and keeps it in step with that shop's manager. The fixed parts
 * are built once from the copy's look; on activation the window subscribes to the manager and
 * fills in goods, score and countdown, and each later update event runs the same refresh. The
 * goods are cut into lines, which the scroller draws with a line renderer.
 */
import { UrlManager } from '#core/app/UrlManager';
import { forCopy } from '#core/lib/forCopy';
import { Image } from '#core/lib/Image';
import { MasterManager } from '#generals/data/MasterManager';
import { PopPanel } from '#ui/base/PopPanel';
import { ZorScroller } from '#ui/base/ZorScroller';
import { ItemTips } from '#ui/util/ItemTips';
import { CountdownLabel } from '#ui/widgets/CountdownLabel';
import { Label } from '#ui/widgets/Label';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { PayShopBaseManager } from './PayShopBaseManager';
import type { PayShopItemVo } from './PayShopItemVo';
import { PayShopLinesItem } from './PayShopLinesItem';
import type { PayShopCopy } from './PayShopRow';
import { word } from './payShopTexts';

/** The general that the shop presents. */
const GENERAL = 1051;
const LIST = { x: 343, y: 122, height: 561 };
const LINE_GAP = { tile: 20, shelf: 0 };
const TIME_LEFT = { left: (time: string) => word('timeLeft', time), over: () => word('hasEnded') };

/** The window of a pay shop: the time left, the score and the goods. */
export class PayShopPanel extends PopPanel {
  declare readonly copy: PayShopCopy;
  private countdown: CountdownLabel;
  private score: Label;
  private list: ZorScroller<PayShopLinesItem>;

  constructor() {
    super('', true, 2, 1);
    this.setSize(1187, 712);
    this.setTitle('', true);
  }

  /**
   * Found through the copy, so each shop's window reads its own state.
   */
  private get manager(): PayShopBaseManager {
    return this.copy.Manager.getInstance();
  }

  protected override configUI(): void {
    const { background, hasDetails, hasShelves } = this.copy.look;
    this.add(new Image(UrlManager.getStoreBg(background)), { x: 23, y: 77 });
    if (hasDetails) this.addDetailButton();
    // The scroller is given a class and not instances, so the copy has to be bound to the class
    // beforehand for its lines and cells to know their shop.
    const Line = forCopy(PayShopLinesItem, this.copy);
    const gap = LINE_GAP[hasShelves ? 'shelf' : 'tile'];
    this.list = this.add(new ZorScroller(Line, PayShopLinesItem.WIDTH, LIST.height, 0, gap), { x: LIST.x, y: LIST.y });
    this.list.scrollPolicyH = 'off';
    // Takes a function and not a number, so the label can read the manager's current remaining
    // time whenever it needs it.
    this.countdown = this.add(new CountdownLabel(() => this.manager.remainTime, TIME_LEFT), { x: LIST.x + 8, y: 89 });
    this.score = this.add(new Label(), { right: 40, y: 89, size: 24, textColor: 0xf0c765 });
    const note = { x: 46, y: 606, width: 266, size: 20, lineSpacing: 6, wordWrap: true };
    this.add(new Label(word('note')), note).set(Label.OUTLINED);
    // Added last, so it lies over the parts above. Being untouchable, it lets taps through to
    // them.
    this.add(new Image('activitySkin_json.bg_1_png'), { x: -50, touchable: false });
  }

  protected override active(): void {
    this.listen(this.manager, PayShopBaseManager.EVENT_PAY_SHOP_UPDATE, this.updatePanel);
    // The state may have arrived before the window opened, and no event would then follow, so the
    // first fill is done by hand.
    this.updatePanel();
  }

  private updatePanel(): void {
    const { payShopList, currScore } = this.manager;
    this.list.replaceAllDataProvider(linesOf(payShopList));
    this.score.htmlText = word('score', currScore);
    // The end may have moved.
    this.countdown.start();
  }

  private addDetailButton(): void {
    const button = this.add(new SimpleButton('btnSkin_json.btn_2_png', word('generalDetails')), { x: 114, y: 536 });
    // The general is looked up at the tap; without a config entry for it the button does nothing.
    this.onTap(button, () => {
      const general = MasterManager.getInstance().getMasterConfigVo(GENERAL);
      if (general) ItemTips.open('master', general);
    });
  }
}

/**
 * Cuts the goods into lines and keeps their order. Nine goods give ceil(9 / 4) = 3 lines of 4, 4
 * and 1, since slice stops at the end of the list; no goods give no lines. The renderer sets the
 * cells that a short line leaves over to undefined, which hides them.
 */
function linesOf(goods: readonly PayShopItemVo[]): PayShopItemVo[][] {
  const { GOODS_PER_LINE } = PayShopLinesItem;
  const count = Math.ceil(goods.length / GOODS_PER_LINE);
  return Array.from({ length: count }, (_, line) => goods.slice(line * GOODS_PER_LINE, (line + 1) * GOODS_PER_LINE));
}
