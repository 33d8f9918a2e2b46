/** The buttons of a city's menu. */
export enum CityMenuBtnType {
  INFO,
  DECLARE,
  FIGHT,
  SIGN,
}
