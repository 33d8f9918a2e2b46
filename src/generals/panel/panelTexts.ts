import { LanguageUtil } from '#ui/util/LanguageUtil';

const IDS = {
  skills: 1601,
  equipment: 1602,
  godEquipment: 1603,
  free: 1604,
  worn: 1605,
  roster: 1606,
  closed: 1607,
  generals: 1608,
  subGenerals: 1609,
} as const;

/** The general panel's own words. */
export const panelTexts: Record<number, string> = {
  [IDS.skills]: '技能',
  [IDS.equipment]: '裝備',
  [IDS.godEquipment]: '神兵',
  [IDS.free]: '未穿戴',
  [IDS.worn]: '已穿戴',
  [IDS.closed]: '尚未開啟',
  [IDS.generals]: '武將',
  [IDS.subGenerals]: '副將',
  [IDS.roster]: '麾下 {0}/{1}',
};

export const panelWord = (name: keyof typeof IDS, ...args: number[]) =>
  LanguageUtil.getStaticLanguage(IDS[name], ...args);
