/*
 * Holds one login row for each of the two holidays: the messages of its protocol copy, an activity
 * id and the look of its day cards. The login manager and the login controller of a holiday are
 * both built from its row.
 */
import { OperationActivityBaseConst } from '#protocol';
import { HOLIDAY_COPIES } from '#protocol/activityCopies';
import type { LoginRow } from './LoginRow';

// The dots stand where the operator's pictures leave room for them, not the sample's.
export const NATIONAL_LOGIN: LoginRow = {
  ...HOLIDAY_COPIES.NATIONAL_DAY.login,
  activityId: OperationActivityBaseConst.NationalLogin,
  card: {
    background: 'nationalDaySkin_json.item_bg_png',
    picture: (day) => `nationalDaySkin_json.num_${day}_png`,
    frame: 'nationalDaySkin_json.item_select_png',
    isFrameAbove: true,
    shade: 'nationalDaySkin_json.item_mask_png',
    seal: { rotation: -20, scale: 0.8 },
    dot: { x: 80, y: 40 },
  },
};

/**
 * Unlike the other row, this one sets no background and no `isFrameAbove`; day 3 has the picture
 * `item_3`.
 */
export const DOUBLE_TWELVE_LOGIN: LoginRow = {
  ...HOLIDAY_COPIES.DOUBLE_TWELVE.login,
  activityId: OperationActivityBaseConst.DoubleTwelveLogin,
  card: {
    picture: (day) => `doubleTwelveSkin_json.item_${day}_png`,
    frame: 'doubleTwelveSkin_json.item_select_png',
    shade: 'doubleTwelveSkin_json.item_mask_png',
    seal: { rotation: -20, scale: 0.8, rise: 20 },
    dot: { x: 105, y: 30 },
  },
};
