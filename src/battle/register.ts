import type { Feature } from '#core/app/Feature';
import { FightController } from './FightController';
import { ModelManager } from './ModelManager';

export const battle: Feature = {
  controllers: [FightController],
  tables: { model: (table) => ModelManager.getInstance().parseModelConfigData(table) },
  screens: { fightDebug: () => FightController.getInstance().onShowDebugViewHandler() },
  // The names of the attributes, at 10000 plus their key: see `AttConst`.
  texts: {
    10101: '生命',
    10102: '武力',
    10103: '智力',
    10104: '統帥',
    10105: '技力',
    10106: '兵力',
    10107: '當前生命',
    10108: '當前兵力',
    10109: '當前技力',
    10110: '命中',
    10111: '閃避',
    10112: '暴擊',
  },
};
