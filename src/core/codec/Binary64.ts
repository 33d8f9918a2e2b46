export const WORD = 2 ** 32;

const DIGITS = '0123456789abcdefghijklmnopqrstuvwxyz';

function isRadix(radix: number): boolean {
  return Number.isInteger(radix) && radix >= 2 && radix <= DIGITS.length;
}

/** 64 bits in two words, with in-place arithmetic that wraps; operands are whole numbers below 2^20. */
export class Binary64 {
  /** Unsigned. */
  low: number;
  /** Kept signed; each subclass gives its own reading as `high`. */
  protected highWord: number;

  constructor(low = 0, high = 0) {
    this.low = low >>> 0;
    this.highWord = Math.floor(high) | 0;
  }

  /** Divides the unsigned value and returns the remainder. */
  div(divisor: number): number {
    const high = this.highWord >>> 0;
    const rest = (high % divisor) * WORD + this.low;
    this.highWord = (high / divisor) | 0;
    this.low = (rest / divisor) >>> 0;
    return rest % divisor;
  }

  mul(factor: number): void {
    this.carry(this.low * factor, this.highWord * factor);
  }

  add(amount: number): void {
    this.carry(this.low + amount, this.highWord);
  }

  bitwiseNot(): void {
    this.low = ~this.low >>> 0;
    this.highWord = ~this.highWord;
  }

  /** The unsigned value in the radix; "" for a radix outside 2..36. */
  toString(radix = 10): string {
    if (!isRadix(radix)) return '';
    const rest = new Binary64(this.low, this.highWord);
    let tail = '';
    while (rest.highWord !== 0) tail = DIGITS[rest.div(radix)] + tail;
    return rest.low.toString(radix) + tail;
  }

  /** Shifts the digits of the text in; false when it is no number. Radix 0 means 16 after "0x", else 10. */
  protected readDigits(text: string, radix: number): boolean {
    if (radix === 0) return text.startsWith('0x') ? this.readDigits(text.slice(2), 16) : this.readDigits(text, 10);
    if (!isRadix(radix)) return false;
    for (const character of text.toLowerCase()) {
      const digit = DIGITS.indexOf(character);
      if (digit < 0 || digit >= radix) return false;
      this.mul(radix);
      this.add(digit);
    }
    return true;
  }

  private carry(low: number, high: number): void {
    this.low = low >>> 0;
    this.highWord = (high + Math.floor(low / WORD)) | 0;
  }
}
