// Module 16, the mail box, and the one message of module 14, the campaign map.

import { Int8, Int16, question, record, reply, request } from '../core/codec/index';
import { PropBagSocketVo } from './items';

export class MailInfoSocketVo extends record({
  id: Number,
  /** A `MailType`. */
  type: Int8,
  title: String,
  /** Server seconds. */
  date: Number,
  /** A `MailState`; any other value is unread too. */
  state: Int8,
  content: String,
  awardList: [PropBagSocketVo],
  result: Int8,
}) {}

/** The campaign city reached: those below it are passed, and 0 means that all are. */
export class M_MAP_INFO extends reply(14000, { regionId: Int16, cityId: Int16 }) {}

export class C_MAIL_LIST extends question(16000) {}
export class M_MAIL_LIST extends reply(16001, { mailList: [MailInfoSocketVo] }) {}

export class M_MAIL_ADD extends reply(16002, { mailInfo: MailInfoSocketVo }) {}

export class C_MAIL_DEL extends request(16003, { mailIdList: [Number] }) {}
export class M_MAIL_DEL extends reply(16004, { mailIdList: [Number] }) {}

export class C_MAIL_READ extends request(16005, { mailIdList: [Number] }) {}
export class M_MAIL_READ extends reply(16006, { mailIdList: [Number] }) {}

/** Takes attachments; the single id 0 stands for every mail. */
export class C_MAIL_ENCLOSURE_REC extends request(16007, { mailIdList: [Number] }) {}
export class M_MAIL_ENCLOSURE_REC extends reply(16008, { recResult: Int8, mailIdList: [Number] }) {}
