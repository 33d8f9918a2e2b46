import { UrlManager } from '#core/app/UrlManager';
import type { LivethingVo } from './field/LivethingVo';
import { ModelManager } from './ModelManager';

const riding = (vo: LivethingVo) => (vo.showHorseModel ? '_ride' : '');
/** A model has a sheet in either side's colour, on foot and in the saddle. */
const viewOf = (vo: LivethingVo) => `${vo.isAttacker ? 'm' : 'd'}${riding(vo)}`;

/** The names of the clip sheets that draw a unit. An empty name: it has no such part. */
export const ModelConst = {
  getClothURL(vo: LivethingVo): string {
    return vo.clothModel ? UrlManager.getClothURL(vo.clothModel, viewOf(vo)) : '';
  },

  getItemURL(vo: LivethingVo): string {
    const hasItem = ModelManager.getInstance().getModelHasItem(vo.clothModel);
    return hasItem ? UrlManager.getClothURL(vo.clothModel, `${viewOf(vo)}_item`) : '';
  },

  getHorseURL(vo: LivethingVo): string {
    return vo.showHorseModel ? UrlManager.getHorseURL(vo.showHorseModel) : '';
  },

  getWeaponURL(vo: LivethingVo): string {
    return vo.showWeaponModel ? UrlManager.getWeaponURL(vo.showWeaponModel, `m${riding(vo)}`) : '';
  },

  getAllURLs(vo: LivethingVo): string[] {
    const { getClothURL, getItemURL, getHorseURL, getWeaponURL } = ModelConst;
    const parts = vo.isMaster ? [getClothURL, getItemURL, getHorseURL, getWeaponURL] : [getClothURL];
    return parts.map((urlOf) => urlOf(vo)).filter((url) => url !== '');
  },
};
