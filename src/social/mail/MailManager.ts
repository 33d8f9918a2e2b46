import { ActivityIconConst } from '#city/ActivityIconConst';
import { setIconDot } from '#core/app/setIconDot';
import { singleton } from '#core/lib/singleton';
import { Emitter, eventType } from '#engine';
import type { PropsVo } from '#items/PropsVo';
import { type MailInfoSocketVo, MailState, MailType } from '#protocol';
import { MailVo } from './MailVo';

/** The player's mail box, as the server last told of it. */
export class MailManager extends Emitter {
  /** The box has changed. */
  static readonly UPDATE_MAIl_INFO_PANEL = eventType('UPDATE_MAIl_INFO_PANEL');

  /** The newest first. */
  private mails: readonly MailVo[] = [];

  static getInstance(): MailManager {
    return singleton(MailManager);
  }

  onMailListHandler(list: readonly MailInfoSocketVo[]): void {
    this.keep(list.map((info) => new MailVo().setData(info)));
  }

  onMailAddHandler(info: MailInfoSocketVo): void {
    this.keep([...this.mails.filter(({ id }) => id !== info.id), new MailVo().setData(info)]);
  }

  onMailDelListHandler(ids: readonly number[]): void {
    this.keep(this.mails.filter(({ id }) => !ids.includes(id)));
  }

  onMailReadHandler(ids: readonly number[]): void {
    this.mark(ids, (mail) => !mail.isRead, MailState.READ);
  }

  /** The attachments have been taken; returns those that were not known to be. */
  onMailRecHandler(ids: readonly number[]): PropsVo[] {
    return this.mark(ids, (mail) => mail.canClaim, MailState.CLAIMED).flatMap(({ awardList }) => awardList);
  }

  /** Puts a red dot on the mail icon, or takes it off. */
  checkAllMailBubble(): void {
    const hasPending = this.mails.some(({ isPending }) => isPending);
    setIconDot({ upId: ActivityIconConst.SORT_ID_MAIL }, hasPending);
  }

  /** What the tab of that kind lists, the newest first. */
  getMailListByType(type: MailType): readonly MailVo[] {
    return this.mails.filter(({ tab }) => tab === type);
  }

  /** Whether the tab of that kind has a red dot. */
  checkTabBubble(type: MailType): boolean {
    return this.getMailListByType(type).some(({ isPending }) => isPending);
  }

  /** The first tab with a red dot. */
  getShowTabType(): MailType {
    const hasNewsOnlyInGuild = !this.checkTabBubble(MailType.System) && this.checkTabBubble(MailType.Legion);
    return hasNewsOnlyInGuild ? MailType.Legion : MailType.System;
  }

  /** Changes those among the ids that are due for it, and returns them. */
  private mark(ids: readonly number[], isDue: (mail: MailVo) => boolean, state: number): MailVo[] {
    const changed = this.mails.filter((mail) => ids.includes(mail.id) && isDue(mail));
    for (const mail of changed) mail.state = state;
    // An open window asks again to mark what it shows as read: without a change it must not hear of one.
    if (changed.length > 0) this.announce();
    return changed;
  }

  private keep(mails: readonly MailVo[]): void {
    this.mails = mails.toSorted((a, b) => b.date - a.date || b.id - a.id);
    this.announce();
  }

  private announce(): void {
    this.checkAllMailBubble();
    this.emit(MailManager.UPDATE_MAIl_INFO_PANEL);
  }
}
