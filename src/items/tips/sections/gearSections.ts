/*
 * Builds the section lists for equipment, mounts and the two kinds of god gear, in the order they
 * are shown. The sections are made once for a style and hold functions that read the record at
 * each fill, so one list serves many items. Those functions return undefined to leave a section
 * out, while an empty list keeps its heading.
 */
import type { AttVo } from '#core/role/AttVo';
import { EquipSuitManager } from '#equipment/forge/EquipSuitManager';
import type { GodAwakenManagerBase } from '#equipment/godgear/GodAwakenManagerBase';
import { GodClothAwakenManager } from '#equipment/godgear/GodClothAwakenManager';
import { GodEquipAwakenManager } from '#equipment/godgear/GodEquipAwakenManager';
import { HorseAdvanceManager } from '#equipment/mounts/HorseAdvanceManager';
import { HorseConst } from '#equipment/mounts/HorseConst';
import { HorseFlyUpManager } from '#equipment/mounts/HorseFlyUpManager';
import { FunctionOpenConst } from '#guide/FunctionOpenConst';
import { FunctionOpenManager } from '#guide/FunctionOpenManager';
import { EquipManager } from '../../EquipManager';
import { PropsManager } from '../../PropsManager';
import type { PropsVo } from '../../PropsVo';
import type { Word } from '../cardTexts';
import { EquipExclusiveSection } from './EquipExclusiveSection';
import { GemSection } from './GemSection';
import { HorseExclusiveSection } from './HorseExclusiveSection';
import { PANE_STYLE, type SectionStyle } from './SectionStyle';
import { SuitSection } from './SuitSection';
import { TextSection } from './TextSection';
import type { TipSection } from './TipSection';
import { attributeLine, stepLines, valueLine } from './tipTexts';
import { ValuesSection } from './ValuesSection';

export type GearSections = TipSection<PropsVo>[];

const { HORSE_WU_LI_DAN, HORSE_ZHI_LI_DAN, HORSE_TONG_SHUAI_DAN, HORSE_SHENG_MING_DAN } = HorseConst;
/**
 * The order here is the order of the lines in the pills section.
 */
const PILLS = [HORSE_WU_LI_DAN, HORSE_ZHI_LI_DAN, HORSE_TONG_SHUAI_DAN, HORSE_SHENG_MING_DAN];

/** Nothing until the server has answered. */
const detailOf = (item: PropsVo) => EquipManager.getInstance().getEquipByVo(item);

/**
 * A missing or empty list becomes undefined, which hides the section instead of leaving a bare
 * heading.
 */
const listed = (attributes: readonly AttVo[] = []) =>
  attributes.length > 0 ? attributes.map(attributeLine) : undefined;

const totals = (style: SectionStyle) =>
  new ValuesSection<PropsVo>(style, 'baseAttributes', (item) => listed(detailOf(item)?.totalAttList));

export function equipSections(style: SectionStyle): GearSections {
  return [
    new EquipExclusiveSection(style),
    totals(style),
    new ValuesSection<PropsVo>(style, 'washedAttributes', (item) => listed(item.washList)),
    new GemSection(style),
    new SuitSection(style),
  ];
}

/** Unlike the bag's pane, the card keeps the attributes' heading while it waits, and obeys the gate of fly-up. */
export function horseSections(style: SectionStyle): GearSections {
  // Compares the object itself, so a copy of PANE_STYLE would be treated as a card.
  const isPane = style === PANE_STYLE;
  // A function, not a value, so the gate is asked at each fill and an opening after the sections
  // were built is noticed.
  const showsFlyUp = () => isPane || FunctionOpenManager.getInstance().isOpen(FunctionOpenConst.FUNOPEN_HORSE_FLYUP);
  // For the card an empty list stands in for missing attributes, and that keeps the heading
  // visible.
  const attributes = (item: PropsVo) => listed(detailOf(item)?.horseShowAttList) ?? (isPane ? undefined : []);
  return [
    new ValuesSection(style, isPane ? 'baseAttributes' : 'attributeBonus', attributes),
    new TextSection(style, 'starEffects', starsText),
    new TextSection<PropsVo>(style, 'flyUpEffect', (item) => (showsFlyUp() ? flyUpText(item) : undefined)),
    new ValuesSection(style, 'pills', pillLines),
    new HorseExclusiveSection(style),
  ];
}

export const godEquipSections = (style: SectionStyle) =>
  godSections(style, 'godEquipmentAwakening', GodEquipAwakenManager.getInstance());

export const godClothSections = (style: SectionStyle) =>
  godSections(style, 'godArmourAwakening', GodClothAwakenManager.getInstance());

/**
 * `steps` is fixed when the sections are built; the item's id and step are read at each fill.
 */
function godSections(style: SectionStyle, awakeningTitle: Word, steps: GodAwakenManagerBase): GearSections {
  // An empty description is turned into undefined, because a text section hides itself for
  // undefined but not for an empty string.
  const special = ({ tid }: PropsVo) => EquipSuitManager.getInstance().getEquipBaseVoByTid(tid)?.des || undefined;
  // Shows the current step and the next one in grey. At step 3 these are 3 and 4. At step 0 the
  // range runs from 1 to 1 with 0 reached, so step 1 appears once, in grey. A next step without a
  // row is skipped by `stepLines`.
  const thisStepAndNext = ({ tid, step }: PropsVo) =>
    steps.getMaxStepByTid(tid) > 0
      ? stepLines(Math.max(step, 1), step + 1, step, (at) => steps.getAwakenBaseVo(tid, at)).join('\n')
      : undefined;
  return [
    totals(style),
    new TextSection(style, 'specialEffect', special),
    new TextSection(style, awakeningTitle, thisStepAndNext),
  ];
}

/**
 * Lists all the steps, not just two: with 5 steps and step 2 reached, 1 and 2 keep their own
 * markup and 3 to 5 are grey. A mount without steps gets no section.
 */
function starsText({ tid, step }: PropsVo): string | undefined {
  const stars = HorseAdvanceManager.getInstance();
  const last = stars.getMaxStepByTid(tid);
  return last > 0 ? stepLines(1, last, step, (at) => stars.getAdvanceBaseVo(tid, at)).join('\n') : undefined;
}

function flyUpText({ tid, flyUpLv }: PropsVo): string | undefined {
  const levels = HorseFlyUpManager.getInstance();
  const last = levels.getMaxStepByTid(tid);
  return last > 0 ? stepLines(1, last, flyUpLv, (at) => levels.getFlyUpBaseVo(tid, at)).join('\n') : undefined;
}

/**
 * Gives a list even for a mount that has taken no pills, so the section stays and shows zeros. A
 * pill without a configuration is dropped.
 */
function pillLines({ danList }: PropsVo): string[] {
  return PILLS.flatMap((tid) => {
    const pill = PropsManager.getInstance().getPropConfigData(tid);
    // Pills taken are stored under a key derived from the pill's id, not under the id itself.
    const taken = danList.find(({ key }) => key === HorseConst.getDanKeyTypeTid(tid));
    return pill ? [valueLine(pill.name, taken?.value ?? 0)] : [];
  });
}
