/*
 * Links a family's super pub to the server in both directions. Events raised on the super manager
 * open screens or become socket messages, and replies either update that manager or bring up the
 * result screen. The event types are statics of `SuperPubManagerBase`, imported here as `Events`.
 * Subclasses supply the family and the panel classes, and may extend `onExchanged`.
 */
import { Controller } from '#core/app/Controller';
import { log } from '#core/lib/log';
import { singleton } from '#core/lib/singleton';
import type { EventType, GameEvent } from '#engine';
import { FunctionOpenConst } from '#guide/FunctionOpenConst';
import { FunctionOpenManager } from '#guide/FunctionOpenManager';
import type { PropsVo } from '#items/PropsVo';
import { type M_RETURN_SUPER_DRAW, PubType } from '#protocol';
import type { PopPanel } from '#ui/base/PopPanel';
import { knownAwards } from '../data/DrawPoolVo';
import { SuperPubManagerBase as Events } from '../data/SuperPubManagerBase';
import type { PubFamily } from '../PubFamily';
import type { SuperPubDetailPanelBase } from '../page/SuperPubDetailPanelBase';
import type { PoolPanelBase } from '../pool/PoolPanelBase';
import type { ScoreShopPanelBase } from '../score/ScoreShopPanelBase';
import { ResultScreen } from './ResultScreen';

/**
 * Classes, not instances: `singleton` supplies the panel when an event first needs it.
 */
interface Screens {
  Page: new () => SuperPubDetailPanelBase;
  Pool: new () => PoolPanelBase;
  Shop: new () => ScoreShopPanelBase;
  Result: new () => PopPanel & { setSuperPubData(pubId: number, masterType: number, items: PropsVo[]): void };
}

/** Ties the super pub of one family to the server, and opens its screens. */
export abstract class SuperPubControllerBase extends Controller {
  /** Once it has been opened. */
  protected shop: ScoreShopPanelBase | undefined;

  constructor(
    private readonly family: PubFamily,
    private readonly screens: Screens,
    /** The log line for a reply without a type. */
    private readonly badType: string,
  ) {
    super();
  }

  protected override listNotification(): void {
    const { socket } = this;
    const { messages } = this.family;
    const { Page, Pool, Shop } = this.screens;
    // Only the main page is held back by the function check; the pool and the shop open without
    // one.
    this.hear(Events.OPEN_SUPER_PUB_DETAIL_PANEL, () => {
      if (FunctionOpenManager.getInstance().isOpen(FunctionOpenConst.FUNOPEN_SUPER_PUB, true)) singleton(Page).open();
    });
    this.hear(Events.OPEN_SUPER_PUB_PICTURE_PANEL, ({ data }) => {
      // The panel is already open when it gets its type, the reverse of `ResultScreen`, which
      // fills first and opens afterwards.
      singleton(Pool).open();
      singleton(Pool).setData(data.masterType);
    });
    this.hear(Events.OPEN_SUPER_PUB_AWARD_PANEL, ({ data }) => {
      this.shop = singleton(Shop);
      this.shop.open();
      this.shop.setData(data.masterType);
    });
    // What the client calls `masterType` travels to the server as `superType`, here and in the
    // exchange.
    this.hear(Events.REQ_SUPER_PUB_DRAW, ({ data }) =>
      socket.send(messages.superDraw.of({ superType: data.masterType })),
    );
    this.hear(Events.REQ_SUPER_PUB_DRAW_EFFECT, () => socket.send(messages.superDrawEnd.of({})));
    this.hear(Events.REQ_SUPER_PUB_SCORE_AWARD, ({ data }) =>
      socket.send(messages.exchange.of({ superType: data.masterType, itemTid: data.tid })),
    );
    this.hear(Events.REQ_SUPER_PUB_LOG, () => socket.send(messages.askSuperLog.of({})));
  }

  protected override registerMsgHandler(): void {
    const { superManager, messages } = this.family;
    this.onMsgAfterConfig(messages.superPanel, (message) => superManager.updatePubDetailData(message));
    this.onMsgAfterConfig(messages.superLog, (message) => superManager.updatePubLog(message));
    this.onMsgAfterConfig(messages.superDrawn, this.onDrawn);
    this.onMsgAfterConfig(messages.exchanged, this.onExchanged);
  }

  /**
   * Subclasses that override this should call it, or the score data is not refreshed after an
   * exchange.
   */
  protected onExchanged(): void {
    this.family.superManager.updatePubScoreAwardData();
  }

  /**
   * Listens on the super manager, not on `family.dispatcher`, so super pub events emitted on the
   * latter are not heard here.
   */
  private hear<E extends GameEvent<unknown>>(type: EventType<E>, handler: (event: NoInfer<E>) => void): void {
    this.family.superManager.addEventListener(type, handler, this);
  }

  private onDrawn({ superType, drawAward }: M_RETURN_SUPER_DRAW): void {
    const { manager, superManager } = this.family;
    // Sent before the type is checked, so listeners learn that the reply has come even when no
    // result screen follows.
    superManager.emit(Events.SUPER_PUB_DRAW_BACK);
    // A type of 0 is logged and dropped, while 1 goes on to the result.
    if (superType.value <= 0) {
      log.warn(this.badType);
      return;
    }
    // The reply names no pub, so the id is found through the ordinary manager, which keeps the
    // super pub among its rows and gives 0 if there is none.
    ResultScreen.show(this.screens.Result, (panel) =>
      panel.setSuperPubData(manager.getPubIdByType(PubType.Super), superType.value, knownAwards(drawAward)),
    );
  }
}
