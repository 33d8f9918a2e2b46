import type { Table } from '../../types';

/** What the records and controllers of generals say themselves. */
export const rosterTexts: Table = {
  13: '{0}的{1}提升了{2}',
  1027: '{0}級：',
  1085: '{0}級：',
  101186: '升品失敗',
};
