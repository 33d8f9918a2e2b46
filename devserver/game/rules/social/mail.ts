/*
 * Keeps a mailbox for a player and answers the client's requests to list, read, claim and delete
 * mails. A rich player starts with sample mails, others with an empty box; sendMail adds to it
 * later and tells the client at once. Reading, claiming and deleting change the box first, then
 * answer with the ids that really changed, so a request may succeed in part. A mail with an
 * unclaimed award survives deletion.
 */
import {
  C_MAIL_DEL,
  C_MAIL_ENCLOSURE_REC,
  C_MAIL_LIST,
  C_MAIL_READ,
  M_MAIL_ADD,
  M_MAIL_DEL,
  M_MAIL_ENCLOSURE_REC,
  M_MAIL_LIST,
  M_MAIL_READ,
  MailState,
} from '#protocol';
import { type MailText, RICH_MAILS, SAMPLE_MAILS } from '../../../content/social/mailSamples';
import { on, type Rules, slice } from '../../feature';
import { type Amount, awardList, give, hasRoomFor } from '../../inventory';
import type { Player } from '../../Player';

const HOUR = 3600;
/** As the one id of a claim, it stands for every mail. */
const ALL = 0;

interface Mail extends MailText {
  id: number;
  date: number;
  state: number;
  award: readonly Amount[];
}

/** The newest mail comes first. */
const box = slice((player) => {
  const mails = player.isRich ? RICH_MAILS : [];
  // Ids count down along the list: three samples get 3, 2 and 1, and lastId starts at 3, so the
  // next mail becomes 4. No mail gets 0, which leaves that number free for ALL.
  const list = mails.map(
    ({ hoursAgo, award = [], ...mail }, index): Mail => ({
      ...mail,
      award,
      id: mails.length - index,
      date: player.clock.now - hoursAgo * HOUR,
    }),
  );
  return { list, lastId: list.length };
});

const holdsAward = ({ award, state }: Mail) => award.length > 0 && state !== MailState.CLAIMED;
const record = ({ award, ...mail }: Mail) => ({ ...mail, awardList: awardList(award) });

/** Puts a mail into the player's box. */
export function sendMail(player: Player, { type, title, content, award = [] }: MailText): void {
  const mails = box(player);
  const id = ++mails.lastId;
  const mail: Mail = { type, title, content, award, id, date: player.clock.now, state: MailState.UNREAD };
  mails.list.unshift(mail);
  player.send(M_MAIL_ADD.of({ mailInfo: record(mail) }));
}

/** Stops at the first mail that does not fit the bag. */
function claim(player: Player, ids: readonly number[]): void {
  const wanted = box(player).list.filter((mail) => holdsAward(mail) && (ids.includes(ALL) || ids.includes(mail.id)));
  const mailIdList: number[] = [];
  // Room is checked anew for each mail, since the one before has just gone into the bag. If the
  // third of three does not fit, mailIdList holds two ids and recResult is 0; with nothing to
  // claim, recResult is 1.
  for (const mail of wanted) {
    if (!hasRoomFor(player, mail.award)) break;
    give(player, mail.award);
    mail.state = MailState.CLAIMED;
    mailIdList.push(mail.id);
  }
  player.send(M_MAIL_ENCLOSURE_REC.of({ recResult: Number(mailIdList.length === wanted.length), mailIdList }));
}

export const mailRules: Rules = {
  name: 'mail',
  requests: [
    on(C_MAIL_LIST, (player) => player.send(M_MAIL_LIST.of({ mailList: box(player).list.map(record) }))),
    on(C_MAIL_READ, (player, { mailIdList }) => {
      // Claimed mails are passed over: back at READ, they would satisfy holdsAward again and pay
      // out twice.
      const read = box(player).list.filter(({ id, state }) => mailIdList.includes(id) && state === MailState.UNREAD);
      for (const mail of read) mail.state = MailState.READ;
      player.send(M_MAIL_READ.of({ mailIdList: read.map(({ id }) => id) }));
    }),
    on(C_MAIL_ENCLOSURE_REC, (player, { mailIdList }) => claim(player, mailIdList)),
    on(C_MAIL_DEL, (player, { mailIdList }) => {
      const mails = box(player);
      // ALL has no meaning here, as no mail has the id 0. lastId stays as it is, so the ids of
      // deleted mails are not given out again.
      const gone = mails.list.filter((mail) => mailIdList.includes(mail.id) && !holdsAward(mail));
      mails.list = mails.list.filter((mail) => !gone.includes(mail));
      player.send(M_MAIL_DEL.of({ mailIdList: gone.map(({ id }) => id) }));
    }),
  ],
  gm: [
    {
      cmd: 'send mail',
      desc: '收到郵件：1系統，2戰報，3軍團',
      example: [1],
      run(player, type) {
        const mail = SAMPLE_MAILS.find((sample) => sample.type === type);
        if (!mail) return '沒有這種郵件';
        sendMail(player, mail);
      },
    },
  ],
};
