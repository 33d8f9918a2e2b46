import type { FeatureContent } from '../../types';
import { boxGlow, pictures } from './pictures';
import { activeBoxRows, activeRows, onlineRows, taskRows } from './tables';

/** Tasks, daily activeness, the seven login days and the online award. */
export const dailyRewards: FeatureContent = {
  pictures,
  clips: [boxGlow],
  tables: {
    task: taskRows,
    active: activeRows,
    active_box: activeBoxRows,
    online_award: onlineRows,
    effect: { 10019: { src: 'welfare/10019', delay: 80, loop: true, blend: 'add' } },
    language: {
      100001: '活躍度達到{0}可領取：',
      100007: '已領取',
      100536: '已領取',
      100555: '尚未達到領取條件',
      100557: '領取',
      100558: '未達成',
      101445: '主公，任務已經達成，快來領取獎勵吧！',
      101446: '新的軍令到了，點擊任務即可前往。',
      101447: '又立一功！別忘了領取任務獎勵。',
      101448: '跟著任務走，便不會迷路。再下一城！',
      101449: '進行中',
      101450: '已完成',
      101451: '已完成，可領取獎勵',
      101455: '主線',
      101539: '可領取',
    },
  },
};
