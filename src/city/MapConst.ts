/** The kinds of map scene. 0 is none. */
export enum MAP_TYPE {
  MAIN_CITY = 1,
  CITY_MAP,
  INTERIOR,
  COUNTRY_WAR,
  ROYAL_BATTLE,
  MELEE,
  DEFENSE,
  SAND_TABLE,
}

/** The parts of the main screen that are shown and hidden one by one. */
export enum UI_TYPE {
  /** The head, the currencies and the world button, and with them the bars. */
  MAIN = 1,
  /** The two bars of function buttons. */
  RIGH_DOWN,
  /** The activity icons. */
  LEFE_UP,
  COUNTRY_WAR,
  MELEE_ICON,
  DEFENSE_ICON,
  /** The task tracker. */
  TASK,
}
