import { raw } from '#core/config/raw';
import { mapTable, readTable } from '#core/config/readTable';
import { ShopConst } from '#economy/shop/ShopConst';
import { ShopManager } from '#economy/shop/ShopManager';
import { Emitter, eventType } from '#engine';
import { FunctionOpenConst } from '#guide/FunctionOpenConst';
import { FunctionOpenManager } from '#guide/FunctionOpenManager';
import { BagManager } from '#items/BagManager';
import { type M_PUB_DATA, type M_PUB_DETAIL, type M_PUB_LOG_UPDATE, type PubLogSocketVo, PubType } from '#protocol';
import { BuyByMoneyTipPanel } from '#ui/base/BuyByMoneyTipPanel';
import { Message } from '#ui/base/Message';
import { MoneyUtil } from '#ui/util/MoneyUtil';
import type { PubDrawVo } from '../draw/PubDrawVo';
import { DrawSize } from '../PubConst';
import type { PubFamily } from '../PubFamily';
import { word } from '../pubTexts';
import { DrawLog } from './DrawLog';
import type { DrawLogVo } from './DrawLogVo';
import { type PoolColumn, PubConfigVo, type PubScoreConfigVo } from './PubConfigVo';

/** What the server has told of one pub. */
interface PubState {
  freeTimes: number;
  discountTimes: number;
  leftDraw: number;
  score: number;
  /** It only grows. */
  readonly claimed: Set<number>;
  readonly log: DrawLog;
}

/** Where the recruit item is sold, by the kind of pub. */
const SHOP_PAGES: Record<number, number | undefined> = {
  [PubType.Normal]: ShopConst.VIEW_PAGE_COIN,
  [PubType.Top]: ShopConst.VIEW_PAGE_GOLD,
};

const held = (tid: number) => BagManager.getInstance().getPropsCountByTid(tid);

/** The pubs of one family: their tables, their state, what a tap on a draw button does, and their red dots. */
export abstract class PubManagerBase extends Emitter {
  /** A revealed card asks for its presentation. */
  static readonly UPDATE_DRAW_ANIMATE = eventType<{ isStop: boolean; pubDrawVo: PubDrawVo }>('UPDATE_DRAW_ANIMATE');

  /** A draw is on its way, in any pub of the family, the super pub included. */
  isSendDraw = false;

  protected abstract readonly poolColumn: PoolColumn;
  private pubs = new Map<number, PubConfigVo>();
  private tiers = new Map<number, PubScoreConfigVo[]>();
  private readonly states = new Map<number, PubState>();
  private pushedIds: readonly number[] = [];

  protected abstract get family(): PubFamily;

  /** The templates of the generals that pass by on the pub's page; a fresh list. */
  abstract getPubShowList(pubId: number): number[];

  protected abstract toLogVo(record: PubLogSocketVo): DrawLogVo;

  parseConfig(table: unknown): void {
    this.pubs = mapTable(table, (id, row) => new PubConfigVo(id, row, this.poolColumn));
  }

  parseScoreConfig(table: unknown): void {
    const rows = readTable(table, { score_list: raw.list(raw.record({ id: raw.number, score: raw.number })) });
    this.tiers = new Map(
      [...rows].map(([pubId, { score_list }]) => [
        pubId,
        score_list.map(({ id, score }) => ({ scoreId: id, score })).sort((a, b) => b.score - a.score),
      ]),
    );
  }

  updatePubData({ pubInfo }: M_PUB_DATA): void {
    for (const { pubId, freeTimes } of pubInfo) this.stateOf(pubId.value).freeTimes = freeTimes.value;
    this.pushedIds = pubInfo.map(({ pubId }) => pubId.value);
    this.announce();
    this.askForDetails();
  }

  /** Of the pubs that the last push named. */
  askForDetails(): void {
    const { dispatcher, events } = this.family;
    for (const pubId of this.pushedIds) dispatcher.emit(events.REQ_PUB_DETAIL, { pubId });
  }

  updatePubDetailData({ pubId, score, pubLog, discountTimes, leftDraw, hadGainList }: M_PUB_DETAIL): void {
    const state = this.stateOf(pubId.value);
    state.discountTimes = discountTimes.value;
    state.leftDraw = leftDraw.value;
    state.score = score;
    for (const scoreId of hadGainList) state.claimed.add(scoreId.value);
    state.log.replace(pubLog.map((record) => this.toLogVo(record)));
    this.announce({ pubId: pubId.value });
  }

  updatePubLog({ pubId, pubLog }: M_PUB_LOG_UPDATE): void {
    const { dispatcher, events } = this.family;
    this.stateOf(pubId.value).log.merge(pubLog.map((record) => this.toLogVo(record)));
    dispatcher.emit(events.UPDATE_PUB_LOG);
  }

  addClaimedTier(pubId: number, scoreId: number): void {
    this.stateOf(pubId).claimed.add(scoreId);
    this.announce({ pubId });
  }

  /** By ascending id. */
  getPubConfig(): PubConfigVo[] {
    return [...this.pubs.values()];
  }

  getPubConfigById(pubId: number): PubConfigVo | undefined {
    return this.pubs.get(pubId);
  }

  getPubTypeById(pubId: number): number | undefined {
    return this.pubs.get(pubId)?.type;
  }

  /** 0 when the family has no such pub. */
  getPubIdByType(type: PubType): number {
    return this.getPubConfig().find((pub) => pub.type === type)?.id ?? 0;
  }

  getRemainFreeTimes(pubId: number): number {
    return this.stateOf(pubId).freeTimes;
  }

  getDiscountTimes(pubId: number): number {
    return this.stateOf(pubId).discountTimes;
  }

  /** The draws until an orange one is sure. */
  getLeftDrawTimes(pubId: number): number {
    return this.stateOf(pubId).leftDraw;
  }

  /** The recruit items that a draw of that size takes. */
  getConsumeNum(pubId: number, times: number): number {
    const pub = this.pubs.get(pubId);
    return (times === DrawSize.ONE ? pub?.onceNum : pub?.tenNum) ?? 0;
  }

  getCurScore(pubId: number): number {
    return this.stateOf(pubId).score;
  }

  /** The highest tier first. */
  getPubScoreConfig(pubId: number): readonly PubScoreConfigVo[] {
    return this.tiers.get(pubId) ?? [];
  }

  getScoreByScoreId(pubId: number, scoreId: number): number | undefined {
    return this.getPubScoreConfig(pubId).find((tier) => tier.scoreId === scoreId)?.score;
  }

  /** The tier is claimed. */
  checkScoreIdIsRec(pubId: number, scoreId: number): boolean {
    return this.stateOf(pubId).claimed.has(scoreId);
  }

  /** The tier is reached, claimed or not. */
  getIsCanRecScore(pubId: number, scoreId: number): boolean {
    return this.getCurScore(pubId) >= (this.getScoreByScoreId(pubId, scoreId) ?? Number.POSITIVE_INFINITY);
  }

  /** Some tier waits to be claimed. */
  getHasRecScore(pubId: number): boolean {
    return this.getPubScoreConfig(pubId).some(
      ({ scoreId }) => this.getIsCanRecScore(pubId, scoreId) && !this.checkScoreIdIsRec(pubId, scoreId),
    );
  }

  getLogList(pubId: number): DrawLogVo[] {
    return this.stateOf(pubId).log.read();
  }

  /** Asks for the draw and says true, or else offers the missing items or refuses. */
  checkIsCanDraw(pubId: number, times: number): boolean {
    const pub = this.pubs.get(pubId);
    const buyTimes = pub && this.affordableDraw(pub, times);
    if (buyTimes !== undefined) {
      this.requestDraw(pubId, buyTimes);
      return true;
    }
    this.isSendDraw = false;
    if (pub?.type === PubType.Normal || !this.popBuyTip(pubId, times)) Message.show(word('tooFewItems'));
    return false;
  }

  /** Offers to buy what is missing for the draw; false when the mall does not sell it now. */
  popBuyTip(pubId: number, times: number): boolean {
    const pub = this.pubs.get(pubId);
    const page = pub && SHOP_PAGES[pub.type];
    const goods = page ? ShopManager.getInstance().getShopBaseVo(page, pub.material) : undefined;
    if (!pub || !goods?.isOpen() || goods.isSoldOut) return false;
    const { payType } = goods;
    const count = this.getConsumeNum(pubId, times) - held(pub.material);
    const price = goods.price * count;
    const balance = MoneyUtil.getMoneyCountByType(payType);
    const onOk = () => {
      // The server buys the missing items as part of the draw.
      if (balance >= price) this.requestDraw(pubId, times);
      else MoneyUtil.judgeNeedMoneyCountByType(payType, price, true);
    };
    BuyByMoneyTipPanel.getInstance().offer({ payType, price, materialTid: pub.material, count, onOk });
    return true;
  }

  /** The bag holds that many of the pub's recruit item. */
  checkDrawBubble(pubId: number, count: number): boolean {
    const pub = this.pubs.get(pubId);
    return pub !== undefined && held(pub.material) >= count;
  }

  checkBubbleByPubId(pubId: number): boolean {
    const pub = this.pubs.get(pubId);
    if (!pub) return false;
    if (pub.type === PubType.Super) {
      const isOpen = FunctionOpenManager.getInstance().isOpen(FunctionOpenConst.FUNOPEN_SUPER_PUB);
      return isOpen && this.family.superManager.checkBubble();
    }
    return (
      this.getRemainFreeTimes(pubId) > 0 ||
      this.getHasRecScore(pubId) ||
      this.checkDrawBubble(pubId, pub.onceNum) ||
      this.checkDrawBubble(pubId, pub.tenNum)
    );
  }

  /** Whether any pub of the family earns a red dot. */
  checkBubble(): boolean {
    return this.getPubConfig().some(({ id }) => this.checkBubbleByPubId(id));
  }

  /** The size to ask for; nothing when neither a free draw nor the bag covers it. */
  private affordableDraw({ id, type, material }: PubConfigVo, times: number): number | undefined {
    if (times === DrawSize.ONE && this.getRemainFreeTimes(id) > 0) return times;
    if (times !== DrawSize.ONE && type === PubType.Normal) return held(material) > 0 ? DrawSize.ALL : undefined;
    return held(material) >= this.getConsumeNum(id, times) ? times : undefined;
  }

  private requestDraw(pubId: number, buyTimes: number): void {
    const { dispatcher, events } = this.family;
    dispatcher.emit(events.REQ_PUB_DRAW, { pubId, buyTimes });
  }

  private announce(changed?: { pubId: number }): void {
    const { dispatcher, events } = this.family;
    dispatcher.emit(events.UPDATE_PUB_DATA, changed);
    this.checkBubble();
  }

  private stateOf(pubId: number): PubState {
    let state = this.states.get(pubId);
    if (!state) {
      state = { freeTimes: 0, discountTimes: 0, leftDraw: 0, score: 0, claimed: new Set(), log: new DrawLog() };
      this.states.set(pubId, state);
    }
    return state;
  }
}
