/*
 * Builds the equipment mall's window: silver balance and blessing on top, the goods below them and
 * the refresh line at the bottom. The panel draws only the balance and the blessing; the two inner
 * views listen to the manager themselves. It redraws when the mall's data or the player's money
 * changes, and purchases and refreshes pass through the controller, not through this class.
 */
import { UrlManager } from '#core/app/UrlManager';
import { Image } from '#core/lib/Image';
import { RoleManager } from '#core/role/RoleManager';
import { RoleVo } from '#core/role/RoleVo';
import { Box, Row } from '#engine';
import { MoneyType } from '#protocol';
import { PopPanel } from '#ui/base/PopPanel';
import { RequestTipBaseView } from '#ui/base/RequestTipBaseView';
import { MoneyUtil } from '#ui/util/MoneyUtil';
import { OpenLinkUtil } from '#ui/util/OpenLinkUtil';
import { Label } from '#ui/widgets/Label';
import { MoneyLine } from '#ui/widgets/MoneyLine';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { ProgressLabelType, UIProgressBar } from '#ui/widgets/UIProgressBar';
import { CurrencyBarManager } from '../CurrencyBarManager';
import { EquipMallGoodView } from './EquipMallGoodView';
import { EquipMallManager } from './EquipMallManager';
import { EquipMallRefreshView } from './EquipMallRefreshView';
import { word } from './equipMallTexts';

const { GOLD_COIN, SILVER_COIN } = MoneyType;
/** Where the goods and the lines above and below them begin. */
const LEFT = 470;
const RULES_WIDTH = 400;

/** The window of the equipment mall. */
export class EquipMallPanel extends PopPanel {
  private balance: MoneyLine;
  private levelLabel: Label;
  private blessing: UIProgressBar;

  constructor() {
    super('', true, 2, 1);
    this.setSize(1187, 716);
    this.setTitle('', true);
    this.openSound = 'click_gear_shop';
  }

  protected override configUI(): void {
    // Added first, so that everything added later lies above it.
    this.add(new Image(UrlManager.getEquipMallBgUrl()), { x: 23, y: 78, width: 1141, height: 615 });
    this.buildBalance();
    this.buildBlessing();
    // From 470 the goods reach to 1131, which keeps them inside the background's right edge at
    // 1164.
    this.add(new EquipMallGoodView(), { x: LEFT, y: 238 });
    this.add(new EquipMallRefreshView(), { x: LEFT, y: 596 });
  }

  protected override active(): void {
    this.listen(EquipMallManager.getInstance(), EquipMallManager.UPDATE_DATA, this.draw);
    // The balance is read from the player's money and not from the mall's data, so it needs a
    // listener of its own.
    this.listen(RoleManager.getInstance().roleInfo, RoleVo.CHANGE_MONEY, this.draw);
    // Gold is claimed beside silver because clearing the cool-down is paid in gold, while the
    // panel's own line shows silver alone.
    this.whileActive(CurrencyBarManager.getInstance().claim(this, [GOLD_COIN, SILVER_COIN]));
    // Changes that came while the panel was inactive were not heard, so it draws once from the
    // current state.
    this.draw();
  }

  private addBubble(words: string, y: number): void {
    const bubble = this.add(new Box(), { x: LEFT, y, width: 150, height: 44 });
    bubble.add(new Image('storeSkin_json.bubble_png'));
    bubble.add(new Label(), { htmlText: words, size: 22, horizontalCenter: 0, verticalCenter: -1 });
  }

  private buildBalance(): void {
    this.addBubble(word('balance'), 104);
    this.balance = this.add(new MoneyLine(24), { x: LEFT + 166, y: 108 });
    this.onTap(this.add(new SimpleButton('btnSkin_json.btn_add_png'), { x: LEFT + 330, y: 106 }), () => {
      const code = MoneyUtil.getUicodeByType(SILVER_COIN);
      // Without a positive code there is no place to lead the player to, and the tap does nothing.
      if (code > 0) OpenLinkUtil.open(code);
    });
  }

  private buildBlessing(): void {
    this.addBubble(word('blessing'), 166);
    const row = this.add(new Row({ gap: 8, align: 'center' }), { x: LEFT + 166, y: 174 });
    this.levelLabel = row.add(new Label(), { size: 24 });
    const place = row.add(new Box(), { width: 320, height: 28 });
    const track = place.add(new Image('storeSkin_json.blessTrack_png'), { width: 320, height: 28 });
    // The bar is 8 pixels smaller than its track each way and starts at 4, which leaves an even
    // rim of 4 pixels.
    const bar = place.add(new Image('storeSkin_json.blessBar_png'), { x: 4, y: 4, width: 312, height: 20 });
    this.blessing = new UIProgressBar(bar, track, ProgressLabelType.FRACTION);
    const help = this.add(new SimpleButton('storeSkin_json.helpBtn_png'), { x: 44, y: 98 });
    this.onTap(help, () => {
      // The top right corner of the button in stage coordinates, where the rules appear. It is
      // worked out at each tap, so it stays right if the window has moved since it was built.
      const { x, y } = help.localToStage(help.width, 0);
      RequestTipBaseView.setContent(word('rules'), x, y, RULES_WIDTH);
    });
  }

  /**
   * Takes everything from the managers and keeps nothing, so it may run at any time and in any
   * order with the events.
   */
  private draw(): void {
    const { blessLv, blessNum, blessMax } = EquipMallManager.getInstance();
    this.balance.setData('', SILVER_COIN, MoneyUtil.formatMoney(MoneyUtil.getMoneyCountByType(SILVER_COIN), true));
    this.levelLabel.text = `Lv.${blessLv}`;
    this.blessing.setValue(blessNum, blessMax);
  }
}
