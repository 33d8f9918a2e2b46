import type { PlainFields, ReplyClass, RequestClass } from '#core/codec/index';
import type { C_FAMOUS_DRAW, M_FAMOUS_GENERAL_PANEL } from '#protocol';
import type { FAMOUS_DRAW_COPIES } from '#protocol/activityCopies';
import type { FamousPubBaseManager } from './FamousPubBaseManager';

type Messages = (typeof FAMOUS_DRAW_COPIES)[1];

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
> extends Omit<Messages, 'panel' | 'draw'> {
  panel: ReplyClass<Panel>;
  /** In server seconds; 0 where the message has none. */
  endOf(message: Panel): number;
  draw: RequestClass<Draw>;
  ask(choice: DrawChoice): PlainFields<Draw>;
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
