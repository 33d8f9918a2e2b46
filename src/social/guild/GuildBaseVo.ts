import { type GuildBaseInfoSocketVo, NOBODY } from '#protocol';

/** One guild: the player's own, a row of the guild list, or one that invites him. */
export class GuildBaseVo {
  guildId = NOBODY;
  country = 0;
  guildName = '';
  guildLevel = 0;
  masterId = NOBODY;
  masterName = '';
  memberNumNow = 0;
  memberNumLimit = 0;
  fight = 0;
  fund = 0;
  tech = 0;
  /** The notice, as its writer typed it. Only the player's own guild has it. */
  bulletin = '';

  get isFull(): boolean {
    return this.memberNumNow >= this.memberNumLimit;
  }

  parseMsgInfo(info: GuildBaseInfoSocketVo): this {
    this.guildId = info.id.toString();
    this.country = info.nation.value;
    this.guildName = info.name;
    this.guildLevel = info.level.value;
    this.masterId = info.masterId.toString();
    this.masterName = info.masterName;
    this.memberNumNow = info.memberNum;
    this.memberNumLimit = info.memberNumLimit;
    this.fight = info.fight;
    this.fund = info.fund;
    this.tech = info.tech.value;
    return this;
  }
}
