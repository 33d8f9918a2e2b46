/*
 * Lists the mail box's pictures and texts. The open letter is drawn once in a space of 100 by 100,
 * from back to front so that the pocket hides the sheet's lower part, and serves both as the read
 * mail's icon and in the empty box's picture.
 */
import { at, emblem, fill, form, line, oval, text, translucent, UI } from '../art';
import { fitted, panelTitle, sheet } from '../art/painters';
import type { FeatureContent, Painter } from '../types';

/** The flap is up, and the sheet looks out. */
const openLetter = () =>
  form('M10,42L50,10L90,42V84H10Z', 'wood', { shade: 5 }) +
  form('M20,24H80V66H20Z', 'paper', { shade: 4 }) +
  line('M30,35H70M30,45H62', '#7f5d38', 3) +
  form('M10,42L50,66L90,42V84H10Z', 'ash', { shade: 5 });

/**
 * At a scale of 1.4 the letter is 140 wide, so starting 70 left of the middle centres it.
 */
const noMail: Painter = (w) =>
  translucent(0.5, at(w / 2 - 70, 6, openLetter(), 1.4)) +
  fill(oval(w / 2, 142, 90, 6), '#000', 'opacity=".35"') +
  text(w / 2, 184, '暫無郵件', { size: 26, carved: true, align: 'middle', color: UI.dim, spacing: 4 });

/** The mail box. */
export const mail: FeatureContent = {
  pictures: [
    panelTitle('mail', '郵件'),
    ...sheet('mail', [
      ['title_wuyoujian', 402, 220, noMail],
      ['letter_new', 72, 72, fitted(100, 100, () => emblem('letter'))],
      ['letter_read', 72, 72, fitted(100, 100, openLetter)],
      ['gift', 52, 52, fitted(100, 100, () => emblem('chest'))],
    ]),
  ],
  tables: {
    language: {
      117: '系統',
      118: '軍團',
      125: '全部領取',
      433: '刪除已讀',
      435: '沒有已讀的郵件',
      436: '沒有可領取的附件',
      616: '附件未領取的郵件不會被刪除',
    },
    sys_param: { 6001: { num: 50 } },
  },
};
