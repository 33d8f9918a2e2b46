/*
 * Shows the guild shop as a column of shelves beneath a header with the guild contribution held.
 * Rows of the list are line numbers, and each shelf fetches its own goods from the manager.
 * Showing the page asks for fresh goods through the manager, and the balance is drawn separately
 * when the player's money changes.
 */
import { GameManager } from '#core/app/GameManager';
import { Image } from '#core/lib/Image';
import { RoleManager } from '#core/role/RoleManager';
import { RoleVo } from '#core/role/RoleVo';
import { CurrencyBarManager } from '#economy/CurrencyBarManager';
import { GoodsListBase } from '#economy/GoodsListBase';
import { MoneyType } from '#protocol';
import { MoneyUtil } from '#ui/util/MoneyUtil';
import { Label } from '#ui/widgets/Label';
import { MoneyLine } from '#ui/widgets/MoneyLine';
import { GuildManager } from '../../GuildManager';
import { GuildShopLinesItem } from './GuildShopLinesItem';
import { GuildShopManager } from './GuildShopManager';
import { word } from './guildShopTexts';

const HEADER = { width: 740, height: 42 };
const LIST = { x: 0, y: 46, width: 742, height: 480 };
const { GOLD_COIN, GUILD_CONTRIBUTION } = MoneyType;

/** The page of the guild shop. It has its goods asked for at each showing. */
export class GuildShopView extends GoodsListBase<number> {
  private contribution: MoneyLine;

  constructor() {
    super(GuildShopManager.getInstance(), GuildShopLinesItem, {
      area: LIST,
      columns: 1,
      gap: 0,
      slideFrom: { x: 0, y: 590 },
      shade: { source: 'bgSkin_json.bg_shade_png', height: 34 },
    });
  }

  /**
   * With 7 goods the rows are 0, 1 and 2; with none the list is empty.
   */
  protected listGoods(): number[] {
    return [...Array(GuildShopManager.getInstance().lines).keys()];
  }

  protected override configUI(): void {
    this.add(new Image('storeSkin_json.refreshBg_png'), HEADER);
    this.add(new Label(word('dailyLimits')), { x: 16, y: 10, size: 20 });
    this.add(new Image('bgSkin_json.bg_money_png', [10, 10, 1, 1]), { x: 556, y: 3, width: 175, height: 36 });
    this.contribution = this.add(new MoneyLine(), { x: 566, y: 4 });
  }

  protected override active(): void {
    super.active();
    // A cell's lock depends on the guild level, which fresh guild details may change.
    this.listen(GuildManager.getInstance(), GuildManager.GUILD_DETAILED_INFO_COMPLETE, this.redraw);
    this.listen(RoleManager.getInstance().roleInfo, RoleVo.CHANGE_MONEY, this.drawContribution);
    // The claim on the currency bar is tied to the showing, not to the page's lifetime.
    this.whileActive(CurrencyBarManager.getInstance().claim(this, [GOLD_COIN, GUILD_CONTRIBUTION]));
    // Daily limits make the bought counts stale once the day turns, so the goods are asked for
    // anew.
    this.listenBus(GameManager.CROSS_NEXT_DAY, this.askForGoods);
    // CHANGE_MONEY tells of later changes alone, so the present balance is drawn by hand.
    this.drawContribution();
    this.askForGoods();
  }

  private askForGoods(): void {
    GuildShopManager.getInstance().emit(GuildShopManager.REQ_DATA);
  }

  private drawContribution(): void {
    const held = MoneyUtil.getMoneyCountByType(GUILD_CONTRIBUTION);
    this.contribution.setData('', GUILD_CONTRIBUTION, MoneyUtil.formatMoney2(held));
  }
}
