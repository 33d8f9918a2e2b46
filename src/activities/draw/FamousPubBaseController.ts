/*
 * Connects one copy of the draw to the server. Views emit request events on the copy's manager,
 * and this controller turns them into the message classes that the copy's row supplies. Replies go
 * back into the manager, which then tells the views. Nothing here names a particular copy, so
 * manager, messages and windows all have to be taken from `copy`.
 */
import { Controller } from '#core/app/Controller';
import { EventName } from '#core/app/EventName';
import { forCopy } from '#core/lib/forCopy';
import { hearBag } from '#items/shared/hearBag';
import { ShowRewardPropPanel } from '#items/shared/ShowRewardPropPanel';
import type { FamousPubLogType, PropAwardSocketVo } from '#protocol';
import { AwardUtil } from '#welfare/shared/AwardUtil';
import type { DrawCopy } from './DrawRow';
import { drawItemOnSale } from './drawItem';
import { FamousPubBaseManager } from './FamousPubBaseManager';
import { FamousPubBuyPanel } from './FamousPubBuyPanel';
import { FamousPubLogPanel } from './log/FamousPubLogPanel';

const { OPEN_PROPS_BUY_PANEL, OPEN_RECORD_PANEL, REQ_PROPS_BUY, REQ_DRAW, REQ_REC_BOX_AWARD, REQ_PUB_LOG } =
  FamousPubBaseManager;

/** Sends what the views of a draw ask for, takes in the server's messages, and opens the draw's two windows. */
export class FamousPubBaseController extends Controller {
  declare readonly copy: DrawCopy;
  private gPropsBuyPanel: FamousPubBuyPanel | undefined;
  private gFamousPubLogPanel: FamousPubLogPanel | undefined;

  get manager(): FamousPubBaseManager {
    return this.copy.Manager.getInstance();
  }

  protected override listNotification(): void {
    const { manager, socket } = this;
    const { buy, draw, ask, claim, askLog } = this.copy;
    manager.addEventListener(OPEN_PROPS_BUY_PANEL, this.openPropsBuyPanel, this);
    manager.addEventListener(OPEN_RECORD_PANEL, ({ data }) => this.openRecordPanel(data), this);
    // `checkBubble` counts the draw items in the bag, so a change there can turn the red dot on or
    // off without any message from the draw.
    hearBag(manager.checkBubble, manager);
    manager.addEventListener(REQ_PROPS_BUY, ({ data }) => socket.send(buy.of({ count: data.count })), this);
    manager.addEventListener(REQ_DRAW, ({ data }) => socket.send(draw.of(ask(data))), this);
    // The card's `masterId` travels as `generalId`, and the event's `id` as `boxId`.
    manager.addEventListener(
      REQ_REC_BOX_AWARD,
      ({ data }) => socket.send(claim.of({ generalId: data.masterId, boxId: data.id })),
      this,
    );
    manager.addEventListener(REQ_PUB_LOG, ({ data }) => socket.send(askLog.of({ logType: data.type })), this);
    this.on(EventName.SOCKET_CLOSE, () => {
      // A reply lost with the connection would otherwise hold back the next draw until the
      // manager's ten-second wait runs out.
      manager.isClickDraw = false;
    });
  }

  protected override registerMsgHandler(): void {
    const { manager } = this;
    const { panel, drawn, claimed, fullLog, ownLog } = this.copy;
    this.onMsgAfterConfig(panel, (message) => manager.updatePanelData(message));
    this.onMsgAfterConfig(drawn, (message) => {
      // The manager goes first, so the new counts are stored and the wait is lifted before the
      // awards appear.
      manager.onResDrawHandler(message);
      showAwards(message);
    });
    this.onMsgAfterConfig(claimed, (message) => {
      manager.onResRecBoxAwardHandler(message);
      showAwards(message);
    });
    this.onMsgAfterConfig(fullLog, (message) => manager.onUpdateAllLogHandler(message));
    this.onMsgAfterConfig(ownLog, (message) => manager.onUpdateOwnLogHandler(message));
  }

  private openPropsBuyPanel(): void {
    // Looked up anew on every request; with no item on sale, no window is built or opened.
    const item = drawItemOnSale();
    if (!item) return;
    // Built on first use for this copy, then kept and reused.
    this.gPropsBuyPanel ??= new (forCopy(FamousPubBuyPanel, this.copy))();
    // Opening comes before `setData`, which writes to widgets that `configUI` creates.
    this.gPropsBuyPanel.open();
    this.gPropsBuyPanel.setData(item);
  }

  private openRecordPanel(type: FamousPubLogType): void {
    this.gFamousPubLogPanel ??= new (forCopy(FamousPubLogPanel, this.copy))();
    this.gFamousPubLogPanel.open();
    this.gFamousPubLogPanel.setPage(type);
  }
}

function showAwards({ awardList }: { awardList: readonly PropAwardSocketVo[] }): void {
  ShowRewardPropPanel.showByPropsList(AwardUtil.fromMessage(awardList));
}
