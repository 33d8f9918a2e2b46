import { AttConst } from '#battle/AttConst';

/** One attribute with its value. */
export class AttVo {
  constructor(
    public key = 0,
    public value = 0,
  ) {}

  /** The value as the player reads it; percentages are stored in hundredths. */
  get valueStr(): string {
    return AttConst.checkIsPercentAttr(this.key) ? `${this.value / 100}%` : String(this.value);
  }
}
