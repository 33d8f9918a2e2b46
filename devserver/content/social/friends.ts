/*
 * Lists the pictures and texts for friends, applicants and the black list. The square keys share
 * one lacquer ground and differ only in the mark laid on it, which is a finished string built when
 * the module loads. In inputRow the well keeps its place and its width of 254, and only its height
 * follows the picture: 55 in a row 75 high.
 */
import { at, each, fill, form, line, MAT, oval, rect, UI } from '../art';
import { button, caption, fitted, frame, panelTitle, roundKey, sheet, strip, tablet } from '../art/painters';
import type { FeatureContent, Painter } from '../types';

/** A square key that leads to more about a player. */
const key = (mark: string): Painter =>
  fitted(60, 60, () => form(rect(4, 4, 52, 52, 9), 'lacquer', { shade: 4 }) + at(30, 30, mark));
/**
 * Centred near 0,0, because key moves the mark to 30,30. The handle starts at 4,4, just where the
 * rim of the lens ends.
 */
const magnifier = line(oval(-4, -4, 10), MAT.gold.light, 4) + line('M4,4L14,14', MAT.gold.light, 5.4);
/**
 * With a radius of 4 the dots reach from -17 to 17, well inside the key's ground, which is 52
 * wide.
 */
const dots = each([-13, 0, 13], (x) => fill(oval(x, 0, 4), MAT.gold.light));

/** The ground of the row to write in, with its field. */
const inputRow: Painter = (w, h) => strip(UI.field)(w, h) + at(70, 10, frame('well')(254, h - 20));

/** Friends, applicants and the black list. */
export const friends: FeatureContent = {
  pictures: [
    panelTitle('friend', '好友'),
    ...sheet('friendSkin', [
      ['friend_1', 54, 54, roundKey('cross', 'vermilion')],
      ['friend_2', 54, 54, roundKey('tick', 'jade')],
      ['friend_3', 60, 60, key(dots)],
      ['friend_5', 46, 46, key(magnifier)],
      ['friend_6', 114, 60, button('primary', '發送')],
      ['friend_9', 112, 46, button('plain', '全部拒絕')],
      ['friend_10', 58, 26, tablet('在線', 'jade')],
      ['friend_12', 516, 75, inputRow],
      ['playerNo', 240, 40, caption('暫無玩家', { size: 26, carved: true, spacing: 4 })],
    ]),
  ],
  tables: {
    language: {
      402: '對方不在線上',
      632: '請{0}秒後再刷新',
      101575: '黑名單中的玩家無法向您發送私聊和好友申請',
      101576: '查看資訊',
      101577: '移出黑名單',
      101578: '請先選擇一位玩家',
      101579: '請選擇私聊對象',
      101580: '請輸入內容',
      101583: '與{0}私聊中',
      101584: '請先輸入內容',
      101585: '請先選擇私聊對象',
      101589: '換一批',
      101594: '在線好友：{0}/{1}',
      101595: '消息',
      101596: '好友',
      101597: '申請',
      101598: '黑名單',
    },
  },
};
