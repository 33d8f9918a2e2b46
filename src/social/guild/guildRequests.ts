/*
 * Translates events emitted on `GuildManager` into protocol messages and hands them to
 * `SocketProxy`, so that a view emits plain data and needs no knowledge of the message format. One
 * generic helper does the subscribing, and each call below it pairs an event type with a function
 * that builds the request. Replies are not awaited here. Each run adds fresh listeners, so running
 * the function twice would send every request twice.
 */
import type { RequestMessage } from '#core/codec/index';
import { SocketProxy } from '#core/net/SocketProxy';
import type { EventType, GameEvent } from '#engine';
import * as wire from '#protocol';
import { GuildManager as Guild } from '../GuildManager';

/** Sends what the guild screens ask of `GuildManager`. */
export function relayGuildRequests(): void {
  const manager = Guild.getInstance();
  // `T` comes from the event type, so the compiler checks the builder's parameter against the data
  // that the event carries.
  const relay = <T>(type: EventType<GameEvent<T>>, toRequest: (data: T) => RequestMessage | undefined) =>
    manager.addEventListener(type, ({ data }) => {
      const request = toRequest(data);
      // A builder that returns undefined sends nothing, as `TASK_FIGHT` does while no task is
      // selected.
      if (request) SocketProxy.getInstance().send(request);
    });

  relay(Guild.REQ_GUILD, () => wire.C_GUILD_LIST.of({}));
  relay(Guild.REQ_GUILD_DETAILED_INFO, () => wire.C_GUILD_INFO.of({}));
  relay(Guild.GUILD_QUIT_CD, () => wire.C_LEAVE_CD.of({}));
  relay(Guild.REQ_CREATE_GUILD, ({ name, nation }) => wire.C_CREAT_GUILD.of({ guildName: name, nation }));
  relay(Guild.GUILD_INVITE_AGREE, ({ id }) => wire.C_AGREE_INVITE.of({ guildId: id }));
  relay(Guild.GUILD_INVITE_REFUSE, ({ id }) => wire.C_REFUSE_INVITE.of({ guildId: id }));

  relay(Guild.AGREE_APPLY, ({ type, id }) => wire.C_AGREE_PLAYER_APPLY.of({ type, playerId: id }));
  relay(Guild.REQ_MODIFY_NOTICE, ({ text }) => wire.C_WRITE_GUILD_BULLETIN.of({ content: text }));
  relay(Guild.SEND_MAIL, (mail) => wire.C_WRITE_GUILD_MAIL.of(mail));
  relay(Guild.REQ_LEVEL_UP, () => wire.C_GUILD_UPGRADE_LVL.of({}));
  relay(Guild.REQ_WORD_ZHAOMU, () => wire.C_GUILD_RECRUIT.of({}));
  relay(Guild.REQ_OUT_GUILD, () => wire.C_QUIT_GUILD.of({}));

  relay(Guild.REQ_KICKOUT_GUILD, (member) => wire.C_KICK_GUILD_MEMBER.of(member));
  relay(Guild.REQ_WEI_PAI, ({ playerId, job }) => wire.C_MANAGE_JOB.of({ playerId, guildJob: job }));
  relay(Guild.REQ_SHAN_RANG, (member) => wire.C_MASTER_DEMISE.of(member));
  relay(Guild.REQ_TAN_HE, () => wire.C_GUILD_IMPEACH.of({}));

  relay(Guild.TASK_REFRESH_CLICK, () => wire.C_REFRESH_GUILD_TASK.of({}));
  relay(Guild.TASK_GET, ({ taskId }) => wire.C_GAIN_GUILD_TASK_AWARD.of({ taskId }));
  relay(Guild.TASK_FIGHT, () => {
    // Read when the event fires, not when the listener is added, so the request carries the
    // selection of that moment.
    const { selectedTaskVo, selectedTaskMasterList } = manager;
    if (!selectedTaskVo) return;
    return wire.C_CONFIRM_CHALLENGE_TASK.of({ taskId: selectedTaskVo.taskId, generalList: selectedTaskMasterList });
  });
}
