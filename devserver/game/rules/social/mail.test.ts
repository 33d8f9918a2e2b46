/*
 * Checks through a test server which mails the replies to claiming, reading and deleting name when
 * some of them cannot be changed.
 */
import { expect, test } from 'vitest';
import {
  C_MAIL_DEL,
  C_MAIL_ENCLOSURE_REC,
  C_MAIL_LIST,
  C_MAIL_READ,
  M_BAG_INIT,
  M_MAIL_ADD,
  M_MAIL_DEL,
  M_MAIL_ENCLOSURE_REC,
  M_MAIL_LIST,
  M_MAIL_READ,
} from '#protocol';
import { only } from '../../../testing/TestClient';
import { TestServer } from '../../../testing/TestServer';

test('replies name the mails that really changed; a claim of all stops at the first without room', async () => {
  const client = await (await TestServer.start()).play('rich');
  const { capacity, list } = only(M_BAG_INIT, client.loginData);
  // Fills the places left in the bag, so that the goods of the large mail find no room.
  await client.gm(`add item 154001 ${capacity.value - list.length}`);
  const [large] = only(M_MAIL_LIST, await client.ask(C_MAIL_LIST.of({}))).mailList;
  const { id } = only(M_MAIL_ADD, await client.gm('send mail 2')).mailInfo;

  const claim = async (...mailIdList: number[]) => {
    const replies = await client.ask(C_MAIL_ENCLOSURE_REC.of({ mailIdList }));
    const { recResult, mailIdList: claimed } = only(M_MAIL_ENCLOSURE_REC, replies);
    return [recResult.value, claimed];
  };
  // An id of 0 claims all mails, and just the small one succeeds. The large one alone then yields
  // nothing, and the small one has nothing left to claim.
  expect([await claim(0), await claim(large.id), await claim(id)]).toEqual([
    [0, [id]],
    [0, []],
    [1, []],
  ]);
  // The small mail no longer counts as unread after its claim, the large one still holds its goods
  // and cannot be deleted, and 99 matches no mail.
  const mailIdList = [large.id, id, 99];
  const replies = await client.ask(C_MAIL_READ.of({ mailIdList }), C_MAIL_DEL.of({ mailIdList }));
  expect([only(M_MAIL_READ, replies).mailIdList, only(M_MAIL_DEL, replies).mailIdList]).toEqual([[large.id], [id]]);
});
