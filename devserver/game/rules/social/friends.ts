/*
 * Keeps a player's friends, applicants, black list and pending applications, and answers the
 * requests about them. The lists hold ids only; records for the client are built from the people
 * at the moment of sending, and a changed list is pushed whole. An application of the player's own
 * waits in `asked` until `acceptDue`, run as the feature's update, turns it into a friendship.
 * Blocking has to clear a person from all the other lists, so it works through `unfriend` and then
 * the rest.
 */
import {
  C_BLACK_ADD,
  C_BLACK_DEL,
  C_BLACK_LIST,
  C_FRIEND_ADD,
  C_FRIEND_APPLY_LIST,
  C_FRIEND_APPLY_REPLY,
  C_FRIEND_DEL,
  C_FRIEND_LIST,
  C_FRIEND_QUERY,
  C_FRIEND_RECOM_REFRESH,
  C_FRIEND_RECOMMEND,
  M_BLACK_LIST,
  M_CHAT_PLAYER_ONLINE,
  M_FRIEND_ADD,
  M_FRIEND_APPLY_LIST,
  M_FRIEND_DEL_BACK,
  M_FRIEND_LIST,
  M_FRIEND_QUERY,
  M_FRIEND_RECOMMEND,
} from '#protocol';
import { type GmCommand, on, type Rules, slice } from '../../feature';
import type { Player } from '../../Player';
import { type Person, peopleOf, personOf } from '../../people';

/** Of an application and of a search. */
const RESULT = { done: 1, refused: 0 };
const ACCEPT = 1;
const ANSWER_SECONDS = 5;
const RECOMMENDED = 4;

/** The sample's, by their place among the people. The second friend has markup in his name. */
const SAMPLE = { friends: [3, 1, 9, 12, 20], applicants: [6, 21], blocked: [11] };

/**
 * Only a rich player starts with the sample lists; for others they are empty. Places are indexes
 * into the people and are turned into ids once, here.
 */
const circle = slice((player) => {
  const idsAt = (places: number[]) => (player.isRich ? places.map((place) => peopleOf(player)[place].id) : []);
  return {
    friends: idsAt(SAMPLE.friends),
    applicants: idsAt(SAMPLE.applicants),
    blocked: idsAt(SAMPLE.blocked),
    /** The player's own applications, with the second at which they are accepted. */
    asked: new Map<string, number>(),
    /** The recommendations go round by this many people. */
    turn: 0,
  };
});

/**
 * Returns a new array, so a caller has to assign the result back to the player's state.
 */
const without = (ids: readonly string[], id: string) => ids.filter((other) => other !== id);

const recordOf = (person: Person) => ({
  id: person.id,
  name: person.name,
  lvl: person.level,
  vipLvl: person.vipLevel,
  headId: person.generals[0],
  onlineState: Number(person.isOnline),
  time: person.offlineTime,
});

/**
 * An id that belongs to nobody among the people is left out instead of failing.
 */
const recordsOf = (player: Player, ids: readonly string[]) =>
  ids.flatMap((id) => personOf(player, id) ?? []).map(recordOf);

const pushFriends = (player: Player) =>
  player.send(M_FRIEND_LIST.of({ friendList: recordsOf(player, circle(player).friends) }));

const pushApplicants = (player: Player) =>
  player.send(M_FRIEND_APPLY_LIST.of({ friendApplyList: recordsOf(player, circle(player).applicants) }));

const pushBlocked = (player: Player) =>
  player.send(M_BLACK_LIST.of({ blackList: recordsOf(player, circle(player).blocked) }));

function befriend(player: Player, id: string): void {
  const own = circle(player);
  // Taking the id out first keeps the list free of duplicates; a friend who is added again moves
  // to the end.
  own.friends = [...without(own.friends, id), id];
  pushFriends(player);
}

function apply(player: Player, id: string): void {
  const { friends, blocked, asked } = circle(player);
  // Somebody on the black list has to be taken off it before he can be asked. An application that
  // is still pending also counts as a refusal, so asking twice does not restart the wait.
  const isRefused = !personOf(player, id) || asked.has(id) || friends.includes(id) || blocked.includes(id);
  // Asked at second 1000, he accepts at 1005.
  if (!isRefused) asked.set(id, player.clock.now + ANSWER_SECONDS);
  player.send(M_FRIEND_ADD.of({ friendAddResult: isRefused ? RESULT.refused : RESULT.done }));
}

function acceptDue(player: Player): void {
  const { asked } = circle(player);
  for (const [id, time] of asked) {
    if (player.clock.now < time) continue;
    // Once the entry is gone, later updates do not befriend him again. Deleting the current entry
    // does not disturb the iteration over a Map.
    asked.delete(id);
    befriend(player, id);
  }
}

function answer(player: Player, { applyReplyList }: C_FRIEND_APPLY_REPLY): void {
  const own = circle(player);
  for (const { friendId, result } of applyReplyList) {
    const id = friendId.toString();
    // Only a real applicant can become a friend this way, so a reply with some other id adds
    // nobody.
    if (own.applicants.includes(id) && result.value === ACCEPT) befriend(player, id);
    // Runs for a rejection as well: any result other than `ACCEPT` just removes the applicant.
    own.applicants = without(own.applicants, id);
  }
  // Sent once after the loop, however many replies came, while `befriend` pushes the friends for
  // each one accepted.
  pushApplicants(player);
}

function unfriend(player: Player, id: string): void {
  const own = circle(player);
  // `block` calls this for anybody, so a person who is no friend must cause no message.
  if (!own.friends.includes(id)) return;
  own.friends = without(own.friends, id);
  player.send(M_FRIEND_DEL_BACK.of({ id }));
  pushFriends(player);
}

function block(player: Player, id: string): void {
  const own = circle(player);
  // An unknown id changes nothing and gets no reply.
  if (!personOf(player, id)) return;
  unfriend(player, id);
  // Without this, a pending application would come due later and make a friend of somebody on the
  // black list.
  own.asked.delete(id);
  // The applicants are pushed only if they changed; the black list is pushed in any case.
  if (own.applicants.includes(id)) {
    own.applicants = without(own.applicants, id);
    pushApplicants(player);
  }
  own.blocked = [...without(own.blocked, id), id];
  pushBlocked(player);
}

function search(player: Player, name: string): void {
  // The name must match exactly. Without a match the answer carries the refused result and an
  // empty info.
  const found = peopleOf(player).find((person) => person.name === name);
  const friendQueryInfo = found ? recordOf(found) : {};
  player.send(M_FRIEND_QUERY.of({ friendQueryResult: found ? RESULT.done : RESULT.refused, friendQueryInfo }));
}

function recommend(player: Player): void {
  const { friends, blocked, turn } = circle(player);
  const strangers = peopleOf(player).filter(({ id }) => !friends.includes(id) && !blocked.includes(id));
  // Takes four strangers from `turn` on and wraps at the end. With ten strangers, turn 4 gives the
  // indexes 4 to 7 and turn 8 gives 8, 9, 0 and 1. With fewer than four, some appear twice.
  const friendRecommend = Array.from({ length: RECOMMENDED }, (_, place) =>
    recordOf(strangers[(turn + place) % strangers.length]),
  );
  player.send(M_FRIEND_RECOMMEND.of({ friendRecommend }));
}

const presence = (cmd: string, desc: string, isOnline: boolean): GmCommand => ({
  cmd,
  desc,
  example: [1],
  // Places count from 1, so place 1 is the friend at index 0. A returned text stands for a failed
  // command.
  run(player, place) {
    const friend = personOf(player, circle(player).friends[place - 1]);
    if (!friend) return '沒有這位好友';
    // Changes the person and not a record, because `recordOf` reads the online state from there.
    Object.assign(friend, { isOnline, offlineTime: isOnline ? 0 : player.clock.now });
    player.send(M_FRIEND_LIST.of({ friendList: [recordOf(friend)] }));
    player.send(M_CHAT_PLAYER_ONLINE.of({ playerId: friend.id, isOnline: Number(isOnline) }));
  },
});

export const friendRules: Rules = {
  name: 'friends',
  update: acceptDue,
  requests: [
    on(C_FRIEND_LIST, pushFriends),
    on(C_FRIEND_APPLY_LIST, pushApplicants),
    on(C_BLACK_LIST, pushBlocked),
    on(C_FRIEND_ADD, (player, { id }) => apply(player, id.toString())),
    on(C_FRIEND_APPLY_REPLY, answer),
    on(C_FRIEND_DEL, (player, { friendId }) => unfriend(player, friendId.toString())),
    on(C_FRIEND_QUERY, (player, { name }) => search(player, name)),
    on(C_FRIEND_RECOMMEND, recommend),
    on(C_FRIEND_RECOM_REFRESH, (player) => {
      // Only a refresh moves the turn on; a plain request shows the same four as long as friends
      // and black list stay the same. The number is not wrapped here, since `recommend` does that.
      circle(player).turn += RECOMMENDED;
      recommend(player);
    }),
    on(C_BLACK_ADD, (player, { playerId }) => block(player, playerId.toString())),
    on(C_BLACK_DEL, (player, { blackId }) => {
      // Leaving the black list does not bring back a friendship that blocking ended.
      const own = circle(player);
      own.blocked = without(own.blocked, blackId.toString());
      pushBlocked(player);
    }),
  ],
  gm: [presence('friend online', '第N位好友上線', true), presence('friend offline', '第N位好友下線', false)],
};
