/** The three pictures of a unit that something is drawn out of. */
export const DRAIN = { ground: 40072, body: 40074, head: 40073 };
