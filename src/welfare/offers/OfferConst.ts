/** The `result` of a reply that has given its award. */
export const GRANTED = 1;
