import type { Table } from '../../types';

export const controlTexts: Table = {
  // The bubble of a guild invitation has room for one character.
  100283: '邀',
};
