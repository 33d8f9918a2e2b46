// What the views of the GM console are put together from.
import type { Box, Props } from '#engine';
import { EditableText } from '#ui/widgets/EditableText';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { Image } from '../lib/Image';

export const CAPTION_COLOR = 0xf3e4c2;
export const HINT_COLOR = 0xa58d70;
/** Of a command's or an item's row. */
export const ROW_WIDTH = 670;

const FIELD_PADDING = 10;

export function smallButton(label: string, width: number, height: number): SimpleButton {
  return new SimpleButton('btnSkin_json.btn_2_png', label).set({ width, height, labelSize: 20 });
}

export function well(): Image {
  return new Image('bgSkin_json.bg_1_png', [8, 9, 2, 2]);
}

/** Fills a box that has a size with an input field on its ground. */
export function fillWithField(box: Box, props: Props<EditableText> = {}): EditableText {
  box.add(new Image('bgSkin_json.bg_2_png', [10, 5, 1, 1]), { percentWidth: 100, percentHeight: 100 });
  const margin = props.multiline ? FIELD_PADDING : 0;
  return box.add(new EditableText(), {
    left: FIELD_PADDING,
    right: FIELD_PADDING,
    top: margin,
    bottom: margin,
    size: 20,
    verticalAlign: props.multiline ? 'top' : 'middle',
    promptColor: HINT_COLOR,
    ...props,
  });
}
