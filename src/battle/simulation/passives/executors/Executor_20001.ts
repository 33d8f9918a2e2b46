import { AttConst } from '../../../AttConst';
import { SetDamageExecutorBase } from './SetDamageExecutorBase';

/** The Azure Dragon set: extra damage by force. */
export class Executor_20001 extends SetDamageExecutorBase {
  protected readonly set = { key: AttConst.ATTR_FORCE, name: '青龙套装效果', totalName: '总武力' };
}
