import type { RequestMessage } from '#core/codec/index';
import { SoundUtil } from '#core/lib/SoundUtil';
import type { PropsVo } from '#items/PropsVo';
import { CopyAdvanceControllerBase } from '../CopyAdvanceControllerBase';
import { GearConst } from '../GearConst';
import { EquipAdvanceManagerBase } from './EquipAdvanceManagerBase';
import { advanceWord } from './forgeTexts';

export interface AdvanceRequest {
  generalId: number;
  equipId: number;
  materialIdList: number[];
}

/** Sends the advance of a forge's item, and passes its success on. */
export abstract class EquipAdvanceControllerBase extends CopyAdvanceControllerBase {
  protected abstract override readonly manager: EquipAdvanceManagerBase;
  protected readonly word = advanceWord;

  protected abstract createRequest(fields: AdvanceRequest): RequestMessage;

  protected override send({ generalId, id }: PropsVo, materialIdList: number[]): void {
    this.socket.send(this.createRequest({ generalId, equipId: id, materialIdList }));
    this.manager.clearSelectList();
  }

  protected onAdvanced(): void {
    this.manager.emit(EquipAdvanceManagerBase.ADVANCE_BACK);
    SoundUtil.playEffectSound(GearConst.SUCCESS_SOUND);
  }
}
