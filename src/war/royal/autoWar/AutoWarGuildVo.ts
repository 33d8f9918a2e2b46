import { CityType, NOBODY } from '#protocol';
import { CountryWarManager } from '../../country/CountryWarManager';

/** A guild that can be chosen as a target. */
export class AutoWarGuildVo {
  /** The cities that it owns, but for capitals. */
  ownNum = 0;
  isSelect = false;
  /** Its row in the list. */
  index = 0;

  constructor(
    readonly guildId: string,
    readonly guildName: string,
  ) {}

  /** The other guilds on the country map, those with the most cities first. */
  static listRivals(chosenIds: readonly string[]): AutoWarGuildVo[] {
    const guilds = new Map<string, AutoWarGuildVo>();
    for (const { cityType, ownerId, ownerName, isMyCity } of CountryWarManager.getInstance().cityDic.values()) {
      if (cityType === CityType.CAPITAL || ownerId === NOBODY || isMyCity) continue;
      const guild = guilds.get(ownerId) ?? new AutoWarGuildVo(ownerId, ownerName);
      guild.ownNum++;
      guilds.set(ownerId, guild);
    }
    const list = [...guilds.values()].sort((a, b) => b.ownNum - a.ownNum);
    for (const [index, guild] of list.entries()) {
      guild.index = index;
      guild.isSelect = chosenIds.includes(guild.guildId);
    }
    return list;
  }
}
