/** A city that the player's guild has marked. */
export class CitySignVo {
  constructor(
    readonly cityId: number,
    /** The server second of the mark. */
    readonly signTime: number,
  ) {}
}
