/** The value of an 8-bit wire field; a decoded one lies in -128..127. */
export class Int8 {
  value: number;

  constructor(value = 0) {
    this.value = value;
  }

  /** The same bits as 0..255, for values that outgrow the signed reading. */
  get unsigned(): number {
    return this.value & 0xff;
  }
}
