import { MasterType, PropsMasterCardSubType } from '#protocol';
import { GENERALS, type Look, type Quality } from '../art';

const { FORCE, INTELLECT, COMMANDER, LORD } = MasterType;
const { WEI, SHU, WU, QUN } = PropsMasterCardSubType;

/** A general of the sample content, from which his row, his head, his card and his debris are made. */
export interface SampleGeneral {
  tid: number;
  name: string;
  color: Quality;
  masterType: MasterType;
  camp: PropsMasterCardSubType;
  look: Look;
}

type Entry = [tid: number, MasterType, PropsMasterCardSubType, look: Look & { name: string }];

const ENTRIES: Entry[] = [
  [1001, COMMANDER, SHU, GENERALS[0]],
  [1002, INTELLECT, WEI, GENERALS[1]],
  [1003, INTELLECT, WU, GENERALS[2]],
  [1004, FORCE, SHU, GENERALS[3]],
  [1005, FORCE, WU, GENERALS[4]],
  [1006, FORCE, WEI, GENERALS[5]],
  [1007, LORD, WEI, GENERALS[6]],
  [1008, FORCE, QUN, GENERALS[7]],
  [1009, INTELLECT, QUN, GENERALS[8]],
  [1010, COMMANDER, WU, GENERALS[9]],
  [1011, FORCE, QUN, GENERALS[10]],
  [1012, INTELLECT, SHU, GENERALS[11]],
  [1013, INTELLECT, SHU, GENERALS[12]],
  [1014, FORCE, QUN, GENERALS[13]],
  [1015, COMMANDER, WEI, GENERALS[14]],
  [1016, COMMANDER, SHU, GENERALS[15]],
  [1017, COMMANDER, WU, GENERALS[16]],
  // The tutorial names the following, as it does 1009, 1010 and 1016.
  [
    1039,
    LORD,
    SHU,
    { name: '楚懷德', quality: 6, headgear: 'crown', beard: 'goatee', face: 'long', over: 'robe', coat: 'gold' },
  ],
  [
    1046,
    COMMANDER,
    QUN,
    { name: '牛二', quality: 1, headgear: 'straw', face: 'round', skin: 'tawny', coat: 'wood', plate: 'steel' },
  ],
  [
    1056,
    INTELLECT,
    WU,
    { name: '謝觀瀾', quality: 5, headgear: 'topknot', beard: 'long', over: 'robe', coat: 'jade', brow: -1 },
  ],
  [
    1064,
    FORCE,
    WEI,
    { name: '雷震川', quality: 4, headgear: 'band', beard: 'short', skin: 'ruddy', coat: 'silk', scar: true, brow: 2 },
  ],
  [
    1170,
    LORD,
    WU,
    { name: '江無涯', quality: 4, headgear: 'winged', material: 'gold', beard: 'moustache', coat: 'jade', brow: 1 },
  ],
];

export const roster: SampleGeneral[] = ENTRIES.map(([tid, masterType, camp, look]) => {
  return { tid, name: look.name, color: look.quality ?? 3, masterType, camp, look };
});

const ORANGE = 5;
const RED = 6;

/** The template that the last quality step makes of an orange general. */
export const evolvedTid = (tid: number) => tid + 1000;

/** A row of the general table; `baseTid` differs from `tid` in an evolved form, which has no card and no debris. */
export interface Template extends SampleGeneral {
  baseTid: number;
}

export const templates: Template[] = roster.flatMap((general) => {
  const base = { ...general, baseTid: general.tid };
  if (general.color !== ORANGE) return base;
  const look: Look = { ...general.look, quality: RED };
  return [base, { ...base, tid: evolvedTid(general.tid), name: `神·${general.name}`, color: RED, look }];
});

function scripted(tid: number, masterType: MasterType, camp: PropsMasterCardSubType, look: Look & { name: string }) {
  return { tid, baseTid: tid, name: look.name, color: RED, masterType, camp, look } satisfies Template;
}

export const IRON_MASK = 9001;

/** They lead armies of the wars and nothing else. */
const WAR_GENERALS = [1018, 1037, 1038, 1053, 1054, 1055, 1075, 1019];

/** The two of the tutorial's first battle, and the one that a pay shop presents: they have no cards and defend no city. */
export const scriptedGenerals: Template[] = [
  scripted(9000, FORCE, SHU, GENERALS[0]),
  scripted(IRON_MASK, INTELLECT, QUN, GENERALS[7]),
  scripted(1051, FORCE, WU, {
    name: '洛長風',
    quality: 6,
    headgear: 'winged',
    material: 'vermilion',
    coat: 'plum',
    plate: 'gold',
    brow: 2,
  }),
  ...WAR_GENERALS.map((tid, index) => scripted(tid, FORCE, QUN, GENERALS[3 + index])),
];
