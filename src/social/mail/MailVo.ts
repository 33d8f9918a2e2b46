import { PropsVo } from '#items/PropsVo';
import { type MailInfoSocketVo, MailState, MailType } from '#protocol';

/** One mail of the player's box. */
export class MailVo {
  id = 0;
  type = 0;
  /** Plain text. */
  title = '';
  /** Server seconds. */
  date = 0;
  /** A `MailState`; any other value is unread too. */
  state = 0;
  /** Marked-up text, unless another player wrote it. */
  content = '';
  /** What is attached. */
  awardList: readonly PropsVo[] = [];

  get isRead(): boolean {
    return this.state === MailState.READ || this.state === MailState.CLAIMED;
  }

  get canClaim(): boolean {
    return this.awardList.length > 0 && this.state !== MailState.CLAIMED;
  }

  /** Whether it calls for a red dot. */
  get isPending(): boolean {
    return !this.isRead || this.canClaim;
  }

  /** Guild mail has a tab of its own; all other kinds are listed with the system's. */
  get tab(): MailType {
    return this.type === MailType.Legion ? MailType.Legion : MailType.System;
  }

  setData(info: MailInfoSocketVo): this {
    const { id, title, date, content } = info;
    Object.assign(this, { id, title, date, content, type: info.type.value, state: info.state.value });
    this.awardList = info.awardList.map((item) => new PropsVo().setPropBagMsgData(item));
    return this;
  }
}
