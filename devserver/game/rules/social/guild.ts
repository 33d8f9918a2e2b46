/*
 * Puts the guild feature together: it adds the requests for joining and for offices to its own,
 * which recruit applicants and send guild mail. The update first settles the player's applications
 * and then, if he is still without a guild, sends the first invitations. What a player has open
 * with guilds is kept in `guildLife`, while posts and membership belong to the guild. Two console
 * commands change the post or take the player out.
 */
import {
  C_GUILD_INFO,
  C_GUILD_RECRUIT,
  C_WRITE_GUILD_MAIL,
  FunctionId,
  GuildConst,
  GuildResult,
  LinkType,
  M_WRITE_GUILD_MAIL,
  MailType,
} from '#protocol';
import { GUILD_HINTS } from '../../../content/social/guildHints';
import { guildParams } from '../../../content/social/guildTables';
import { on, type Rules } from '../../feature';
import type { Player } from '../../Player';
import { guildOf, peopleOf } from '../../people';
import { isFunctionOpen } from '../functions';
import { announce } from './announce';
import { answerApplications, inviteAgain, joiningRequests, quit } from './guildJoining';
import { officeRequests } from './guildOffice';
import {
  guildLife,
  isOfficer,
  ownMember,
  pushApplicants,
  pushGuild,
  pushGuildLife,
  pushInvitations,
} from './guildState';
import { sendMail } from './mail';

const { JOB_MASTER, JOB_FU_MASTER } = GuildConst;
const LEAST_MAIL_LEVEL = 2;

/** A guildless player is invited as soon as he may have a guild. */
function awaitsInvitations(player: Player): boolean {
  // Missing invitations mean that he was not invited yet. An empty list means that he refused or
  // used them, and since an empty array is truthy he is not invited again.
  const { invitations } = guildLife(player);
  return !invitations && !guildOf(player) && isFunctionOpen(player, FunctionId.FUNOPEN_GUILD);
}

function update(player: Player): void {
  // Has to run first: an application that is accepted here puts the player into a guild, and the
  // check below then skips the invitations.
  answerApplications(player);
  if (!awaitsInvitations(player)) return;
  inviteAgain(player);
  pushInvitations(player);
}

/** One of the guildless hears the call and applies. */
function recruit(player: Player): void {
  const guild = guildOf(player);
  if (!guild || !isOfficer(player)) {
    player.hint(GUILD_HINTS.noRight);
    return;
  }
  announce(player, '{0}廣招賢才，{1}', [
    { type: LinkType.MSG_TYPE_STRING, value: guild.name },
    { type: LinkType.MSG_TYPE_GUILD, value: guild.id },
  ]);
  const { applicants } = guildLife(player);
  // Somebody who belongs to a guild or has already applied is passed over, so repeated calls bring
  // a new applicant each time until nobody is left.
  const isFree = (id: string) => !guildOf(player, id) && !applicants.some((applicant) => applicant.id === id);
  const next = peopleOf(player).findLast(({ id }) => isFree(id));
  if (next) applicants.push({ id: next.id, time: player.clock.now });
  // Pushed even when nobody was free, so the list is always answered.
  pushApplicants(player);
}

function checkMail(player: Player, { title, content }: C_WRITE_GUILD_MAIL): number {
  const guild = guildOf(player);
  if (!guild || !isOfficer(player)) return GuildResult.NO_RIGHT;
  // A guild of level 1 is refused, one of level 2 may write.
  if (guild.level < LEAST_MAIL_LEVEL) return GuildResult.GUILD_LEVEL_TOO_LOW;
  if (!title || !content) return GuildResult.MAIL_INVALID;
  // A title or text of exactly the allowed length still passes.
  const isTooLong = title.length > guildParams.mailTitleLength || content.length > guildParams.mailLength;
  return isTooLong ? GuildResult.MAIL_TOO_LONG : GuildResult.DONE;
}

/** Whoever led before takes the post that the player had, and someone always leads. */
function setPost(player: Player, job: number): void {
  const guild = guildOf(player);
  const own = ownMember(player);
  if (!guild || !own) return;
  const others = guild.members.filter((member) => member !== own);
  const leader = others.find((member) => member.job === JOB_MASTER);
  // A swap: a vice leader (1) who becomes leader (0) hands his 1 to the former leader.
  if (job === JOB_MASTER && leader) leader.job = own.job;
  // The heir is a vice leader if there is one, otherwise the first of the other members.
  const heir = others.find((member) => member.job === JOB_FU_MASTER) ?? others.at(0);
  if (own.job === JOB_MASTER && job !== JOB_MASTER && heir) heir.job = JOB_MASTER;
  // Must stay last, because both conditions above compare with the post that the player had
  // before.
  own.job = job;
}

export const guildRules: Rules = {
  name: 'guild',
  login(player) {
    // Done before the push, so that the invitations exist when it reads the state.
    if (awaitsInvitations(player)) inviteAgain(player);
    pushGuildLife(player);
  },
  update,
  requests: [
    on(C_GUILD_INFO, pushGuild),
    ...joiningRequests,
    ...officeRequests,
    on(C_GUILD_RECRUIT, recruit),
    on(C_WRITE_GUILD_MAIL, (player, request) => {
      const result = checkMail(player, request);
      player.send(M_WRITE_GUILD_MAIL.of({ result }));
      const { title, content } = request;
      // The mail goes out after the result and only if all checks passed.
      if (result === GuildResult.DONE) sendMail(player, { type: MailType.Legion, title, content });
    }),
  ],
  gm: [
    {
      cmd: 'guild post',
      desc: '設定軍團職位：0軍團長，1副軍團長，2成員',
      example: [2],
      run(player, job) {
        if (!guildOf(player) || job < JOB_MASTER || job > GuildConst.JOB_MEMBER) return '沒有軍團，或沒有這個職位';
        setPost(player, job);
        pushGuildLife(player);
      },
    },
    {
      cmd: 'guild leave',
      desc: '離開軍團，收到兩份邀請',
      example: [],
      run(player) {
        const guild = guildOf(player);
        if (guild) quit(player, guild);
        // Ends any wait from an earlier quitting, so that the new invitations can be accepted at
        // once. `quit` itself does not touch it.
        guildLife(player).quitEnd = 0;
        inviteAgain(player);
        pushGuildLife(player);
      },
    },
  ],
};
