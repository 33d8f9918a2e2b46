/*
 * Draws one general as a row with number, portrait, name, stars and power. The constructor builds
 * all parts once, empty and unselected, and setting `data` fills them. Since a row is reused for
 * other generals, the setter has to write every part that depends on the general, or traces of the
 * previous one would remain.
 */
import { Box, type ListCell, Picture, Row, TextBox } from '#engine';
import { colorOf, type General, powerOf } from './generals';
import { Head } from './Head';

const SIZE = { width: 690, height: 84 };

/** One line of the roster. The list makes only those in view, and gives them other generals as it scrolls. */
export class RosterRow extends Box implements ListCell<General> {
  itemIndex = 0;
  /**
   * Unset until `data` is first assigned.
   */
  private general: General;
  private readonly rank: TextBox;
  private readonly head: Head;
  private readonly title: TextBox;
  private readonly stars: Row;
  private readonly power: TextBox;
  private readonly selection: Picture;

  constructor() {
    super();
    this.add(new Picture('bgSkin_json.bg_10_png', [15, 15, 1, 1]), SIZE);
    this.rank = this.add(new TextBox(), { width: 84, verticalCenter: 0, textAlign: 'center', size: 24 });
    this.rank.textColor = 0xa58d70;
    this.head = this.add(new Head(), { x: 84, y: 8, scale: 0.7 });
    this.title = this.add(new TextBox(), { x: 170, y: 14, size: 25 });
    this.stars = this.add(new Row(), { x: 168, y: 47, scale: 0.8 });
    // Six is the highest quality. The stars are made once, and `data` only shows or hides them.
    for (let i = 0; i < 6; i++) this.stars.add(new Picture('iconSkin_json.icon_star_1_png'));
    this.power = this.add(new TextBox(), { right: 24, verticalCenter: 0, size: 25, textColor: 0xf3e4c2 });
    this.selection = this.add(new Picture('itemSkin_json.item_select_1_png', [15, 15, 1, 1]), SIZE);
    this.selected = false;
  }

  get data(): General {
    return this.general;
  }

  set data(general: General) {
    this.general = general;
    this.rank.text = String(general.number);
    this.head.show(general);
    // Colours the name alone, as the level brings its own colour in the markup below.
    this.title.textColor = colorOf(general);
    this.title.htmlText = `${general.name} <font size="18" color="#a58d70">${general.level} 級</font>`;
    // Quality 4 shows the stars 0 to 3 and hides 4 and 5, which an earlier general may have lit.
    for (const [index, star] of this.stars.children.entries()) star.visible = index < general.quality;
    this.power.htmlText = `<font size="18" color="#a58d70">戰力</font> ${powerOf(general).toLocaleString('en')}`;
  }

  /**
   * The frame's visibility is itself the state, so the two cannot differ.
   */
  get selected(): boolean {
    return this.selection.visible;
  }

  set selected(value: boolean) {
    this.selection.visible = value;
  }
}
