/*
 * Draws the card of one login day, with the look from `copy` and the claim state read from the
 * manager when the day is set.
 */
import { DayCardBase, type DayCardLook } from '#welfare/shared/DayCardBase';
import type { LoginCopy } from './LoginRow';

/** The card of a holiday's login day. */
export class NationalLoginItem extends DayCardBase {
  declare readonly copy: LoginCopy;

  protected override get look(): DayCardLook {
    return this.copy.card;
  }

  setData(day: number): void {
    this.show(day, this.copy.Manager.getInstance().getRecStateByDay(day));
  }
}
