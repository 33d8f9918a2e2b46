import { at, type EmblemName, emblem, fill, form, glow, oval, rect, UI } from '../art';
import * as paint from '../art/painters';
import type { Painter, PictureRow } from '../types';

const menuButton =
  (name: EmblemName): Painter =>
  () =>
    form(oval(37, 37, 34), 'bronze', { shade: 4 }) +
    form(oval(37, 37, 28), 'lacquer', { shade: 4, edge: 1.4 }) +
    at(12, 11, emblem(name), 0.5);

/** The ground of the panel's left column: a lamp-lit stage for the building, and room for what it yields. */
const siteCard: Painter = (w, h) =>
  paint.card()(w, h) +
  fill(rect(8, 8, w - 16, 224), UI.well) +
  glow(w / 2, 130, w / 2 - 10, '#ff9a45', 0.5, 90) +
  at(8, 232, paint.divider(60)(w - 16, 2));

export const sandTablePictures: PictureRow[] = [
  paint.panelTitle('sandTable', '沙盤總覽'),
  ...paint.sheet('sandFightSkin', [
    // The boards of the names on the map: another player's, nobody's, the player's own.
    ['sandFight_10', 60, 34, paint.plate('vermilion')],
    ['sandFight_11', 60, 34, paint.plate('lacquer')],
    ['sandFight_12', 60, 34, paint.plate('jade')],
    ['card', 280, 410, siteCard],
    ['overview', 76, 94, paint.tool('world', '總覽')],
    ['menu_details', 74, 74, menuButton('scroll')],
    ['menu_search', 74, 74, menuButton('lantern')],
    ['menu_guard', 74, 74, menuButton('shield')],
    ['menu_retreat', 74, 74, menuButton('boots')],
    ['menu_attack', 74, 74, menuButton('sword')],
  ]),
];
