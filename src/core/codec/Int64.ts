import { Binary64, WORD } from './Binary64';

/** A signed 64-bit wire value: ids, which are held as their decimal text everywhere else, and large amounts. */
export class Int64 extends Binary64 {
  /** Null when the text is no number in the radix. Radix 0 means 16 after "0x", else 10. */
  static parseInt64(text: string, radix = 0): Int64 | null {
    const negative = text.startsWith('-');
    const result = new Int64();
    if (!result.readDigits(negative ? text.slice(1) : text, radix)) return null;
    if (negative) result.negate();
    return result;
  }

  /** Drops any fraction. */
  static fromNumber(value: number): Int64 {
    const whole = Math.trunc(value);
    return new Int64(whole, whole / WORD);
  }

  get high(): number {
    return this.highWord;
  }

  set high(value: number) {
    this.highWord = Math.floor(value) | 0;
  }

  /** For amounts only: it is exact up to 2^53, which ids exceed. */
  get value(): number {
    return this.highWord * WORD + this.low;
  }

  override toString(radix = 10): string {
    if (this.highWord >= 0) return super.toString(radix);
    const magnitude = new Int64(this.low, this.highWord);
    magnitude.negate();
    // Read unsigned: the lowest value is its own negation.
    const digits = new Binary64(magnitude.low, magnitude.highWord).toString(radix);
    return digits && `-${digits}`;
  }

  private negate(): void {
    this.bitwiseNot();
    this.add(1);
  }
}
