import { panelTitle, sheet, tablet } from '../art/painters';
import type { FeatureContent } from '../types';

/** Friends, applicants and the black list. */
export const friends: FeatureContent = {
  pictures: [...sheet('friendSkin', [['friend_10', 58, 26, tablet('在線', 'jade')]]), panelTitle('friend', '好友')],
  tables: {
    language: {
      402: '對方不在線上',
      101595: '消息',
      101596: '好友',
      101597: '申請',
      101598: '黑名單',
    },
  },
};
