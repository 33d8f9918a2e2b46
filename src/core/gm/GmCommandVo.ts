import type { DataEventType } from '#engine';
import type { GmCommandSocketVo } from '#protocol';

/** One entry of the GM console's catalogue. One with an `event` or a `fun` is carried out by the client itself. */
export class GmCommandVo {
  /** The command's words, or the label of a client command. */
  cmd = '';
  example = '';
  desc = '';
  /** Raised on the bus. */
  event?: DataEventType;
  /** Gets the typed text. It may throw. */
  fun?: (text: string) => void;

  constructor(fields: Partial<GmCommandVo> = {}) {
    Object.assign(this, fields);
  }

  get isClientCommand(): boolean {
    return this.event !== undefined || this.fun !== undefined;
  }

  parseData({ cmd, example, desc }: GmCommandSocketVo): this {
    return Object.assign(this, { cmd, example, desc });
  }
}
