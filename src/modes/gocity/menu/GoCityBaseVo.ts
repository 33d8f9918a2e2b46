import { DupChallengeBaseVo } from '#dungeons/challenge/DupChallengeBaseVo';
import { FunctionOpenConst } from '#guide/FunctionOpenConst';
import { FunctionOpenManager } from '#guide/FunctionOpenManager';
import { GoCityConst } from '../GoCityConst';

const UNKNOWN_LEVEL = 99;

/** What the menu shows of an entry. Its row is that of a card of the challenge hub. */
export class GoCityBaseVo extends DupChallengeBaseVo {
  override get needLv(): number {
    if (this.type !== GoCityConst.TYPE_TRAVEL) return UNKNOWN_LEVEL;
    const journeys = FunctionOpenManager.getInstance().getFunctionOpenVo(FunctionOpenConst.FUNOPEN_TRAVEL);
    return journeys?.openLv ?? UNKNOWN_LEVEL;
  }
}
