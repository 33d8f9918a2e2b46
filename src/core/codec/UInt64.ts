import { Binary64 } from './Binary64';

/** An unsigned 64-bit value. */
export class UInt64 extends Binary64 {
  /** Null when the text is no number in the radix. Radix 0 means 16 after "0x", else 10. */
  static parseUInt64(text: string, radix = 0): UInt64 | null {
    const result = new UInt64();
    return result.readDigits(text, radix) ? result : null;
  }

  get high(): number {
    return this.highWord >>> 0;
  }

  set high(value: number) {
    this.highWord = Math.floor(value) | 0;
  }
}
