import type { PlainFields, ReplyClass, RequestClass } from '#core/codec/index';
import type {
  C_FAMOUS_BUY_COUNT,
  C_FAMOUS_DRAW,
  C_REQ_FAMOUS_DRAW,
  C_REQ_FAMOUS_LOG,
  M_FAMOUS_AWARD,
  M_FAMOUS_FULL_LOG,
  M_FAMOUS_GENERAL_PANEL,
  M_FAMOUS_PRIVATE_LOG,
  M_RES_FAMOUS_AWARD,
} from '#protocol';
import type { FamousPubBaseManager } from './FamousPubBaseManager';

export interface DrawChoice {
  /** The id of the card, not of the general. */
  masterId: number;
  times: number;
  /** 1 pays gold for the missing draw items. */
  isAutoBuy: 0 | 1;
}

/** A draw for famous generals: the row of one copy. */
export interface DrawRow<
  Panel extends M_FAMOUS_GENERAL_PANEL = M_FAMOUS_GENERAL_PANEL,
  Draw extends C_FAMOUS_DRAW = C_FAMOUS_DRAW,
> {
  panel: ReplyClass<Panel>;
  /** In server seconds; 0 where the message has none. */
  endOf(message: Panel): number;
  buy: RequestClass<C_FAMOUS_BUY_COUNT>;
  draw: RequestClass<Draw>;
  ask(choice: DrawChoice): PlainFields<Draw>;
  drawn: ReplyClass<M_FAMOUS_AWARD>;
  claim: RequestClass<C_REQ_FAMOUS_DRAW>;
  claimed: ReplyClass<M_RES_FAMOUS_AWARD>;
  askLog: RequestClass<C_REQ_FAMOUS_LOG>;
  fullLog: ReplyClass<M_FAMOUS_FULL_LOG>;
  ownLog: ReplyClass<M_FAMOUS_PRIVATE_LOG>;
  /** The listed activity that says whether it runs; without one its own end time does. */
  activityId?: number;
  /** The hub's tab that gets the red dot. */
  tab: number;
  /** From the top of a card to its general. */
  headTop: number;
}

/** The row of a copy's controller and views. */
export interface DrawCopy extends DrawRow {
  Manager: { getInstance(): FamousPubBaseManager };
}
