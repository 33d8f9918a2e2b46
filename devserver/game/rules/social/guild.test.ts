/*
 * Tests the guild rules from the client's side: what each post may do, how a leader gets out, and
 * how a guildless player gets in. The steps of a test build on one another, and the posts are set
 * by the console command `guild post`. Results are read from the reply to each request, while
 * anything that needs time to pass is collected after the clock has moved.
 */
import { expect, test } from 'vitest';
import {
  C_AGREE_PLAYER_APPLY,
  C_CREAT_GUILD,
  C_GUILD_IMPEACH,
  C_GUILD_LIST,
  C_GUILD_UPGRADE_LVL,
  C_KICK_GUILD_MEMBER,
  C_MASTER_DEMISE,
  C_PLAYER_APPLY_GUILD,
  C_QUIT_GUILD,
  GuildApplyAnswer,
  M_CREAT_GUILD,
  M_GUILD_IMPEACH,
  M_GUILD_INFO,
  M_GUILD_LIST,
  M_GUILD_MEMBER_LIST,
  M_GUILD_MEMBER_UPDATE_LIST,
  M_GUILD_UPGRADE_LVL,
  M_INVITE_INFO,
  M_KICK_GUILD_MEMBER,
  M_PLAYER_APPLY_GUILD,
  M_PLAYER_GUILD,
  M_QUIT_GUILD,
  GuildResult as Result,
} from '#protocol';
import { only } from '../../../testing/TestClient';
import { TestServer } from '../../../testing/TestServer';

/**
 * Starts a server of its own for each call, so no test sees the guilds of another. `wait` moves
 * that server's clock and then sends an empty request to collect what the passing time has
 * brought.
 */
async function play(account: string) {
  const server = await TestServer.start();
  const client = await server.play(account);
  const wait = async (seconds: number) => {
    await server.control(account, { do: 'advanceClock', seconds });
    return client.ask();
  };
  return { client, wait };
}

test('an officer answers applicants, and the guild itself comes last', async () => {
  const { client } = await play('rich');
  // One request takes in everybody who has applied, without naming a player.
  const accepted = await client.ask(C_AGREE_PLAYER_APPLY.of({ type: GuildApplyAnswer.ACCEPT_ALL, playerId: '0' }));
  expect(only(M_GUILD_MEMBER_UPDATE_LIST, accepted).updateList).toHaveLength(2);
  // The guild itself has to be the last message, after the updates of its members.
  expect(accepted.at(-1)).toBeInstanceOf(M_GUILD_INFO);
  const levelUp = async () => only(M_GUILD_UPGRADE_LVL, await client.ask(C_GUILD_UPGRADE_LVL.of({}))).result.value;
  // The first upgrade leaves too little in the fund for a second one.
  expect([await levelUp(), await levelUp()]).toEqual([Result.DONE, Result.LACKS_FUND]);

  // Makes the player an ordinary member, so somebody else leads now and can be tried as the target
  // of an expulsion.
  const members = only(M_GUILD_MEMBER_LIST, await client.gm('guild post 2')).guildList;
  // Job 0 is the leader and 2 an ordinary member. The player has job 2 as well at this point, and
  // the search runs from the end of the list.
  const [leader, other] = [0, 2].map(
    (job) => members.findLast(({ guildJob }) => guildJob.value === job)?.playerId ?? '0',
  );
  const expel = async (playerId: typeof leader) => {
    const reply = await client.ask(C_KICK_GUILD_MEMBER.of({ playerId }));
    return only(M_KICK_GUILD_MEMBER, reply).result.value;
  };
  expect([await levelUp(), await expel(other)]).toEqual([Result.NO_RIGHT, Result.NO_RIGHT]);
  const impeached = only(M_GUILD_IMPEACH, await client.ask(C_GUILD_IMPEACH.of({})));
  expect(impeached.result.value).toBe(Result.LEADER_ACTIVE);
  await client.gm('guild post 1');
  // As vice leader he may expel an ordinary member but not the leader. The refused attempts above
  // have left both in place.
  expect([await expel(leader), await expel(other)]).toEqual([Result.NO_RIGHT, Result.DONE]);
});

test('a leader hands over before he quits, and then waits a day for another guild', async () => {
  const { client, wait } = await play('rich');
  const quit = async () => only(M_QUIT_GUILD, await client.ask(C_QUIT_GUILD.of({}))).result.value;
  expect(await quit()).toBe(Result.LEADER_NOT_ALONE);
  // He leads already, as the refusal above shows; the command is used for the member list that it
  // sends. The second entry becomes the heir.
  const [, heir] = only(M_GUILD_MEMBER_LIST, await client.gm('guild post 0')).guildList;
  await client.ask(C_MASTER_DEMISE.of({ playerId: heir.playerId }));
  expect(await quit()).toBe(Result.DONE);
  const found = async (guildName: string) =>
    only(M_CREAT_GUILD, await client.ask(C_CREAT_GUILD.of({ guildName, nation: 1 }))).result.value;
  // Quitting has started the wait, which is checked before the name.
  expect(await found('桃園')).toBe(Result.FOUNDING_TOO_SOON);
  // Exactly the length of the wait, and it is over at its last second.
  await wait(24 * 3600);
  // The two bad names must not use up the chance to found: the third attempt still succeeds.
  expect([await found('<b>'), await found('天策府'), await found('桃園')]).toEqual([
    Result.NAME_INVALID,
    Result.NAME_TAKEN,
    Result.DONE,
  ]);
});

test('a guild with room answers an application after a while; whoever is in one is invited no more', async () => {
  const { client, wait } = await play('new~level19');
  const guilds = only(M_GUILD_LIST, await client.ask(C_GUILD_LIST.of({}))).guildList;
  // Six guilds are listed and just one of them is full, the one at index 2 that refuses below.
  expect([guilds.length, guilds.filter(({ memberNum, memberNumLimit }) => memberNum === memberNumLimit)]).toMatchObject(
    [6, [{ name: '臥龍軒' }]],
  );
  const apply = async (place: number) => {
    const reply = await client.ask(C_PLAYER_APPLY_GUILD.of({ type: 1, guildId: guilds[place].id }));
    return only(M_PLAYER_APPLY_GUILD, reply).result.value;
  };
  // The third call repeats the first and fails because that application is still open.
  expect([await apply(1), await apply(2), await apply(1)]).toEqual([
    Result.DONE,
    Result.GUILD_FULL,
    Result.ALREADY_APPLIED,
  ]);
  // The guild at index 1 does not answer, so even a minute brings no membership.
  expect((await wait(60)).filter((message) => message instanceof M_PLAYER_GUILD)).toEqual([]);
  // The guild at index 0 answers after five seconds, although the other application is still open.
  await apply(0);
  const joined = await wait(5);
  expect(only(M_PLAYER_GUILD, joined).guildId).toEqual(guilds[0].id);
  // Joining and the first invitation could fall into the same update; whoever has just joined must
  // not be invited.
  expect(joined.filter((message) => message instanceof M_INVITE_INFO)).toEqual([]);
});
