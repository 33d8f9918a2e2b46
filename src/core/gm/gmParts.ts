// What the views of the GM console are put together from.
import type { Box, Props } from '#engine';
import { EditableText } from '#ui/widgets/EditableText';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { stretched } from '#ui/widgets/stretched';

export const CAPTION_COLOR = 0xf3e4c2;
export const HINT_COLOR = 0xa58d70;
/** Of a command's or an item's row. */
export const ROW_WIDTH = 670;

const FIELD_PADDING = 10;

export function smallButton(label: string, width: number, height: number): SimpleButton {
  return new SimpleButton('btnSkin_json.btn_2_png', label).set({ width, height, labelSize: 20 });
}

/** Fills a box that has a size with an input field on its ground. */
export function fillWithField(box: Box, props: Props<EditableText> = {}): EditableText {
  box.add(stretched('field'), { percentWidth: 100, percentHeight: 100 });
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
