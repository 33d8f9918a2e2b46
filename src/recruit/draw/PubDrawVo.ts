import { Emitter, eventType } from '#engine';
import type { MasterConfigVo } from '#generals/data/MasterConfigVo';
import { PropsVo } from '#items/PropsVo';

/** One card of a result that is revealed card by card: a general, or an item. */
export class PubDrawVo extends Emitter {
  static readonly VISIBLE_CHANGE = eventType('VISIBLE_CHANGE');

  readonly masterVo: MasterConfigVo | undefined;
  readonly propsVo: PropsVo | undefined;
  /** Cells are reused, so the record remembers that it has had its presentation. */
  wasPresented = false;
  private isVisible = false;

  constructor(
    drawn: MasterConfigVo | PropsVo,
    readonly pubId: number,
    /** Its place in the result, from 0. */
    readonly pos: number,
  ) {
    super();
    if (drawn instanceof PropsVo) this.propsVo = drawn;
    else this.masterVo = drawn;
  }

  /** False until the reveal reaches the card. */
  get visible(): boolean {
    return this.isVisible;
  }

  set visible(value: boolean) {
    if (value === this.isVisible) return;
    this.isVisible = value;
    this.emit(PubDrawVo.VISIBLE_CHANGE);
  }
}
