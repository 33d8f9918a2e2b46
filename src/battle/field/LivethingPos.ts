/** Where a sub-general fights: with the soldiers, or behind its general and under the general's orders. */
export enum LivethingPos {
  FRONT,
  BEHIND,
}
