import { AttConst } from '../../../AttConst';
import { SetDamageExecutorBase } from './SetDamageExecutorBase';

/** The White Tiger set: extra damage by intellect. */
export class Executor_20002 extends SetDamageExecutorBase {
  protected readonly set = { key: AttConst.ATTR_INTELLECT, name: '白虎套装效果', totalName: '总智力' };
}
