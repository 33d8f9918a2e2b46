import { log } from '#core/lib/log';
import { SysParamConst } from '#core/role/SysParamConst';
import { SysParamManager } from '#core/role/SysParamManager';

/** The item that a draw consumes, and what one costs in gold. */
export interface DrawItem {
  tid: number;
  price: number;
}

/** Nothing, and a line in the log, while the tables lack the item or its price: it would seem to cost nothing. */
export function drawItemOnSale(): DrawItem | undefined {
  const params = SysParamManager.getInstance();
  const tid = params.getSysCount(SysParamConst.FAMOUS_PUB_CONSUME_PROPS);
  const price = params.getSysCount(SysParamConst.FAMOUS_PUB_CONSUME_PRICE);
  if (tid !== null && price !== null) return { tid, price };
  log.error('The system parameters lack the draw item or its price');
  return undefined;
}
