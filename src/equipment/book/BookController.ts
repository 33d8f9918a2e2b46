/*
 * Connects the book's window, its store and the server. A notification opens the panel; the page
 * shown there makes the store emit `BOOK_REQ`, which becomes a request here. The reply goes back
 * into the store, whose `UPDATE_DATA` lets the page colour its cells. The page number of
 * `BookConst` ties the steps together.
 */
import { Controller } from '#core/app/Controller';
import { EventName } from '#core/app/EventName';
import type { RequestMessage } from '#core/codec/index';
import { singleton } from '#core/lib/singleton';
import {
  C_BAOJIA_MANUAL,
  C_GENERAL_MANUAL,
  C_GOD_EQUIP_MANUAL,
  C_RIDE_MANUAL,
  C_SUB_GENERAL_MANUAL,
  M_BAOJIA_MANUAL,
  M_GENERAL_MANUAL,
  M_GOD_EQUIP_MANUAL,
  M_RIDE_MANUAL,
  M_SUB_GENERAL_MANUAL,
} from '#protocol';
import { BookConst } from './BookConst';
import { BookManager } from './BookManager';
import { BookPanel } from './BookPanel';

/**
 * Holds the classes, not instances, so that `askFor` builds a new message for every request.
 */
const REQUESTS = new Map<number, new () => RequestMessage>([
  [BookConst.PAGE_MASTER, C_GENERAL_MANUAL],
  [BookConst.PAGE_SUB_MASTER, C_SUB_GENERAL_MANUAL],
  [BookConst.PAGE_HORSE, C_RIDE_MANUAL],
  [BookConst.PAGE_GOD_EQUIP, C_GOD_EQUIP_MANUAL],
  [BookConst.PAGE_GOD_CLOTH, C_BAOJIA_MANUAL],
]);

/** Opens the collection book, and fetches what each page has collected. */
export class BookController extends Controller {
  private readonly book = BookManager.getInstance();

  static getInstance(): BookController {
    return singleton(BookController);
  }

  protected override listNotification(): void {
    // An event without data, or without a page in it, opens the generals.
    this.on(EventName.OPEN_BOOK_PANEL, ({ data }) =>
      singleton(BookPanel).showPanel(data?.page ?? BookConst.PAGE_MASTER),
    );
    this.book.addEventListener(BookManager.BOOK_REQ, ({ data }) => this.askFor(data), this);
  }

  protected override registerMsgHandler(): void {
    this.onMsg(M_GENERAL_MANUAL, (reply) => this.book.parseMasterMsgData(reply));
    this.onMsg(M_SUB_GENERAL_MANUAL, (reply) => this.book.parseSubMasterMsgData(reply));
    this.onMsg(M_RIDE_MANUAL, (reply) => this.book.parseHorseMsgData(reply));
    this.onMsg(M_GOD_EQUIP_MANUAL, (reply) => this.book.parseGodEquipMsgData(reply));
    this.onMsg(M_BAOJIA_MANUAL, (reply) => this.book.parseGodClothMsgData(reply));
  }

  /**
   * A page without a row in `REQUESTS` is passed over silently, so a new page needs a row there as
   * well as a handler for its reply.
   */
  private askFor(page: number): void {
    const Request = REQUESTS.get(page);
    if (Request) this.socket.send(new Request());
  }
}
