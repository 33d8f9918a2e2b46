import { FunctionOpenConst } from '#guide/FunctionOpenConst';
import { FunctionOpenManager } from '#guide/FunctionOpenManager';
import { HubTabs } from '../HubTabs';
import { SEVEN_TARGET_TYPE } from './SevenTargetType';
import { word } from './sevenTexts';

/** A tab whose function has no gate is open. */
const isGateOpen = (funId: number) => FunctionOpenManager.getInstance().getFunctionOpenVo(funId)?.isOpened ?? true;

/** The tabs of the hub of the first seven days. */
export const SevenTargetConst = new HubTabs({
  [SEVEN_TARGET_TYPE.SEVEN_BOSS]: {
    title: () => word('sevenBoss'),
    isOpen: () => isGateOpen(FunctionOpenConst.FUNOPEN_KAIFU_SEVEN_BOSS),
  },
});
