import { AttConst } from '../../../AttConst';
import { ExtraSkillExecutorBase } from './ExtraSkillExecutorBase';

/** An extra skill with a share of the owner's force. */
export class Executor_20042 extends ExtraSkillExecutorBase {
  protected readonly scaledKey = AttConst.ATTR_FORCE;
}
