import { Image } from '#core/lib/Image';
import type { Box } from '#engine';
import type { PropsVo } from '#items/PropsVo';
import { BaseContainer } from '#ui/base/BaseContainer';
import { StringUtil } from '#ui/util/StringUtil';
import { Label } from '#ui/widgets/Label';
import { ResultMarker } from '../ResultMarker';
import type { ForgeManagerBase } from './ForgeManagerBase';

export const PAGE_WIDTH = 676;
export const PAGE_HEIGHT = 540;
export const PAGE_MIDDLE = PAGE_WIDTH / 2;
const MARKER_Y = 190;
const LINE_WIDTH = 300;

/** Adds a label whose text is centred on `x`. */
export function addCentred(parent: Box, x: number, y: number, size = 22, htmlText = ''): Label {
  const look = { ...Label.OUTLINED, size, lineSpacing: 10, textAlign: 'center', touchable: false } as const;
  return parent.add(new Label(), { ...look, x: x - LINE_WIDTH / 2, y, width: LINE_WIDTH, htmlText });
}

/** Writes an item's coloured name, smaller when it is long. */
export function showName(label: Label, item: PropsVo | undefined): void {
  label.htmlText = item ? StringUtil.getPropsName(item.colorName, label.size) : '';
}

/** A page of a forge window: a background, and over all else the marker of a result. */
export abstract class ForgePageBase extends BaseContainer {
  background: Image;
  marker: ResultMarker;

  protected abstract get forge(): ForgeManagerBase;

  /** Builds the page's own parts. */
  protected abstract buildPage(): void;

  protected override configUI(): void {
    this.background = this.add(new Image(), { width: PAGE_WIDTH, height: PAGE_HEIGHT });
    this.marker = new ResultMarker().set({ x: PAGE_MIDDLE, y: MARKER_Y });
    this.buildPage();
    this.addChild(this.marker);
  }

  protected setBackground(name: string): void {
    this.background.loadByURL(this.forge.backgroundUrl(name));
  }
}
