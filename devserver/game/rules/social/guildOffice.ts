// Each change tells the client of its members, applicants and log, and of the guild last: only that redraws its card.
import {
  C_AGREE_PLAYER_APPLY,
  C_GUILD_IMPEACH,
  C_GUILD_UPGRADE_LVL,
  C_INVITE_PLAYER,
  C_KICK_GUILD_MEMBER,
  C_MANAGE_JOB,
  C_MASTER_DEMISE,
  C_WRITE_GUILD_BULLETIN,
  GuildApplyAnswer,
  GuildConst,
  GuildResult,
  M_GUILD_IMPEACH,
  M_GUILD_MEMBER_DELETE_LIST,
  M_GUILD_UPGRADE_LVL,
  M_KICK_GUILD_MEMBER,
  M_MASTER_DEMISE,
  M_WRITE_GUILD_BULLETIN,
} from '#protocol';
import { GUILD_HINTS } from '../../../content/social/guildHints';
import { guildParams } from '../../../content/social/guildTables';
import { on } from '../../feature';
import type { Player } from '../../Player';
import {
  type Guild,
  guildOf,
  isGuildFull,
  joinGuild,
  leaveGuild,
  memberLimitAt,
  personOf,
  TOP_GUILD_LEVEL,
} from '../../people';
import {
  addLog,
  GuildLog,
  guildLife,
  isOfficer,
  levelCostOf,
  logEntry,
  nameOf,
  ownMember,
  pushApplicants,
  pushGuild,
  pushMembers,
  pushMembership,
} from './guildState';

const { JOB_MASTER, JOB_FU_MASTER, JOB_MEMBER } = GuildConst;

/**
 * Undefined covers both having no guild and an id that is not among its members, so callers can
 * test for either at once.
 */
const jobIn = (guild: Guild | undefined, id: string) => guild?.members.find((member) => member.id === id)?.job;
const isLeader = (player: Player) => ownMember(player)?.job === JOB_MASTER;

/** Takes people into the player's guild, which has room for them; with none it only tells who still applies. */
function takeIn(player: Player, guild: Guild, ids: readonly string[]): void {
  // Joining comes first because the new members are then read back from guild.members, and only
  // those found there go to the client as member updates.
  for (const id of ids) joinGuild(player, guild, id);
  // This also clears the application of someone who came in by invitation while it was still open.
  guildLife(player).applicants = guildLife(player).applicants.filter(({ id }) => !ids.includes(id));
  const joined = guild.members.filter(({ id }) => ids.includes(id));
  if (joined.length > 0) pushMembers(player, joined);
  pushApplicants(player);
  // Each newcomer gets an entry of his own. With an empty list there is neither a member update
  // nor a log entry, and just the applicants and the guild are sent.
  for (const id of ids) addLog(player, logEntry(player, GuildLog.JOINED, nameOf(player, id)));
  pushGuild(player);
}

/**
 * An answer for all ignores playerId and takes the whole list, while a single answer keeps at most
 * the applicant it names. The refusal is handled before the check for room, so a full guild can
 * still turn people away.
 */
function answerApplicants(player: Player, { type, playerId }: C_AGREE_PLAYER_APPLY): void {
  const guild = guildOf(player);
  const life = guildLife(player);
  const isForAll = type.value === GuildApplyAnswer.ACCEPT_ALL || type.value === GuildApplyAnswer.REFUSE_ALL;
  const isYes = type.value === GuildApplyAnswer.ACCEPT || type.value === GuildApplyAnswer.ACCEPT_ALL;
  const ids = life.applicants.map(({ id }) => id).filter((id) => isForAll || id === playerId.toString());
  if (!guild || !isOfficer(player)) player.hint(GUILD_HINTS.noRight);
  else if (ids.length === 0) player.hint(GUILD_HINTS.noApplicant);
  else if (!isYes) {
    // The list must be shortened before takeIn runs, since that sends what is left of it. The
    // empty array means that nobody joins.
    life.applicants = life.applicants.filter(({ id }) => !ids.includes(id));
    takeIn(player, guild, []);
  } else if (isGuildFull(guild)) player.hint(GUILD_HINTS.guildFull);
  else takeIn(player, guild, ids.slice(0, memberLimitAt(guild.level) - guild.members.length));
}

/**
 * The invited person does not get to answer: he becomes a member at once through takeIn. The hint
 * about having a guild also covers an id that belongs to nobody known.
 */
function invite(player: Player, { playerId }: C_INVITE_PLAYER): void {
  const guild = guildOf(player);
  const id = playerId.toString();
  if (!guild || !isOfficer(player)) player.hint(GUILD_HINTS.noRight);
  else if (guildOf(player, id) || !personOf(player, id)) player.hint(GUILD_HINTS.hasGuild);
  else if (isGuildFull(guild)) player.hint(GUILD_HINTS.guildFull);
  else {
    player.hint(GUILD_HINTS.invited);
    takeIn(player, guild, [id]);
  }
}

/**
 * Makes the change and returns a result code; the request handler below does the telling. The
 * member is looked up before the right is checked, so an ordinary member who names a stranger gets
 * NO_SUCH_MEMBER, not NO_RIGHT. Naming oneself gives the same answer, and the leader cannot be
 * expelled by his deputies.
 */
function expel(player: Player, id: string): number {
  const guild = guildOf(player);
  const job = jobIn(guild, id);
  if (!guild || job === undefined || id === player.id) return GuildResult.NO_SUCH_MEMBER;
  if (!isOfficer(player) || job === JOB_MASTER) return GuildResult.NO_RIGHT;
  leaveGuild(player, guild, id);
  return GuildResult.DONE;
}

/**
 * Sets several posts in one step, keyed by member id, so that a swap of leader reaches the client
 * as a single update. Ids outside the guild are ignored, because the members are filtered by the
 * keys and not the other way round. The remaining arguments go to logEntry as they are, and the
 * entry gets its time here.
 */
function changePosts(player: Player, guild: Guild, posts: Record<string, number>, ...log: Parameters<typeof logEntry>) {
  const changed = guild.members.filter(({ id }) => id in posts);
  for (const member of changed) member.job = posts[member.id];
  pushMembers(player, changed);
  pushApplicants(player);
  addLog(player, logEntry(...log));
  // The player's own job also travels in a message of its own. It is needed when he hands over or
  // impeaches, but not when he appoints, as appoint refuses his own id.
  if (player.id in posts) pushMembership(player);
  pushGuild(player);
}

/**
 * Gives out the posts of deputy and plain member only. The leader's post is not accepted as a job
 * here, which keeps a guild from getting two leaders; it moves through handOver and impeach, which
 * fill and vacate it together.
 */
function appoint(player: Player, { playerId, guildJob }: C_MANAGE_JOB): void {
  const guild = guildOf(player);
  const id = playerId.toString();
  const job = guildJob.value;
  if (!guild || !isLeader(player) || id === player.id) player.hint(GUILD_HINTS.noRight);
  else if (jobIn(guild, id) === undefined || (job !== JOB_FU_MASTER && job !== JOB_MEMBER))
    player.hint(GUILD_HINTS.noSuchMember);
  else changePosts(player, guild, { [id]: job }, player, GuildLog.APPOINTED, player.name, nameOf(player, id), job);
}

function handOver(player: Player, { playerId }: C_MASTER_DEMISE): void {
  const guild = guildOf(player);
  const id = playerId.toString();
  // The player himself does not count as a successor. Without a guild this is false too, so that
  // case is answered with NO_SUCH_MEMBER.
  const isMember = jobIn(guild, id) !== undefined && id !== player.id;
  if (!guild || !isLeader(player) || !isMember) {
    player.send(M_MASTER_DEMISE.of({ result: isMember ? GuildResult.NO_RIGHT : GuildResult.NO_SUCH_MEMBER }));
    return;
  }
  player.send(M_MASTER_DEMISE.of({ result: GuildResult.DONE }));
  // The two keys must differ, which the check above ensures. With the same id twice the later
  // entry would win and leave the guild with no leader.
  const posts = { [id]: JOB_MASTER, [player.id]: JOB_MEMBER };
  changePosts(player, guild, posts, player, GuildLog.HANDED_OVER, player.name, nameOf(player, id));
}

/** A leader who is away loses his post to the first who impeaches him. */
function impeach(player: Player): void {
  const guild = guildOf(player);
  const leader = guild?.members.find(({ job }) => job === JOB_MASTER);
  const answer = (result: number) => player.send(M_GUILD_IMPEACH.of({ result }));
  // No rank is asked for, so an ordinary member can impeach as well. A guild in which nobody holds
  // the leader's post answers NO_RIGHT, as there is nobody to replace.
  if (!guild || !leader) answer(GuildResult.NO_RIGHT);
  else if (leader.id === player.id) answer(GuildResult.IS_LEADER);
  else if (personOf(player, leader.id)?.isOnline) answer(GuildResult.LEADER_ACTIVE);
  else {
    answer(GuildResult.DONE);
    const posts = { [leader.id]: JOB_MEMBER, [player.id]: JOB_MASTER };
    changePosts(player, guild, posts, player, GuildLog.IMPEACHED, player.name, nameOf(player, leader.id));
  }
}

/**
 * Stores the notice and leaves the telling to the handler. Empty text is refused, and a text of
 * exactly noticeLength still passes. The length counts UTF-16 units, so some characters count
 * twice.
 */
function writeNotice(player: Player, content: string): number {
  const guild = guildOf(player);
  if (!guild || !isOfficer(player)) return GuildResult.NO_RIGHT;
  if (!content || content.length > guildParams.noticeLength) return GuildResult.BULLETIN_INVALID;
  guild.bulletin = content;
  return GuildResult.DONE;
}

function levelUp(player: Player): number {
  const guild = guildOf(player);
  if (!guild || !isOfficer(player)) return GuildResult.NO_RIGHT;
  // This has to come before the look at the fund: levelCostOf returns 0 for a level beyond its
  // table, and such a price holds nobody back.
  if (guild.level === TOP_GUILD_LEVEL) return GuildResult.TOP_LEVEL;
  if (guild.fund < levelCostOf(guild)) return GuildResult.LACKS_FUND;
  // Pay before raising the level, because the cost is read from the current level. A guild of
  // level 1 with a fund of 12,000 pays 10,000 and keeps 2,000; after the increment the price would
  // read 30,000.
  guild.fund -= levelCostOf(guild);
  guild.level++;
  return GuildResult.DONE;
}

export const officeRequests = [
  on(C_AGREE_PLAYER_APPLY, answerApplicants),
  on(C_INVITE_PLAYER, invite),
  on(C_KICK_GUILD_MEMBER, (player, { playerId }) => {
    const id = playerId.toString();
    const result = expel(player, id);
    player.send(M_KICK_GUILD_MEMBER.of({ playerId, result }));
    // A refused request ends with its reply, so the pushes below describe a change that has taken
    // place.
    if (result !== GuildResult.DONE) return;
    player.send(M_GUILD_MEMBER_DELETE_LIST.of({ deleteList: [{ playerId, reason: 1 }] }));
    pushApplicants(player);
    // The name can still be found after the member is gone, as nameOf looks among the people and
    // not in the guild's member list.
    addLog(player, logEntry(player, GuildLog.EXPELLED, player.name, nameOf(player, id)));
    pushGuild(player);
  }),
  on(C_MANAGE_JOB, appoint),
  on(C_MASTER_DEMISE, handOver),
  on(C_GUILD_IMPEACH, impeach),
  on(C_WRITE_GUILD_BULLETIN, (player, { content }) => {
    const result = writeNotice(player, content);
    player.send(M_WRITE_GUILD_BULLETIN.of({ result }));
    // The notice text is part of the guild message, so this one push is enough. No log entry is
    // written for it.
    if (result === GuildResult.DONE) pushGuild(player);
  }),
  on(C_GUILD_UPGRADE_LVL, (player) => {
    const result = levelUp(player);
    player.send(M_GUILD_UPGRADE_LVL.of({ result }));
    if (result !== GuildResult.DONE) return;
    // The guild is read again after the rise, so the entry carries the new level. The empty name
    // fills the place before it in logEntry's arguments.
    addLog(player, logEntry(player, GuildLog.LEVELLED_UP, player.name, '', guildOf(player)?.level));
    pushGuild(player);
  }),
];
