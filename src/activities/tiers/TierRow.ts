import type { PlainFields, ReplyClass, ReplyMessage, RequestClass, RequestMessage } from '#core/codec/index';
import type { DataEventType } from '#engine';
import type { PropAwardSocketVo } from '#protocol';
import type { TierBaseManager } from './TierBaseManager';
import type { TierListRow } from './TierListManager';
import type { TotalPayVo } from './TotalPayVo';

/** What an info message tells. */
export interface TierInfo {
  /** In server seconds. */
  endTime: number;
  /** In hundredths; spending in gold. */
  sum: number;
  tiers: TotalPayVo[];
}

export interface TierEvents {
  /** The page asks for a tier. */
  claim: DataEventType<{ id: number }>;
  /** The activity's state is new. */
  update: DataEventType;
  /** A tier was granted. */
  award: DataEventType<{ id: number }>;
}

/** What differs on the page. */
export interface TierLook {
  sum: 'paidTotal' | 'paidToday' | 'spentTotal';
  /** Shows the targets on a strip with a bar. */
  hasStrip?: boolean;
  /** How much lower all lies in a target's badge. */
  badgeDrop?: number;
  /** There is a button that explains it. */
  hasHelp?: boolean;
}

/** An activity in which a sum of recharge or spending reaches tiers with awards: the row of one copy. */
export interface TierRow<
  Info extends ReplyMessage = ReplyMessage,
  Claim extends RequestMessage = RequestMessage,
  Reply extends ReplyMessage = ReplyMessage,
> extends TierListRow {
  info: ReplyClass<Info>;
  claim: RequestClass<Claim>;
  reply: ReplyClass<Reply>;
  read(message: Info): TierInfo;
  ask(id: number): PlainFields<Claim>;
  granted(reply: Reply): { id: number; award: readonly PropAwardSocketVo[] };
  events: TierEvents;
  look: TierLook;
}

/** The row of a copy's controller and views. */
export interface TierCopy extends TierRow {
  Manager: { getInstance(): TierBaseManager };
}
