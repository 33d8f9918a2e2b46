// Rates count in ten-thousandths. They are divided last: 0.0001 has no exact binary form, and a product with it that
// should be whole can round up to the next number.

/** The rate that stands for all of something, and the chance of what is certain. */
export const WHOLE = 10_000;

/** The rate as a number from 0 to 1. */
export const fractionOf = (rate: number) => rate / WHOLE;

export const shareOf = (value: number, rate: number) => (value * rate) / WHOLE;

/** The value and that share of it on top; a negative rate lowers it. */
export const raisedBy = (value: number, rate: number) => shareOf(value, WHOLE + rate);
