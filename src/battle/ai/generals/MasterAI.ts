import type { LivethingVo } from '../../field/LivethingVo';
import { LivethingConst } from '../../LivethingConst';
import { AttackMasterAI } from './AttackMasterAI';
import { DengaiMasterAI } from './DengaiMasterAI';
import { DongzhuoMasterAI } from './DongzhuoMasterAI';
import { HanxiandiMasterAI } from './HanxiandiMasterAI';
import { IntellectMasterAI } from './IntellectMasterAI';
import { MarshalMasterAI } from './MarshalMasterAI';
import type { MasterAICtrl } from './MasterAICtrl';
import { SunquanMasterAI } from './SunquanMasterAI';

type Brains = Record<number, (new () => MasterAICtrl) | undefined>;

/** By the `ai` column of the general's row. */
const NAMED: Brains = { 1: DengaiMasterAI, 2: SunquanMasterAI, 3: HanxiandiMasterAI, 4: DongzhuoMasterAI };

const BY_TYPE: Brains = {
  [LivethingConst.MASTER_TYPE_MARTIAL]: AttackMasterAI,
  [LivethingConst.MASTER_TYPE_INTELLECT]: IntellectMasterAI,
};

/** Chooses the brain of a general in an ordinary battle. */
export class MasterAI {
  /** A lord fights as a commander. */
  static getMasterAI(vo: LivethingVo): MasterAICtrl {
    return new (NAMED[vo.ai] ?? BY_TYPE[vo.masterType] ?? MarshalMasterAI)();
  }
}
