/** What the rich player can spend on a step of his orange mount and on two fly-ups of a red one. */
export const spareMounts = [
  { tid: 160001 },
  { tid: 160002 },
  { tid: 160002, strength: 4 },
  { tid: 160002, upgrade: 1 },
  { tid: 160003 },
  { tid: 160003, upgrade: 1 },
  { tid: 160003, upgrade: 2 },
];
