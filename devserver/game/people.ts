// Every account has its own copy of the other players: what it does to them, no other page sees.
import { GuildConst } from '#protocol';
import { slice } from './feature';
import { MADE_UP_PLAYERS, type MadeUpPlayer } from './madeUpPlayers';
import type { Player } from './Player';

export interface Person extends MadeUpPlayer {
  /** When he last went offline, in server seconds. */
  offlineTime: number;
}

export interface GuildMember {
  /** A person or the player. */
  id: string;
  /** One of `GuildConst`. */
  job: number;
  contribution: number;
  feats: number;
}

export interface Guild {
  /** 64 bits, as decimal text. */
  id: string;
  name: string;
  /** Its country, 1 to 3. */
  nation: number;
  level: number;
  fund: number;
  bulletin: string;
  members: GuildMember[];
}

const FIRST_GUILD_ID = 9_007_199_254_760_001n;

/** By the name that their members carry; the third is full at its level. */
const GUILDS = [
  { name: '天策府', nation: 3, level: 5, bulletin: '每晚八點集合，攻城不候。' },
  { name: '虎豹營', nation: 1, level: 4, bulletin: '活躍者優先，七日不上線請出。' },
  { name: '臥龍軒', nation: 2, level: 1, bulletin: '飲茶論道，隨緣上線。' },
  { name: '鐵索連環', nation: 2, level: 3, bulletin: '新人有獎，歡迎來投。' },
  { name: '青州兵團', nation: 1, level: 2, bulletin: '一起升級，一起打城。' },
  { name: '江東弟子', nation: 3, level: 2, bulletin: '' },
];

/** The guild that the rich sample leads, and its other members by their place among the people. */
const OWN_GUILD = { name: '漢室宗親', nation: 2, level: 3, fund: 60_000, bulletin: '匡扶漢室，人人有責。' };
const OWN_MEMBERS = [12, 13, 14, 15, 16, 17, 18];

const DAY = 24 * 3600;

const memberLimits = [5, 8, 12, 16, 20];
export const TOP_GUILD_LEVEL = memberLimits.length;
/** How many members a guild of that level takes. */
export const memberLimitAt = (level: number) => memberLimits[level - 1];
export const isGuildFull = ({ level, members }: Guild) => members.length >= memberLimitAt(level);

const memberOf = (id: string, job: number = GuildConst.JOB_MEMBER, contribution = 0): GuildMember => ({
  id,
  job,
  contribution,
  feats: 3 * contribution,
});

interface Society {
  people: Person[];
  guilds: Guild[];
  /** How many guilds there ever were. */
  founded: number;
}

const society = slice((player) => {
  const people = MADE_UP_PLAYERS.map(
    (known, place): Person => ({
      ...known,
      generals: [...known.generals],
      offlineTime: known.isOnline ? 0 : player.clock.now - (1 + place) * (DAY / 4),
    }),
  );
  const guilds = GUILDS.map((plan, place): Guild => {
    const members = people
      .filter(({ guildName }) => guildName === plan.name)
      .map(({ id }, rank) =>
        memberOf(id, rank === 0 ? GuildConst.JOB_MASTER : GuildConst.JOB_MEMBER, 9000 - 800 * rank),
      );
    return { ...plan, id: `${FIRST_GUILD_ID + BigInt(place)}`, fund: 20_000 * plan.level, members };
  });
  const state: Society = { people, guilds, founded: guilds.length };
  if (player.isRich) {
    const own = addGuild(state, OWN_GUILD, player.id);
    for (const [rank, place] of OWN_MEMBERS.entries()) {
      const job = rank === 0 ? GuildConst.JOB_FU_MASTER : GuildConst.JOB_MEMBER;
      own.members.push(memberOf(people[place].id, job, 7000 - 900 * rank));
      people[place].guildName = own.name;
    }
  }
  return state;
});

function addGuild(state: Society, plan: Omit<Guild, 'id' | 'members'>, masterId: string): Guild {
  const id = `${FIRST_GUILD_ID + BigInt(state.founded++)}`;
  const guild = { ...plan, id, members: [memberOf(masterId, GuildConst.JOB_MASTER)] };
  state.guilds.push(guild);
  return guild;
}

/** The strongest first. */
export const peopleOf = (player: Player): readonly Person[] => society(player).people;

export const personOf = (player: Player, id: string) => peopleOf(player).find((person) => person.id === id);

export const guildsOf = (player: Player): readonly Guild[] => society(player).guilds;

export const guildById = (player: Player, id: string) => guildsOf(player).find((guild) => guild.id === id);

/** The guild of the player or, with an id, of one of his people. */
export const guildOf = (player: Player, id = player.id) =>
  guildsOf(player).find(({ members }) => members.some((member) => member.id === id));

/** The player founds a guild and leads it. */
export const foundGuild = (player: Player, name: string, nation: number): Guild =>
  addGuild(society(player), { name, nation, level: 1, fund: 0, bulletin: '' }, player.id);

/** Puts a guildless player or person in, as a plain member. */
export function joinGuild(player: Player, guild: Guild, id: string): void {
  guild.members.push(memberOf(id));
  nameGuild(player, id, guild.name);
}

/** Takes a member out. The next one follows a leader; with the last one the guild goes too. */
export function leaveGuild(player: Player, guild: Guild, id: string): void {
  guild.members = guild.members.filter((member) => member.id !== id);
  nameGuild(player, id, '');
  const state = society(player);
  if (guild.members.length === 0) state.guilds = state.guilds.filter((other) => other !== guild);
  else if (!guild.members.some(({ job }) => job === GuildConst.JOB_MASTER))
    guild.members[0].job = GuildConst.JOB_MASTER;
}

function nameGuild(player: Player, id: string, guildName: string): void {
  const person = personOf(player, id);
  if (person) person.guildName = guildName;
}
