import type { Table } from '../types';

/** The limits that client and server share. */
export const guildParams = {
  noticeLength: 100,
  mailTitleLength: 12,
  mailLength: 100,
  recruitSeconds: 60,
  price: 500,
  declarations: 3,
};

/** Rows of the table `sys_param`. */
export const guildParamRows: Table = {
  6011: { num: guildParams.noticeLength },
  6012: { num: guildParams.mailTitleLength },
  6013: { num: guildParams.mailLength },
  6014: { num: guildParams.recruitSeconds },
  6015: { num: guildParams.price },
  6016: { num: guildParams.declarations },
};
