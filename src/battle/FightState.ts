/** The order under which a side's general, or its soldiers, stand. */
export enum FightState {
  IDLE,
  ATTACK,
  BACK,
}
