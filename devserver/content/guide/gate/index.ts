import type { FeatureContent } from '../../types';
import { functionRows, uiCodeRows } from './functions';
import { guideRows } from './guides';
import { gateClips, gatePictures } from './pictures';

/** The function gate and the tutorial's mask. */
export const gate: FeatureContent = {
  pictures: gatePictures,
  clips: gateClips,
  tables: {
    function_open: functionRows,
    ui_code: uiCodeRows,
    guide: guideRows,
    effect: { 10038: { src: 'guide/10038', delay: 68, loop: true } },
    language: {
      597: '主公達到{0}級後開啟',
      633: '攻下第{0}章的{1}後開啟',
      634: '主公達到{0}級並攻下第{1}章的{2}後開啟',
      1363: '此功能暫未開放',
      100853: '功能開啟：',
      100854: '世界等級達到',
      100855: '級後開啟',
      100856: '武將達到',
      100905: '{0}秒後自動關閉引導',
    },
  },
};
