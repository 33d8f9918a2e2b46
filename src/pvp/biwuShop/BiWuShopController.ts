/*
 * Connects the contest shop's events and server messages with BiWuShopManager, on top of the
 * shared score shop controller. Events ask for the goods or a purchase, the answer is parsed into
 * the manager, and its flag is then checked again. The base class is given the two requests that
 * are particular to this shop.
 */
import { EventName } from '#core/app/EventName';
import { singleton } from '#core/lib/singleton';
import { RoleManager } from '#core/role/RoleManager';
import { RoleVo } from '#core/role/RoleVo';
import { ScoreShopControllerBase } from '#economy/score/ScoreShopControllerBase';
import { FunctionOpenConst } from '#guide/FunctionOpenConst';
import { FunctionOpenManager } from '#guide/FunctionOpenManager';
import { C_WUDAO_SHOP, C_WUDAO_SHOP_BUY, M_WUDAO_SHOP, M_WUDAO_SHOP_BUY } from '#protocol';
import { BiWuManager } from '../biwu/BiWuManager';
import { BiWuShopConst } from './BiWuShopConst';
import { BiWuShopManager } from './BiWuShopManager';
import { BiWuShopPanel } from './BiWuShopPanel';

/** Opens the contest's shop, and lists and buys the goods of its score page. */
export class BiWuShopController extends ScoreShopControllerBase {
  protected readonly manager = BiWuShopManager.getInstance();

  static getInstance(): BiWuShopController {
    return singleton(BiWuShopController);
  }

  protected override listNotification(): void {
    const checkFlag = () => this.manager.checkFlag();
    this.on(EventName.OPEN_BI_WU_SHOP_PANEL, ({ data }) => {
      // The shop opens only if the contest function itself is open.
      if (!FunctionOpenManager.getInstance().isOpen(FunctionOpenConst.FUNOPEN_BI_WU, true)) return;
      // A missing index and an index of 0 both lead to the common page.
      singleton(BiWuShopPanel).showPanel(data?.index || BiWuShopConst.VIEW_INDEX_COMMON);
    });
    this.on(EventName.BI_WU_SHOP_REQ, this.requestGoods);
    this.on(EventName.BI_WU_SHOP_BUY_REQ, ({ data }) => this.buy(this.manager.getBiWuShopVo(data.id), data.count));
    // Changes of honour or of the contest's data can alter the flag without any shop message, so
    // both trigger a new check.
    RoleManager.getInstance().roleInfo.addEventListener(RoleVo.CHANGE_HONOR, checkFlag, this);
    BiWuManager.getInstance().addEventListener(BiWuManager.UPDATE_DATA, checkFlag, this);
  }

  protected override registerMsgHandler(): void {
    this.onMsgAfterConfig(M_WUDAO_SHOP, (message) => {
      // Parsing comes first, since the flag has to be judged by the new goods.
      this.manager.parseBiWuShopData(message);
      this.manager.checkFlag();
    });
    this.onMsgAfterConfig(M_WUDAO_SHOP_BUY, this.onBought);
  }

  protected requestGoods(): void {
    this.socket.send(C_WUDAO_SHOP.of({}));
  }

  /**
   * The message carries only the id of the goods, no count.
   */
  protected requestPurchase(id: number): void {
    this.socket.send(C_WUDAO_SHOP_BUY.of({ id }));
  }
}
