/** The value of a 16-bit wire field; a decoded one lies in -32,768..32,767. */
export class Int16 {
  value: number;

  constructor(value = 0) {
    this.value = value;
  }

  /** The same bits as 0..65,535, for places and prices that outgrow the signed reading. */
  get unsigned(): number {
    return this.value & 0xffff;
  }
}
