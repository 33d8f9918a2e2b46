import type { Amount } from '../../game/inventory';
import { awards, GOLD, SILVER } from '../awards';
import type { FeatureContent } from '../types';
import { headerPictures } from './headers';

interface DayTier {
  id: number;
  /** In days with a payment. */
  target: number;
  award: Amount[];
}

/** The days that the sample starts with: one tier is claimed by then, and one can be. */
export const DAYS_AT_START = 2;

export const DAY_TIERS: readonly DayTier[] = [
  { id: 1, target: 1, award: awards([110002, 3], [SILVER, 30_000]) },
  { id: 2, target: 2, award: awards([133007, 2], [130004, 5], [SILVER, 80_000]) },
  { id: 3, target: 3, award: awards([133007, 3], [131001, 1], [GOLD, 100]) },
  { id: 4, target: 5, award: awards([133013, 1], [136014, 5], [GOLD, 300], [200101, 1]) },
];

export const dayTiers: FeatureContent = {
  pictures: headerPictures(
    {
      totalDayPayBg: {
        words: '天天儲值 日日有禮',
        tint: 'plum',
        things: ['ingot', 'gem', 'chest', 'gem', 'ingot'],
      },
    },
    { height: 152, ground: 104, isOpen: true },
  ),
  tables: {
    language: {
      1542: '活動期間，每日只要有一筆儲值，便累計一天；同一天多次儲值只計一天。',
    },
  },
};
