/*
 * Carries the equipment mall's requests to the server and spreads its answers. Views emit global
 * events for buying, refreshing and clearing, and this class turns them into messages. Goods,
 * cool-down and prices come only with M_EQUIP_SHOP, which the manager parses; the answers to the
 * three requests just trigger a notice or an animation.
 */
import { ActivityIconConst } from '#city/ActivityIconConst';
import { Controller } from '#core/app/Controller';
import { EventName } from '#core/app/EventName';
import { setIconDot } from '#core/app/setIconDot';
import { singleton } from '#core/lib/singleton';
import { FunctionOpenConst } from '#guide/FunctionOpenConst';
import { FunctionOpenManager } from '#guide/FunctionOpenManager';
import { GuideManager } from '#guide/GuideManager';
import {
  C_CLEAR_CD,
  C_EQUIP_SHOP_BUY,
  C_REFRESH_EQUIP_SHOP,
  M_CLEAR_CD,
  M_EQUIP_SHOP,
  M_EQUIP_SHOP_BUY,
  M_REFRESH_EQUIP_SHOP,
} from '#protocol';
import { Message } from '#ui/base/Message';
import { announcePurchase, mayBuy } from '../shared/purchase';
import { EquipMallManager } from './EquipMallManager';
import { EquipMallPanel } from './EquipMallPanel';
import { guideToIcon } from './equipMallGuide';
import { word } from './equipMallTexts';

const SUCCESS = 1;

/** Opens the equipment mall, buys, refreshes and clears there, and keeps the red dot of its icon. */
export class EquipMallController extends Controller {
  private readonly manager = EquipMallManager.getInstance();

  static getInstance(): EquipMallController {
    return singleton(EquipMallController);
  }

  protected override listNotification(): void {
    this.on(EventName.OPEN_EQUIP_MALL_PANEL, () => {
      if (FunctionOpenManager.getInstance().isOpen(FunctionOpenConst.FUNOPEN_EQUIP_MALL, true))
        singleton(EquipMallPanel).open();
    });
    this.on(EventName.EQUIP_MALL_BUY_REQ, ({ data }) => this.buy(data.id, data.count));
    this.on(EventName.EQUIP_MALL_REFRESH_REQ, () => this.socket.send(C_REFRESH_EQUIP_SHOP.of({})));
    this.on(EventName.EQUIP_MALL_CD_REQ, () => this.socket.send(C_CLEAR_CD.of({})));
    this.on(EventName.FUNCTION_OPEN_FLY_ICON_COMPLETE, guideToIcon);
    GuideManager.getInstance().addEventListener(GuideManager.NOMAL_GUIDE_CHANGE, guideToIcon, this);
    // The manager emits this after each parsed M_EQUIP_SHOP, so the dot follows the server's
    // latest cool-down.
    this.manager.addEventListener(EquipMallManager.FLAG_VALUE_CHANGE, this.updateDot, this);
  }

  protected override registerMsgHandler(): void {
    const { manager } = this;
    this.onMsgAfterConfig(M_EQUIP_SHOP, (message) => manager.parseEquipMallData(message));
    // Nothing is counted here, unlike in the underground shop: the stock shown changes when the
    // next M_EQUIP_SHOP replaces the list.
    this.onMsgAfterConfig(M_EQUIP_SHOP_BUY, ({ id }) => announcePurchase(manager.getEquipMallVo(id.value)));
    this.onMsgAfterConfig(M_REFRESH_EQUIP_SHOP, ({ result }) => {
      // This only tells the goods view to slide in; the new goods are not part of what is read
      // from this answer.
      if (result.value === SUCCESS) manager.emit(EquipMallManager.UPDATE_REFRESH);
    });
    this.onMsgAfterConfig(M_CLEAR_CD, ({ result }) => {
      if (result.value === SUCCESS) Message.show(word('cleared'));
    });
  }

  /** The request carries no count. */
  private buy(id: number, count: number): void {
    // A refresh may have replaced the goods since the cell was drawn. An id that is gone finds
    // nothing and is not sent.
    const goods = this.manager.getEquipMallVo(id);
    if (goods && mayBuy(goods, count)) this.socket.send(C_EQUIP_SHOP_BUY.of({ id }));
  }

  private updateDot(): void {
    // Lit while a refresh is possible, so with 35,999 seconds of cool-down left but not with
    // 36,000.
    setIconDot({ downId: ActivityIconConst.ICON_EQUIP_MALL }, this.manager.isFlag);
  }
}
