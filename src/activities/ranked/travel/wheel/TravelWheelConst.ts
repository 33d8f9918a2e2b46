import { SysParamConst } from '#core/role/SysParamConst';
import * as msg from '#protocol';
import type { WheelRow } from './WheelRow';

export const TRAVEL_WHEEL: WheelRow = {
  info: msg.M_JOURNEY_TURN_INFO,
  draw: msg.C_JOURNEY_TURN_DRAW,
  drawn: msg.M_JOURNEY_TURN_DRAW,
  refresh: msg.C_JOURNEY_TURN_REFRESH,
  refreshed: msg.M_JOURNEY_TURN_REFRESH,
  end: msg.C_JOURNEY_TURN_END,
  askLog: msg.C_JOURNEY_TURN_LOG,
  log: msg.M_JOURNEY_TURN_LOG,
  refreshCost: SysParamConst.TRAVEL_ROLL_CONSUME_GOLD,
  material: SysParamConst.TRAVEL_ROLL_ONE_CONSUME_PROP,
  materialForTen: SysParamConst.TRAVEL_ROLL_TEN_CONSUME_PROP,
  texts: ['freeRefreshes', 'refresh'],
};

export const TRAVEL_WHEEL_2: WheelRow = {
  info: msg.M_JOURNEY_TURN_INFO_2,
  draw: msg.C_JOURNEY_TURN_DRAW_2,
  drawn: msg.M_JOURNEY_TURN_DRAW_2,
  refresh: msg.C_JOURNEY_TURN_REFRESH_2,
  refreshed: msg.M_JOURNEY_TURN_REFRESH_2,
  end: msg.C_JOURNEY_TURN_END_2,
  askLog: msg.C_JOURNEY_TURN_LOG_2,
  log: msg.M_JOURNEY_TURN_LOG_2,
  refreshCost: SysParamConst.TRAVEL_ROLL_CONSUME_GOLD_2,
  material: SysParamConst.TRAVEL_ROLL_ONE_CONSUME_PROP_2,
  materialForTen: SysParamConst.TRAVEL_ROLL_TEN_CONSUME_PROP_2,
  texts: ['freeRefreshes', 'refresh'],
};

export const TRAVEL_WHEEL_3: WheelRow = {
  info: msg.M_JOURNEY_TURN_INFO_3,
  draw: msg.C_JOURNEY_TURN_DRAW_3,
  drawn: msg.M_JOURNEY_TURN_DRAW_3,
  refresh: msg.C_JOURNEY_TURN_REFRESH_3,
  refreshed: msg.M_JOURNEY_TURN_REFRESH_3,
  end: msg.C_JOURNEY_TURN_END_3,
  askLog: msg.C_JOURNEY_TURN_LOG_3,
  log: msg.M_JOURNEY_TURN_LOG_3,
  refreshCost: SysParamConst.TRAVEL_ROLL_CONSUME_GOLD_3,
  material: SysParamConst.TRAVEL_ROLL_ONE_CONSUME_PROP_3,
  materialForTen: SysParamConst.TRAVEL_ROLL_TEN_CONSUME_PROP_3,
  texts: ['freeRefreshes', 'refresh'],
};

export const TRAVEL_WHEEL_4: WheelRow = {
  info: msg.M_JOURNEY_TURN_INFO_4,
  draw: msg.C_JOURNEY_TURN_DRAW_4,
  drawn: msg.M_JOURNEY_TURN_DRAW_4,
  refresh: msg.C_JOURNEY_TURN_REFRESH_4,
  refreshed: msg.M_JOURNEY_TURN_REFRESH_4,
  end: msg.C_JOURNEY_TURN_END_4,
  askLog: msg.C_JOURNEY_TURN_LOG_4,
  log: msg.M_JOURNEY_TURN_LOG_4,
  refreshCost: SysParamConst.TRAVEL_ROLL_CONSUME_GOLD_4,
  material: SysParamConst.TRAVEL_ROLL_ONE_CONSUME_PROP_4,
  materialForTen: SysParamConst.TRAVEL_ROLL_TEN_CONSUME_PROP_4,
  texts: ['freeRefreshes_2', 'refresh'],
};

export const TRAVEL_WHEEL_5: WheelRow = {
  info: msg.M_JOURNEY_TURN_INFO_5,
  draw: msg.C_JOURNEY_TURN_DRAW_5,
  drawn: msg.M_JOURNEY_TURN_DRAW_5,
  refresh: msg.C_JOURNEY_TURN_REFRESH_5,
  refreshed: msg.M_JOURNEY_TURN_REFRESH_5,
  end: msg.C_JOURNEY_TURN_END_5,
  askLog: msg.C_JOURNEY_TURN_LOG_5,
  log: msg.M_JOURNEY_TURN_LOG_5,
  refreshCost: SysParamConst.TRAVEL_ROLL_CONSUME_GOLD_5,
  material: SysParamConst.TRAVEL_ROLL_ONE_CONSUME_PROP_5,
  materialForTen: SysParamConst.TRAVEL_ROLL_TEN_CONSUME_PROP_5,
  texts: ['freeRefreshes', 'refresh_2'],
};

export const TRAVEL_WHEEL_6: WheelRow = {
  info: msg.M_JOURNEY_TURN_INFO_6,
  draw: msg.C_JOURNEY_TURN_DRAW_6,
  drawn: msg.M_JOURNEY_TURN_DRAW_6,
  refresh: msg.C_JOURNEY_TURN_REFRESH_6,
  refreshed: msg.M_JOURNEY_TURN_REFRESH_6,
  end: msg.C_JOURNEY_TURN_END_6,
  askLog: msg.C_JOURNEY_TURN_LOG_6,
  log: msg.M_JOURNEY_TURN_LOG_6,
  refreshCost: SysParamConst.TRAVEL_ROLL_CONSUME_GOLD_6,
  material: SysParamConst.TRAVEL_ROLL_ONE_CONSUME_PROP_6,
  materialForTen: SysParamConst.TRAVEL_ROLL_TEN_CONSUME_PROP_6,
  texts: ['freeRefreshes', 'refresh_2'],
};
