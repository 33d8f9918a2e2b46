import {
  C_DOUBLE_TWELVE_ACT_LOGIN_AWARD,
  C_NATIONAL_DAY_ACT_LOGIN_AWARD,
  M_DOUBLE_TWELVE_ACT_LOGIN_AWARD,
  M_DOUBLE_TWELVE_ACT_LOGIN_INFO,
  M_NATIONAL_DAY_ACT_LOGIN_AWARD,
  M_NATIONAL_DAY_ACT_LOGIN_INFO,
  OperationActivityBaseConst,
} from '#protocol';
import type { LoginRow } from './LoginRow';

export const NATIONAL_LOGIN: LoginRow = {
  info: M_NATIONAL_DAY_ACT_LOGIN_INFO,
  claim: C_NATIONAL_DAY_ACT_LOGIN_AWARD,
  reply: M_NATIONAL_DAY_ACT_LOGIN_AWARD,
  activityId: OperationActivityBaseConst.NationalLogin,
  card: {
    background: 'nationalDaySkin_json.item_bg_png',
    picture: (day) => `nationalDaySkin_json.num_${day}_png`,
    frame: 'nationalDaySkin_json.item_select_png',
    isFrameAbove: true,
    shade: 'nationalDaySkin_json.item_mask_png',
    seal: { rotation: -20, scale: 0.8 },
    dot: { x: 124, y: 12 },
  },
};

export const DOUBLE_TWELVE_LOGIN: LoginRow = {
  info: M_DOUBLE_TWELVE_ACT_LOGIN_INFO,
  claim: C_DOUBLE_TWELVE_ACT_LOGIN_AWARD,
  reply: M_DOUBLE_TWELVE_ACT_LOGIN_AWARD,
  activityId: OperationActivityBaseConst.DoubleTwelveLogin,
  card: {
    picture: (day) => `doubleTwelveSkin_json.item_${day}_png`,
    frame: 'doubleTwelveSkin_json.item_select_png',
    shade: 'doubleTwelveSkin_json.item_mask_png',
    seal: { rotation: -20, scale: 0.8, rise: 20 },
    dot: { x: 124, y: 12 },
  },
};
