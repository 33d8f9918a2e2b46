/*
 * Joins the picture lists of the interface into one flat list; the core's alert rows get their
 * sheet name, `alertSkin`, here, while the others arrive with complete keys.
 */
import { sheet } from '../../art/painters';
import { alertPictures } from '../../core/dialogPictures';
import type { PictureRow } from '../../types';
import { backgrounds } from './backgrounds';
import { buttons } from './buttons';
import { cells } from './cells';
import { fonts } from './fonts';
import { icons } from './icons';
import { panels } from './panels';
import { subjects } from './subjects';

export const uiPictures: PictureRow[] = [
  ...sheet('alertSkin', alertPictures),
  ...backgrounds,
  ...buttons,
  ...cells,
  ...fonts,
  ...icons,
  ...panels,
  ...subjects,
];
