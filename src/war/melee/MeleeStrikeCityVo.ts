import type { MeleeStrikeCitySocketVo } from '#protocol';

/** A city of the strike activity, with its defenders and how many have fallen. */
export class MeleeStrikeCityVo {
  cityId: number;
  defNum: number;
  killNum: number;

  constructor({ cityId, defNum, killNum }: MeleeStrikeCitySocketVo) {
    this.cityId = cityId.value;
    this.defNum = defNum.value;
    this.killNum = killNum.value;
  }
}
