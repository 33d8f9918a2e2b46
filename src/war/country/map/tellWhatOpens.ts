import { CityMapManager } from '#city/cityMap/CityMapManager';
import { Message } from '#ui/base/Message';
import { languageTexts } from '#ui/util/languageTexts';
import type { CityConfigVo } from '../cities/CityConfigVo';

const word = languageTexts({ opensAfter: 709 });

/** Names the campaign city that opens this city of the country war. */
export function tellWhatOpens({ openCity }: CityConfigVo): void {
  const key = CityMapManager.getInstance().getCityMapBaseVoById(openCity);
  Message.show(word('opensAfter', key?.regionId ?? '', key?.name ?? ''));
}
