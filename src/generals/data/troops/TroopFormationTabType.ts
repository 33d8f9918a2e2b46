/** The kind of slot that a view shows. */
export enum TroopFormationTabType {
  Null,
  Troop,
  Formation,
}
