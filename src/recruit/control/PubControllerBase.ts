import { Controller } from '#core/app/Controller';
import { hearReconnect } from '#core/app/hearReconnect';
import { singleton } from '#core/lib/singleton';
import type { EventType, GameEvent } from '#engine';
import { ShowRewardPropPanel } from '#items/shared/ShowRewardPropPanel';
import type { M_PUB_SCORE_AWARD } from '#protocol';
import { knownAwards } from '../data/DrawPoolVo';
import type { PubListPanelBase } from '../list/PubListPanelBase';
import type { PubFamily } from '../PubFamily';
import type { PubDetailPanelBase } from '../page/PubDetailPanelBase';
import type { PoolPanelBase } from '../pool/PoolPanelBase';
import type { PubScoreAwardPanelBase } from '../score/PubScoreAwardPanelBase';

interface Screens {
  List: new () => PubListPanelBase;
  Page: new () => PubDetailPanelBase;
  Pool: new () => PoolPanelBase;
  Claim: new () => PubScoreAwardPanelBase;
}

/** Ties the Normal and Top pubs of one family to the server, and opens their screens. */
export abstract class PubControllerBase extends Controller {
  /** The templates owned when the last draw was asked for: by its reply the new ones may have joined. */
  protected ownedBefore = new Set<number>();
  private claimPanel: PubScoreAwardPanelBase | undefined;

  constructor(
    protected readonly family: PubFamily,
    private readonly screens: Screens,
  ) {
    super();
  }

  protected abstract get ownedTids(): number[];

  /** `drawn` is in the server's order. */
  protected abstract showResult(pubId: number, times: number, drawn: readonly number[]): void;

  /** The requests that the login's push has raised came too early for the socket. */
  override gameStartCallBack(): void {
    this.family.manager.askForDetails();
  }

  protected override listNotification(): void {
    this.serveScreens();
    this.serveRequests();
    hearReconnect(this.onReconnect, this);
  }

  protected override registerMsgHandler(): void {
    const { manager, messages, dispatcher, events } = this.family;
    this.onMsgAfterConfig(messages.data, (message) => manager.updatePubData(message));
    this.onMsgAfterConfig(messages.detail, (message) => manager.updatePubDetailData(message));
    this.onMsgAfterConfig(messages.log, (message) => manager.updatePubLog(message));
    this.onMsgAfterConfig(messages.claimed, this.onClaimed);
    this.onMsgAfterConfig(messages.drawn, ({ pubId, buyTimes, generalId }) => {
      dispatcher.emit(events.PUB_DRAW_BACK);
      this.showResult(pubId.value, buyTimes.value, generalId);
    });
  }

  /** Hears an event of the family for the rest of the run. */
  protected hear<E extends GameEvent<unknown>>(type: EventType<E>, handler: (event: NoInfer<E>) => void): void {
    this.family.dispatcher.addEventListener(type, handler, this);
  }

  private serveScreens(): void {
    const { events, manager } = this.family;
    const { List, Page, Pool, Claim } = this.screens;
    this.hear(events.OPEN_LIST, () => singleton(List).open());
    this.hear(events.OPEN_DETAIL, ({ data }) => {
      if (!manager.getPubConfigById(data.pubId)) return;
      singleton(Page).setData(data.pubId);
      singleton(Page).open();
    });
    this.hear(events.OPEN_PUB_PICTURE_PANEL, ({ data }) => {
      singleton(Pool).open();
      singleton(Pool).setData(data.pubId);
    });
    this.hear(events.OPEN_PUB_AWARD_PANEL, ({ data }) => {
      this.claimPanel = singleton(Claim);
      this.claimPanel.open();
      this.claimPanel.setData(data.pubId, data.scoreId);
    });
  }

  private serveRequests(): void {
    const { socket } = this;
    const { events, messages } = this.family;
    this.hear(events.REQ_PUB_DETAIL, ({ data }) => socket.send(messages.askDetail.of(data)));
    this.hear(events.REQ_PUB_LOG, ({ data }) => socket.send(messages.askLog.of(data)));
    this.hear(events.REQ_PUB_DRAW, ({ data }) => {
      this.ownedBefore = new Set(this.ownedTids);
      socket.send(messages.draw.of(data));
    });
    this.hear(events.REQ_PUB_DRAW_EFFECT, () => socket.send(messages.drawEnd.of({})));
    this.hear(events.REQ_PUB_SCORE_AWARD, ({ data: { pubId, score } }) =>
      socket.send(messages.claim.of({ pubId, scoreId: score })),
    );
  }

  /** A draw that was on its way is not sent again, and no reply to it will come. */
  private onReconnect(): void {
    this.family.manager.isSendDraw = false;
    this.family.manager.askForDetails();
  }

  private onClaimed({ pubId, scoreId, awardList }: M_PUB_SCORE_AWARD): void {
    this.family.manager.addClaimedTier(pubId.value, scoreId.value);
    this.claimPanel?.close();
    ShowRewardPropPanel.showByPropsList(knownAwards(awardList));
  }
}
