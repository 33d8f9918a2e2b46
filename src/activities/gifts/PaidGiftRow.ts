import type { PlainFields, ReplyClass, ReplyMessage, RequestClass, RequestMessage } from '#core/codec/index';
import type { DataEventType } from '#engine';
import type { GiftSubType } from '#protocol';
import type { word } from './giftTexts';
import type { PaidGiftBaseManager } from './PaidGiftBaseManager';
import type { PaidGiftVo } from './PaidGiftVo';

/** An activity that sells gifts for real money: the row of one copy. */
export interface PaidGiftRow<
  Info extends ReplyMessage = ReplyMessage,
  Claim extends RequestMessage = RequestMessage,
  Reply extends ReplyMessage = ReplyMessage,
> {
  info: ReplyClass<Info>;
  claim: RequestClass<Claim>;
  reply: ReplyClass<Reply>;
  read(message: Info): PaidGiftVo[];
  ask(id: string): PlainFields<Claim>;
  /** The id of the gift whose award was granted; nothing after a refusal. */
  granted(reply: Reply): string | undefined;
  /** A gift's award is wanted. */
  claimEvent: DataEventType<{ id: string }>;
  /** That event travels on the bus, not on the manager. */
  isOnBus?: boolean;
  subType: GiftSubType;
  priceWord: Parameters<typeof word>[0];
}

/** The row of a copy's controller and views. */
export interface PaidGiftCopy extends PaidGiftRow {
  Manager: { getInstance(): PaidGiftBaseManager };
}
