/** What a record of the battle log is about. */
export enum FightLogType {
  FightInitAttr,
  SKILL,
  BUFF,
}
