/** One of the player's teams, as the server holds it. */
export interface DefenseFormationInfoVo {
  /** 1 to 3. */
  id: number;
  /** The adviser; 0 for none. */
  counsellor: number;
  generalList: number[];
  /** Where the team stands; 0 for nowhere. */
  cityId: number;
  /** The server second from which it may fight again. */
  canFightTime: number;
}
