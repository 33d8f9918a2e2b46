/** The `type` of `SHOW_HIDE_SPEED_BTN`. */
export enum HudControl {
  SPEED = 1,
  AUTO_FIGHT,
}

/** The `type` of `SHOW_HIDE_FIGHT_OPERAT_BTN`: the orders in the order in which the tutorial opens them. */
export enum OrderControl {
  ALL = 1,
  SOLDIER,
  HERO,
}
