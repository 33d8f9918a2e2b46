/** Who leads the attackers: the player in `PVE` and `Debug`, nobody in `PVP`. */
export enum FightType {
  PVE,
  PVP,
  Debug,
}
