/*
 * Lists the chat's pictures, each with a name, a size and a painter, together with its numbered
 * texts. A painter gets the width and height of its picture and returns the drawing as a string,
 * in which later parts cover earlier ones, so the order of the joined parts matters. Painters made
 * with fitted draw in one fixed space, while bubble and foldTab work out their edges from the size
 * they get.
 */
import * as kit from '../art';
import { at, fill, form, line, MAT, oval, rect, UI } from '../art';
import { arrow, button, fitted, frame, listTab, sheet, tablet } from '../art/painters';
import type { FeatureContent, Painter, PictureRow } from '../types';
import { facePictures } from './faces';

/** A speech bubble whose tail, at the height of the first line, points to its speaker. */
const bubble =
  (isOwn: boolean): Painter =>
  (w, h) => {
    // At 60 by 62 the body spans x 12 to 56 and y 6 to 58. The tail keeps its fixed place at y 22
    // to 34, with its tip at 3,26, whatever the size.
    const draw = () =>
      form(`M12,6H${w - 4}V${h - 4}H12V34L3,26L12,22Z`, isOwn ? 'jade' : 'umber', { shade: 0, edge: 1.5, rim: 1.4 });
    // Mirroring turns the drawing to the left of x 0, so it is moved back by the full width: at w
    // 60 the tip goes from x 3 to 57.
    return isOwn ? at(w, 0, kit.mirrored(draw)) : draw();
  };

const mouthAndWaves = 'M14,10H30A5,5 0 0 1 35,15V24A5,5 0 0 1 30,29H22L14,36V29A5,5 0 0 1 9,24V15A5,5 0 0 1 14,10Z';
/**
 * The bubble's box is centred on x 36 like both discs, and the two ink bars are placed to fit
 * inside its outline.
 */
const chatPlate: Painter = fitted(
  72,
  62,
  () =>
    form(oval(36, 30, 28), 'bronze', { shade: 4 }) +
    form(oval(36, 30, 23), 'vermilion', { shade: 4, edge: 1.4 }) +
    at(
      14,
      8,
      form(mouthAndWaves, 'paper', { shade: 3, edge: 1.6 }) + fill(rect(16, 16, 13, 3) + rect(16, 22, 9, 3), UI.ink),
    ),
);

/** Stands out from the panel's right edge, and folds it away. */
const foldTab: Painter = (w, h) =>
  form(`M0,2H${w - 14}L${w - 3},14V${h - 14}L${w - 14},${h - 3}H0Z`, 'vermilion', { shade: 3 }) +
  at(10, h / 2 - 16, arrow('left')(20, 32));

/** A square tool of the input row. */
const tool = (mark: () => string): Painter =>
  fitted(60, 60, () => form(rect(4, 4, 52, 52, 9), 'lacquer', { shade: 4 }) + at(30, 30, mark()));
/**
 * Drawn around 0,0, like the other marks, because tool moves its mark to 30,30, the middle of the
 * square.
 */
const clock = () => line(oval(0, 0, 15), MAT.gold.light, 3.6) + line('M0,-8V1L6,5', MAT.gold.light, 3.6);
const face = () =>
  form(oval(0, 0, 16), 'gold', { shade: 4 }) +
  fill(oval(-5.5, -4, 2.2, 3) + oval(5.5, -4, 2.2, 3), UI.ink) +
  line('M-7,5Q0,11 7,5', UI.ink, 2.6);
const microphone = () =>
  form(rect(-6, -17, 12, 21, 6), 'steel', { shade: 3 }) +
  line('M-11,-4V0A11,11 0 0 0 11,0V-4M0,11V17M-7,17H7', MAT.steel.light, 3);

/**
 * These words are painted into the pictures and stand again as texts 459 to 462, so a renamed
 * channel has to change in both places.
 */
const channels: PictureRow[] = [
  ['channel_1', 58, 26, tablet('系統', 'vermilion')],
  ['channel_2', 58, 26, tablet('世界', 'jade')],
  ['channel_3', 58, 26, tablet('國家', 'bronze')],
  ['channel_4', 58, 26, tablet('軍團', 'plum')],
];

/** The channels' chat. */
export const chat: FeatureContent = {
  pictures: [
    ...sheet('mainUISkin', [
      ['main_chat', 72, 62, chatPlate],
      ['main_chat_bg', 31, 31, frame('shade')], // 15, 15, 1, 1
    ]),
    ...sheet('chatSkin', [
      ...channels,
      ['chat_bg_qipao_0', 60, 62, bubble(true)], // 16, 40, 28, 4
      ['chat_bg_qipao_1', 60, 62, bubble(false)], // 16, 40, 28, 4
      ['tab_0', 64, 107, listTab(false)],
      ['tab_1', 64, 107, listTab(true)],
      ['closeBtn', 44, 108, foldTab],
      ['voiceBtn', 60, 60, tool(microphone)],
      ['shortCutBtn', 60, 60, tool(clock)],
      ['faceBtn', 60, 60, tool(face)],
      ['sendBtn', 137, 66, button('primary', '發送')],
      ['guildBtn', 220, 76, button('primary', '加入軍團')],
    ]),
    ...facePictures,
  ],
  tables: {
    language: {
      458: '綜合',
      459: '系統',
      460: '世界',
      461: '國家',
      462: '軍團',
      467: '發言太快了，請{0}秒後再試',
      468: '系統頻道不能發言',
      469: '請先輸入內容',
      470: '您還沒有軍團，不能在軍團頻道發言',
      471: '系統頻道沒有發言記錄',
      628: '您已有軍團',
      100091: '內容太長，放不下這個表情',
      101217: '功能暫未開放',
      101537: '這是您自己',
      101538: '申請入團',
    },
  },
};
