/*
 * Plays the other side of the chat for a single player. At login a few people greet him on the
 * world channel; a line of his own is echoed to him, and an online partner of a private chat
 * answers. Whether he was greeted and how many answers he got is remembered per player, and that
 * count picks the next answer.
 */
import { C_CHAT, C_CHAT_CLOSE, C_CHAT_PLAYER, ChatChannel, M_CHAT, M_CHAT_PLAYER } from '#protocol';
import { on, type Rules, slice } from '../../feature';
import type { Player } from '../../Player';
import { guildOf, type Person, peopleOf, personOf } from '../../people';
import { profile } from '../player';

const { WORLD, GUILD, PRIVATE } = ChatChannel;

const GREETINGS = ['今晚八點攻城，有人同去嗎？#008', '收一匹赤兔馬，價格好說', '新手求指點 #002'];
const ANSWERS = ['好的 #001', '稍等，正在打副本', '多謝主公！#012', '改日再聊'];

const memory = slice(() => ({ isGreeted: false, answers: 0 }));

type Line = { channel: number; content: string; recvId?: string };

/**
 * The first of the person's generals serves as avatar. `recvId` is 0 unless the line brings its
 * own, which works because the line is spread after it.
 */
function speak(player: Player, { id, name, vipLevel, generals: [avatar] }: Person, line: Line): void {
  const sender = { senderId: id, senderName: name, senderVipLv: vipLevel, senderAvatar: avatar };
  player.send(M_CHAT.of({ recvId: 0, ...line, ...sender, time: player.clock.now }));
}

/** A private line to the player. */
export function whisper(player: Player, person: Person): void {
  // The count rises after use, so the texts come in order and the fifth answer (4 % 4 = 0) is the
  // first text again.
  const content = ANSWERS[memory(player).answers++ % ANSWERS.length];
  speak(player, person, { channel: PRIVATE, content, recvId: player.id });
}

function greet(player: Player): void {
  const known = memory(player);
  if (known.isGreeted) return;
  known.isGreeted = true;
  // The greeting at index 0 is spoken by the person at index 0 and so on, so there must be at
  // least as many people as greetings.
  for (const [place, content] of GREETINGS.entries())
    speak(player, peopleOf(player)[place], { channel: WORLD, content });
}

/** Nobody but the player himself hears a line, apart from the partner of a private chat, who answers. */
function hear(player: Player, { channel: { value: channel }, content, recvId }: C_CHAT): void {
  const partner = personOf(player, recvId.toString());
  // A channel that is not in this table, such as SYSTEM, gives undefined and counts as closed. So
  // does a private line to somebody unknown or offline.
  const isOpen = { [WORLD]: true, [GUILD]: guildOf(player) !== undefined, [PRIVATE]: partner?.isOnline }[channel];
  // The line is dropped without any message to the player.
  if (!isOpen || content.trim() === '') return;
  const { avatar, frame, title, vipLevel } = profile(player);
  player.send(
    M_CHAT.of({
      channel,
      content,
      recvId: channel === PRIVATE ? recvId : 0,
      time: player.clock.now,
      senderId: player.id,
      senderName: player.name,
      senderAvatar: avatar,
      senderFrame: frame,
      senderTitleId: title,
      senderVipLv: vipLevel,
    }),
  );
  // Comes after the echo, so the player sees his own line before the answer to it.
  if (channel === PRIVATE && partner) whisper(player, partner);
}

/** Other features show players of their own: whoever is not among the people gets a plain card. */
function showCard(player: Player, id: string): void {
  const person = personOf(player, id);
  const card = person
    ? { name: person.name, avatar: person.generals[0], vipLv: person.vipLevel, onLine: Number(person.isOnline) }
    : { name: '過路人', avatar: 1001, vipLv: 0, onLine: 0 };
  player.send(M_CHAT_PLAYER.of({ id, ...card }));
}

export const chatRules: Rules = {
  name: 'chat',
  login: greet,
  requests: [
    on(C_CHAT, hear),
    on(C_CHAT_PLAYER, (player, { playerId }) => showCard(player, playerId.toString())),
    on(C_CHAT_CLOSE, () => {}),
  ],
  gm: [
    {
      cmd: 'whisper',
      desc: '收到一條私聊',
      example: [],
      // The same count picks the speaker and the text, and `whisper` raises it. With three people
      // online, repeated commands go to index 0, 1, 2 and 0 again.
      run(player) {
        const online = peopleOf(player).filter(({ isOnline }) => isOnline);
        whisper(player, online[memory(player).answers % online.length]);
      },
    },
  ],
};
