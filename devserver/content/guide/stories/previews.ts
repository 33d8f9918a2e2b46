import { FunctionId } from '#protocol';
import { FUNCTIONS, functionRows } from '../gate/functions';

const DESCRIPTIONS: Record<number, string> = {
  [FunctionId.FUNOPEN_ARENA]: '與天下諸侯一較高下，贏取榮譽',
  [FunctionId.FUNOPEN_SMELT]: '將閒置的裝備化作珍貴材料',
  [FunctionId.FUNOPEN_GUILD]: '廣結盟友，同進同退，共圖霸業',
};

export const PREVIEWS = FUNCTIONS.filter(({ id }) => id in DESCRIPTIONS).map((it) => ({
  ...it,
  description: DESCRIPTIONS[it.id],
}));

/** The table `function_pre`. Its conditions are those of the gate, so it promises nothing else. */
export const previewRows = Object.fromEntries(
  PREVIEWS.map(({ id, name, description }) => {
    const { city, level } = functionRows[id];
    return [id, { city_id: city, lv: level, pre_name: name, pre_des: description }];
  }),
);
