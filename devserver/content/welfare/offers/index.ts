import type { FeatureContent } from '../../types';
import { DIRECT_GIFTS, MASTER_GIFT, MONTHCARD_GIFT, offerPackages, privilegeRows } from './goods';
import { offerClips, offerPictures } from './pictures';

/** The cards, gifts and offers that are bought for money or earned by paying. */
export const offers: FeatureContent = {
  pictures: offerPictures,
  clips: offerClips,
  tables: {
    privilege: privilegeRows,
    direct_buy: Object.fromEntries(DIRECT_GIFTS.map(({ id }) => [id, { lv: id }])),
    award_package: offerPackages,
    sys_param: { 6201: { num: MASTER_GIFT }, 6202: { num: MONTHCARD_GIFT } },
    effect: {
      // Over a pay button, and around the totem.
      10055: { src: 'welfare/10055', delay: 90, loop: true, blend: 'add' },
      10071: { src: 'welfare/10071', delay: 90, loop: true, blend: 'add' },
    },
    language: {
      218: '¥',
      432: '領取',
      1253: '解鎖圖騰後即可為它升星，每顆星都永久提升全體武將的屬性。只需購買一次。',
      101254: '剩餘時間：',
      101255: '售價：',
      101545: '第{0}天',
    },
  },
};
