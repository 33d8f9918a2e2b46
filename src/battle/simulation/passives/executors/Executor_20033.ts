import { AttConst } from '../../../AttConst';
import { ExtraSkillExecutorBase } from './ExtraSkillExecutorBase';

/** An extra skill with a share of the owner's intellect. */
export class Executor_20033 extends ExtraSkillExecutorBase {
  protected readonly scaledKey = AttConst.ATTR_INTELLECT;
}
