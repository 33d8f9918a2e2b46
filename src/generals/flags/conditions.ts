// What the rules of the red dots share.

import { SysParamManager } from '#core/role/SysParamManager';
import { FunctionOpenManager } from '#guide/FunctionOpenManager';
import { ColorType } from '#protocol';
import { PriceUtil } from '#ui/util/PriceUtil';
import type { MasterVo } from '../data/MasterVo';
import type { StepItemVo } from '../data/tables';

export const isAtLeastViolet = ({ color }: MasterVo) => color >= ColorType.VIOLET;
export const isAboveViolet = ({ color }: MasterVo) => color > ColorType.VIOLET;

/** Asks the gates without their message. */
export const isOpenFor = ({ id }: MasterVo, ...functionIds: number[]) =>
  functionIds.every((functionId) => FunctionOpenManager.getInstance().isOpen(functionId, false, id));

/** A threshold that the table lacks is never reached. */
export const reaches = (value: number, paramId: number) =>
  value >= (SysParamManager.getInstance().getSysCount(paramId) ?? Number.POSITIVE_INFINITY);

export const holdsAll = (cost: readonly StepItemVo[]) =>
  cost.every(({ tid, count }) => PriceUtil.amountOf(tid) >= count);
