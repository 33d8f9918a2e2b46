import type { Rules } from '../../feature';
import { operationActivityRules } from '../operationActivities';
import { achievementRules } from './achievements';
import { activenessRules } from './activeness';
import { cardRules } from './cards';
import { dailyPayRules } from './dailyPay';
import { directGiftRules } from './directGifts';
import { firstPayRules } from './firstPay';
import { giftRules } from './gifts';
import { onlineAwardRules } from './onlineAward';
import { payRules } from './pay';
import { sevenDayRules } from './sevenDays';
import { signInRules } from './signIn';
import { taskRules } from './tasks';
import { totemRules } from './totem';
import { vipRules } from './vip';

/** In the order of their pushes, at login and after a payment. */
export const welfareRules: readonly Rules[] = [
  // One line each.
  payRules,
  vipRules,
  cardRules,
  directGiftRules,
  firstPayRules,
  operationActivityRules,
  dailyPayRules,
  totemRules,
  taskRules,
  activenessRules,
  sevenDayRules,
  onlineAwardRules,
  signInRules,
  giftRules,
  achievementRules,
];
