/*
 * Shows a scrolling table of attributes, with one number field for the general and one for the
 * soldiers, below two fields for formation and troop ids. `configUI` builds the fields from
 * `DEFAULT_ATTRS` and keeps them in two maps by attribute key. The text fields themselves hold the
 * state: the getters parse them anew at each read, so a caller gets what stands there at that
 * moment.
 */
import { Image } from '#core/lib/Image';
import { type Box, Scroller } from '#engine';
import { AttrSocketVo } from '#protocol';
import { BaseContainer } from '#ui/base/BaseContainer';
import { EditableText } from '#ui/widgets/EditableText';
import { Label } from '#ui/widgets/Label';
import { stretched } from '#ui/widgets/stretched';
import { AttConst } from '../AttConst';

/** An army that can fight as it stands. Without a number the soldiers do not get the attribute. */
const DEFAULT_ATTRS: readonly (readonly [key: number, general: number, soldier?: number])[] = [
  [101, 2880, 100],
  [102, 1214, 245],
  [103, 254],
  [104, 614],
  [105, 200, 0],
  [106, 15, 0],
  [107, 2880, 100],
  [108, 45, 0],
  [109, 200, 0],
  [120, 1000, 550],
  [121, 2880, 5000],
  [122, 10000, 10050],
  [123, 500, 20],
  [142, 783],
  [174, 10000, 10000],
  [175, 2880, 5000],
  [190, 10000, 10000],
  [191, 60, 72],
  [192, 10000, 10000],
  [194, 10000, 10000],
  [223, 7],
  [251, 2880, 100],
  [252, 10110, 33740],
  [253, 2435, 0],
  [254, 2331, 0],
  [255, 44],
  [256, 45],
];

const WIDTH = 464;
const ROW_HEIGHT = 40;
const GENERAL_X = 168;
const SOLDIER_X = 314;
const CAPTION = { size: 20, textColor: 0xa58d70 };
/** The most digits that always fit the 16 bits of an id, and the 32 of a value. */
const ID_DIGITS = 4;
/**
 * Nine digits reach 999,999,999, below the signed 32-bit limit of 2,147,483,647, which ten digits
 * could pass.
 */
const VALUE_DIGITS = 9;

type Inputs = Map<number, EditableText>;

/** Edits one army of the battle launcher. An attribute whose field is empty is left out. */
export class DebugAttrList extends BaseContainer {
  private heading: Label;
  private formation: EditableText;
  private troop: EditableText;
  private generalInputs: Inputs;
  private soldierInputs: Inputs;

  /**
   * Writes into the label that `configUI` creates, so it can be set only once that has run.
   */
  set title(value: string) {
    this.heading.text = value;
  }

  /**
   * An empty field reads as 0, since `Number('')` is 0. This differs from the attribute fields,
   * where empty means absent.
   */
  get soldierFormation(): number {
    return Number(this.formation.text);
  }

  get soldierType(): number {
    return Number(this.troop.text);
  }

  get masterAttr(): AttrSocketVo[] {
    return readAttrs(this.generalInputs);
  }

  get soldierAttr(): AttrSocketVo[] {
    return readAttrs(this.soldierInputs);
  }

  protected override configUI(): void {
    this.add(stretched('well'), { width: WIDTH, height: 436 });
    this.heading = this.add(new Label(), { x: 16, y: 18, size: 26, bold: true, textColor: 0xf7d27a });
    this.add(new Label('陣型'), { ...CAPTION, x: GENERAL_X, y: 21 });
    // The field starts at 168 + 50 = 218 and is 84 wide, so it ends at 302, level with the 134
    // wide fields of the general's column below. `maxChars` replaces the longer limit that
    // `addField` sets.
    this.formation = addField(this, GENERAL_X + 50, 14, 84).set({ text: '1', maxChars: ID_DIGITS });
    this.add(new Label('兵種'), { ...CAPTION, x: SOLDIER_X, y: 21 });
    this.troop = addField(this, SOLDIER_X + 50, 14, 84).set({ text: '1', maxChars: ID_DIGITS });

    this.add(new Image('bgSkin_json.bg_15_png'), { x: 4, y: 58, width: WIDTH - 8 });
    this.add(new Label('屬性'), { ...CAPTION, x: 16, y: 65 });
    this.add(new Label('武將'), { ...CAPTION, x: GENERAL_X + 47, y: 65 });
    this.add(new Label('士兵'), { ...CAPTION, x: SOLDIER_X + 47, y: 65 });
    this.buildRows(this.add(new Scroller(), { y: 98, width: WIDTH, height: 334 }).content);
  }

  private buildRows(rows: Box): void {
    this.generalInputs = new Map();
    this.soldierInputs = new Map();
    // A missing soldier number becomes an empty field, while 0 is shown and sent as 0. So key 103
    // is left out for soldiers, but key 105 goes along with value 0.
    for (const [index, [key, general, soldier = '']] of DEFAULT_ATTRS.entries()) {
      const y = index * ROW_HEIGHT;
      rows.add(new Label(`${key} ${AttConst.getAttrKeyName(key)}`), { x: 16, y: y + 7, size: 20 });
      this.generalInputs.set(key, addField(rows, GENERAL_X, y, 134).set({ text: String(general) }));
      this.soldierInputs.set(key, addField(rows, SOLDIER_X, y, 134).set({ text: String(soldier) }));
    }
  }
}

/**
 * The backing is added before the text, so it lies beneath it. The digits-only restriction rules
 * out signs and decimal points, so `Number` gets either an empty text or a whole number.
 */
function addField(parent: Box, x: number, y: number, width: number): EditableText {
  const place = { x, y, width, height: 34 };
  parent.add(stretched('field'), place);
  return parent.add(new EditableText(), {
    ...place,
    size: 20,
    textAlign: 'center',
    verticalAlign: 'middle',
    inputType: 'tel',
    restrict: '0-9',
    maxChars: VALUE_DIGITS,
  });
}

/**
 * A map keeps its order of insertion, so the list follows the table: with the field of 101
 * emptied, 102 comes first. The test is on the text and not on the number, which keeps a typed 0.
 */
function readAttrs(inputs: Inputs): AttrSocketVo[] {
  return [...inputs]
    .filter(([, { text }]) => text !== '')
    .map(([key, { text }]) => AttrSocketVo.of({ key, value: Number(text) }));
}
