import { Controller } from '#core/app/Controller';
import { EventName } from '#core/app/EventName';
import { singleton } from '#core/lib/singleton';
import { C_GENERAL_REBORN_CANNOT_LIST, M_GENERAL_REBORN_CANNOT_LIST } from '#protocol';
import { PubGetDebrisPanel } from '#recruit/shared/PubGetDebrisPanel';
import type { RebirthManagerBase } from './RebirthManagerBase';
import { RebirthNewPanel } from './RebirthNewPanel';

/** What both kinds of rebirth do alike. They hear the same events and share one window. */
export abstract class RebirthControllerBase extends Controller {
  protected abstract readonly manager: RebirthManagerBase;
  private resultPanel: PubGetDebrisPanel | undefined;

  protected abstract sendRebirth(): void;

  protected override listNotification(): void {
    this.on(EventName.OPEN_MASTER_REBIRTH_PANEL, () => singleton(RebirthNewPanel).open());
    this.on(EventName.SEND_CANNOT_REBIRTH_LIST, () => this.socket.send(C_GENERAL_REBORN_CANNOT_LIST.of({})));
    this.on(EventName.SEND_MASTER_REBIRTH, () => {
      // An empty choice means that the other kind is meant.
      if (this.manager.chosenIds.length > 0) this.sendRebirth();
    });
  }

  protected override registerMsgHandler(): void {
    this.onMsg(M_GENERAL_REBORN_CANNOT_LIST, (message) => this.manager.parseCannotRebirthListMsg(message));
  }

  /** Despite its name, the reply's `generalId` is a template. */
  protected showResult({ generalId }: { generalId: number }): void {
    this.resultPanel ??= new PubGetDebrisPanel();
    this.resultPanel.open();
    this.resultPanel.setPubData(PubGetDebrisPanel.NO_PUB, [generalId]);
    this.manager.clearChoice();
  }
}
