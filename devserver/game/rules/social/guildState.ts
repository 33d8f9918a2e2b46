/*
 * Keeps what a player's guild life needs beside the guild itself, such as applicants, log and
 * applications, and turns both into messages for his client. The push functions read the state
 * when they are called, so a change must be made before its push. pushGuildLife sends the whole
 * picture, while the smaller pushes and addLog report single changes. Other rules add their own
 * messages for guild members to memberPushes, which runs last.
 */
import {
  GuildConst,
  M_ADD_GUILD_LOG,
  M_GUILD_APPLY_LIST,
  M_GUILD_INFO,
  M_GUILD_LOG,
  M_GUILD_MEMBER_LIST,
  M_GUILD_MEMBER_UPDATE_LIST,
  M_INVITE_INFO,
  M_PLAYER_APPLY_LIST,
  M_PLAYER_GUILD,
  NOBODY,
} from '#protocol';
import { slice } from '../../feature';
import { levelOf } from '../../level';
import type { Player } from '../../Player';
import {
  type Guild,
  type GuildMember,
  guildById,
  guildOf,
  memberLimitAt,
  peopleOf,
  personOf,
  TOP_GUILD_LEVEL,
} from '../../people';
import { balance } from '../../wallet';
import { powerSources, profile } from '../player';

/** The kinds of log entries. */
export const GuildLog = {
  JOINED: 1,
  LEFT: 2,
  EXPELLED: 3,
  LEVELLED_UP: 4,
  APPOINTED: 5,
  HANDED_OVER: 6,
  IMPEACHED: 7,
} as const;

/**
 * The meaning of intArgc depends on opt: the new level for LEVELLED_UP, the given job for
 * APPOINTED, and 0 where an entry needs no number.
 */
interface LogEntry {
  time: number;
  opt: number;
  optName: string;
  optedName: string;
  intArgc: number;
}

/** The funds that take a guild out of its level. */
const LEVEL_COSTS = [10_000, 30_000, 50_000, 90_000];
/**
 * Levels count from 1, so level 1 reads 10,000 and level 4 reads 90,000. Past the table the cost
 * is 0, which the client is also shown.
 */
export const levelCostOf = ({ level }: Guild) => LEVEL_COSTS[level - 1] ?? 0;

const HOUR = 3600;
/** The guildless people that apply to the rich sample's guild, by place. */
const APPLICANTS = [25, 26];

/**
 * logEntry stamps each entry with the present, and hoursAgo then moves it back. The ages must grow
 * down the list, here from 3 to 76 hours, because nothing sorts the log and addLog puts newer
 * entries in front.
 */
function startingLog(player: Player): LogEntry[] {
  const people = peopleOf(player).map(({ name }) => name);
  const hoursAgo = (hours: number, entry: LogEntry) => ({ ...entry, time: entry.time - hours * HOUR });
  return [
    hoursAgo(3, logEntry(player, GuildLog.JOINED, people[18])),
    hoursAgo(26, logEntry(player, GuildLog.LEVELLED_UP, player.name, '', 3)),
    hoursAgo(50, logEntry(player, GuildLog.APPOINTED, player.name, people[12], GuildConst.JOB_FU_MASTER)),
    hoursAgo(75, logEntry(player, GuildLog.EXPELLED, people[12], people[7])),
    hoursAgo(76, logEntry(player, GuildLog.LEFT, people[11])),
  ];
}

/** What the player's guild life holds beside the guilds themselves. */
export const guildLife = slice((player) => ({
  /** Who wants to join his guild. */
  applicants: player.isRich
    ? APPLICANTS.map((place) => ({ id: peopleOf(player)[place].id, time: player.clock.now - HOUR }))
    : [],
  /** The newest first. */
  log: player.isRich ? startingLog(player) : [],
  /** The guilds that he has applied to, and when each answers. */
  applied: [] as { id: string; due: number }[],
  /** The guilds that invite him; nothing before the first invitation came. */
  invitations: undefined as string[] | undefined,
  /** Until then, having left a guild, he can neither found nor join one. */
  quitEnd: 0,
}));

/**
 * Undefined without a guild; isOfficer and pushMembership then fall back to JOB_MEMBER, so a
 * guildless player is no officer. Lower job numbers rank higher.
 */
export const ownMember = (player: Player) => guildOf(player)?.members.find(({ id }) => id === player.id);
/** Whether he leads his guild or helps to. */
export const isOfficer = (player: Player) => (ownMember(player)?.job ?? GuildConst.JOB_MEMBER) < GuildConst.JOB_MEMBER;
/**
 * An id that belongs to nobody known gives an empty name instead of failing, which also serves a
 * guild record without a leader.
 */
export const nameOf = (player: Player, id: string) =>
  id === player.id ? player.name : (personOf(player, id)?.name ?? '');

const ownPower = (player: Player) => powerSources.reduce((sum, source) => sum + source(player), 0);

function memberRecord(player: Player, { id, job, contribution, feats }: GuildMember) {
  const person = personOf(player, id);
  const { avatar, vipLevel } = profile(player);
  // When personOf finds nobody, the member is taken to be the player himself. His values then come
  // from his live state and his wallet, and the contribution and feats in the guild's member entry
  // are passed over. For others those two come from the entry and the rest from the person.
  const shown = person
    ? { ...person, avatar: person.generals[0], contribution, feats }
    : {
        name: player.name,
        avatar,
        level: levelOf(player),
        vipLevel,
        isOnline: true,
        offlineTime: 0,
        power: ownPower(player),
        contribution: balance(player, 'guildContribution'),
        feats: balance(player, 'feats'),
      };
  return {
    playerId: id,
    playerName: shown.name,
    playerAvatar: shown.avatar,
    playerLevel: shown.level,
    playerVipLv: shown.vipLevel,
    guildJob: job,
    onlineState: Number(shown.isOnline),
    offlineTime: shown.offlineTime,
    playerFight: shown.power,
    contribution: shown.contribution,
    feats: shown.feats,
  };
}

/**
 * Works for guilds other than the player's own too, as the invitations list needs it.
 */
export function guildRecord(player: Player, guild: Guild) {
  const { id, nation, name, level, members, fund } = guild;
  const masterId = members.find(({ job }) => job === GuildConst.JOB_MASTER)?.id ?? NOBODY;
  // A member without a person entry counts with the player's own power, as in memberRecord. Two
  // others with 300 and 500 beside a player with 200 give 1,000.
  const fight = members.reduce((sum, member) => sum + (personOf(player, member.id)?.power ?? ownPower(player)), 0);
  return {
    id,
    nation,
    name,
    level,
    masterId,
    masterName: nameOf(player, masterId),
    memberNum: members.length,
    memberNumLimit: memberLimitAt(level),
    fight,
    fund,
    tech: level,
  };
}

/**
 * This is sent without a guild as well, with NOBODY as the guild's id, so that the client learns
 * that a membership has ended.
 */
export function pushMembership(player: Player): void {
  const guildJob = ownMember(player)?.job ?? GuildConst.JOB_MEMBER;
  const contribution = balance(player, 'guildContribution');
  player.send(M_PLAYER_GUILD.of({ guildId: guildOf(player)?.id ?? NOBODY, guildJob, contribution }));
}

export function pushGuild(player: Player): void {
  const guild = guildOf(player);
  if (!guild) return;
  // At the top there is no next level to look up, so both previews are 0. A guild of level 2 below
  // the top shows a cost of 30,000, the member limit of level 3 and a tech of 3.
  const isTop = guild.level === TOP_GUILD_LEVEL;
  player.send(
    M_GUILD_INFO.of({
      baseInfo: guildRecord(player, guild),
      bulletin: guild.bulletin,
      costNum: levelCostOf(guild),
      nextNumLimit: isTop ? 0 : memberLimitAt(guild.level + 1),
      nextGuildTech: isTop ? 0 : guild.level + 1,
    }),
  );
}

export function pushApplicants(player: Player): void {
  // An applicant whose person cannot be found is left out of the message but stays in the stored
  // list. An empty list is sent too, which tells the client that nobody applies any more.
  const guildApplyList = guildLife(player).applicants.flatMap(({ id, time }) => {
    const person = personOf(player, id);
    if (!person) return [];
    const { name, level, power } = person;
    return { playerId: id, playerName: name, playerLevel: level, playerFight: power, applyTime: time };
  });
  player.send(M_GUILD_APPLY_LIST.of({ guildApplyList }));
}

export function pushApplied(player: Player): void {
  player.send(M_PLAYER_APPLY_LIST.of({ guildId: guildLife(player).applied.map(({ id }) => id) }));
}

export function pushInvitations(player: Player): void {
  // Undefined counts as no invitations, and the id of a guild that no longer exists is dropped by
  // the empty array.
  const guilds = (guildLife(player).invitations ?? []).flatMap((id) => guildById(player, id) ?? []);
  player.send(M_INVITE_INFO.of({ guildList: guilds.map((guild) => guildRecord(player, guild)) }));
}

/**
 * Carries the given members alone; the full member list goes out in pushGuildLife.
 */
export const pushMembers = (player: Player, members: readonly GuildMember[]) =>
  player.send(M_GUILD_MEMBER_UPDATE_LIST.of({ updateList: members.map((member) => memberRecord(player, member)) }));

export const logEntry = (player: Player, opt: number, optName: string, optedName = '', intArgc = 0): LogEntry => ({
  time: player.clock.now,
  opt,
  optName,
  optedName,
  intArgc,
});

/**
 * The stored log grows at the front, while the client gets just the new entry and not the whole
 * log again.
 */
export function addLog(player: Player, entry: LogEntry): void {
  guildLife(player).log.unshift(entry);
  player.send(M_ADD_GUILD_LOG.of({ logList: [entry] }));
}

/** What else a guild's member is told at each login and when he joins. */
export const memberPushes: ((player: Player) => void)[] = [];

/** All that a login brings, and every change of guild too. */
export function pushGuildLife(player: Player): void {
  pushMembership(player);
  const guild = guildOf(player);
  // A player without a guild hears of his applications and invitations instead, and the
  // memberPushes do not run for him.
  if (!guild) {
    pushApplied(player);
    pushInvitations(player);
    return;
  }
  pushGuild(player);
  player.send(M_GUILD_MEMBER_LIST.of({ guildList: guild.members.map((member) => memberRecord(player, member)) }));
  pushApplicants(player);
  player.send(M_GUILD_LOG.of({ logList: guildLife(player).log }));
  for (const push of memberPushes) push(player);
}
