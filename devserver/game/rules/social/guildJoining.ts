/*
 * Handles a player's ways into a guild and out of it: founding, applying, accepting an invitation
 * and quitting. Whichever way he gets in, `settleIn` clears the open applications and invitations
 * and starts a new log. An application waits in `guildLife` until `answerApplications` finds it
 * due. Quitting by request sets `quitEnd`, which blocks all three ways in until that time. The
 * checks return a result code, and the handlers send it before they push the changed state.
 */
import {
  C_AGREE_INVITE,
  C_CREAT_GUILD,
  C_GUILD_LIST,
  C_LEAVE_CD,
  C_PLAYER_APPLY_GUILD,
  C_QUIT_GUILD,
  C_REFUSE_INVITE,
  GuildApplication,
  GuildConst,
  GuildResult,
  M_CREAT_GUILD,
  M_GUILD_LIST,
  M_LEAVE_CD,
  M_PLAYER_APPLY_GUILD,
  M_QUIT_GUILD,
} from '#protocol';
import { GUILD_HINTS } from '../../../content/social/guildHints';
import { guildParams } from '../../../content/social/guildTables';
import { on } from '../../feature';
import type { GameServer } from '../../GameServer';
import { checkName } from '../../names';
import type { Player } from '../../Player';
import { foundGuild, type Guild, guildById, guildOf, guildsOf, isGuildFull, joinGuild, leaveGuild } from '../../people';
import { pay } from '../../wallet';
import {
  GuildLog,
  guildLife,
  guildRecord,
  logEntry,
  ownMember,
  pushApplied,
  pushGuildLife,
  pushInvitations,
} from './guildState';

const ANSWER_SECONDS = 5;
const QUIT_SECONDS = 24 * 3600;
/** The guild at this place never answers an application. */
const SILENT_GUILD = 1;
const SAMPLE_INVITATIONS = [3, 4];

/**
 * The wait is over at the second `quitEnd` itself. A value of 0 means that there is none.
 */
const isCoolingDown = (player: Player) => guildLife(player).quitEnd > player.clock.now;

/** Clears what led into the guild, and what an earlier one left behind. */
function settleIn(player: Player): void {
  const log = [logEntry(player, GuildLog.JOINED, player.name)];
  // Clearing `applied` keeps another guild from answering later. The invitations become an empty
  // list and not a missing one, which would count as not invited yet.
  Object.assign(guildLife(player), { applied: [], invitations: [], applicants: [], log });
  pushGuildLife(player);
}

function enter(player: Player, guild: Guild): void {
  joinGuild(player, guild, player.id);
  settleIn(player);
}

function found(player: Player, { guildName, nation }: C_CREAT_GUILD, game: GameServer): number {
  if (guildOf(player)) return GuildResult.HAS_GUILD;
  if (isCoolingDown(player)) return GuildResult.FOUNDING_TOO_SOON;
  const fault = checkName(guildName, game.accounts);
  // A nation other than 1, 2 or 3 is reported in the same way as an invalid name.
  if (fault === 'invalid' || ![1, 2, 3].includes(nation.value)) return GuildResult.NAME_INVALID;
  // Any other fault of the name counts as taken, as does the name of an existing guild.
  if (fault || guildsOf(player).some(({ name }) => name === guildName)) return GuildResult.NAME_TAKEN;
  // The last check, because it takes the gold: nothing after it may refuse, or the player would
  // have paid for no guild.
  if (!pay(player, { goldCoin: guildParams.price })) return GuildResult.LACKS_GOLD;
  foundGuild(player, guildName, nation.value);
  return GuildResult.DONE;
}

function apply(player: Player, { type, guildId }: C_PLAYER_APPLY_GUILD): number {
  const life = guildLife(player);
  const id = guildId.toString();
  const guild = guildById(player, id);
  // Comes before all checks, so an application can be withdrawn even during the wait. Withdrawing
  // one that does not exist is also answered with DONE.
  if (type.value === GuildApplication.WITHDRAW) {
    life.applied = life.applied.filter((application) => application.id !== id);
    return GuildResult.DONE;
  }
  if (guildOf(player)) return GuildResult.HAS_GUILD;
  if (!guild) return GuildResult.NO_SUCH_GUILD;
  if (isCoolingDown(player)) return GuildResult.JOINING_TOO_SOON;
  // A full guild refuses at once, without an application being stored.
  if (isGuildFull(guild)) return GuildResult.GUILD_FULL;
  if (life.applied.some((application) => application.id === id)) return GuildResult.ALREADY_APPLIED;
  const isSilent = guildsOf(player).indexOf(guild) === SILENT_GUILD;
  // An application at second 1000 is answered at 1005. Infinity is later than any clock time, so
  // the silent guild's stays open until it is withdrawn or the player gets into a guild.
  life.applied.push({ id, due: isSilent ? Number.POSITIVE_INFINITY : player.clock.now + ANSWER_SECONDS });
  return GuildResult.DONE;
}

/** The first guild whose answer has come due takes the player in, if it still has room. */
export function answerApplications(player: Player): void {
  // Due applications to full guilds stay in the list, so they are looked at again on later updates
  // and succeed once there is room.
  const due = guildLife(player).applied.filter((application) => application.due <= player.clock.now);
  const guild = due.flatMap(({ id }) => guildById(player, id) ?? []).find((it) => !isGuildFull(it));
  // Entering clears all applications, so of several that are due only the first with room counts.
  if (guild && !guildOf(player)) enter(player, guild);
}

/** Two guilds ask the player to join. */
export function inviteAgain(player: Player): void {
  // Replaces whatever invitations there were. The places are indexes, so at least five guilds must
  // exist.
  guildLife(player).invitations = SAMPLE_INVITATIONS.map((place) => guildsOf(player)[place].id);
}

function acceptInvitation(player: Player, { guildId }: C_AGREE_INVITE): void {
  const id = guildId.toString();
  const guild = guildById(player, id);
  // Also the answer to a player who is in a guild already, or who was not invited by this one. In
  // the two cases below the invitation remains and can be accepted later.
  if (!guild || guildOf(player) || !guildLife(player).invitations?.includes(id))
    player.hint(GUILD_HINTS.noSuchInvitation);
  else if (isCoolingDown(player)) player.hint(GUILD_HINTS.joiningTooSoon);
  else if (isGuildFull(guild)) player.hint(GUILD_HINTS.guildFull);
  else enter(player, guild);
}

function refuseInvitation(player: Player, { guildId }: C_REFUSE_INVITE): void {
  const life = guildLife(player);
  const id = guildId.toString();
  // Id 0 refuses all of them. The list stays as an empty array, so the player is not taken for
  // someone still to be invited.
  life.invitations = id === '0' ? [] : life.invitations?.filter((invitation) => invitation !== id);
  pushInvitations(player);
}

/** Takes the player out of his guild. */
export function quit(player: Player, guild: Guild): void {
  leaveGuild(player, guild, player.id);
  Object.assign(guildLife(player), { applicants: [], log: [] });
}

function askToQuit(player: Player): number {
  const guild = guildOf(player);
  if (!guild) return GuildResult.NO_GUILD;
  const isLeader = ownMember(player)?.job === GuildConst.JOB_MASTER;
  // A leader may leave only as the last member; otherwise he has to hand over first.
  if (isLeader && guild.members.length > 1) return GuildResult.LEADER_NOT_ALONE;
  quit(player, guild);
  // Quitting at second 1000 blocks founding and joining until 87400.
  guildLife(player).quitEnd = player.clock.now + QUIT_SECONDS;
  return GuildResult.DONE;
}

export const joiningRequests = [
  on(C_GUILD_LIST, (player) =>
    player.send(M_GUILD_LIST.of({ guildList: guildsOf(player).map((guild) => guildRecord(player, guild)) })),
  ),
  on(C_LEAVE_CD, (player) => player.send(M_LEAVE_CD.of({ cdEndTime: guildLife(player).quitEnd }))),
  on(C_CREAT_GUILD, (player, request, game) => {
    // `found` has already made the guild by the time the result is sent, so only `settleIn` is
    // left to do, and its pushes follow the result.
    const result = found(player, request, game);
    player.send(M_CREAT_GUILD.of({ result }));
    if (result === GuildResult.DONE) settleIn(player);
  }),
  on(C_PLAYER_APPLY_GUILD, (player, request) => {
    // `apply` runs while the message is built, so the list pushed next already includes the
    // change. It is pushed after a refusal too.
    player.send(M_PLAYER_APPLY_GUILD.of({ type: request.type, result: apply(player, request) }));
    pushApplied(player);
  }),
  on(C_AGREE_INVITE, acceptInvitation),
  on(C_REFUSE_INVITE, refuseInvitation),
  on(C_QUIT_GUILD, (player) => {
    // The end of the wait is set in here, before the state is pushed below.
    const result = askToQuit(player);
    player.send(M_QUIT_GUILD.of({ result }));
    if (result === GuildResult.DONE) pushGuildLife(player);
  }),
];
