/*
 * Drives a text field through the page's own input element and checks what the field holds, shows
 * and reports. `field` puts a new field on the shared stage and logs its events; a tap or click
 * then opens the element that `focused` looks up. Ordinary keys go through the browser, while an
 * input method is imitated by events sent by hand. The character limits are also tested alone,
 * without a field.
 */
import { expect, test } from 'vitest';
import { userEvent } from 'vitest/browser';
import { Box, clock, type Props, stage, TextInput } from '#engine';
import { tap } from '#testing/screen';
import { applyLimits } from './inputLimits';

/**
 * `heard` takes the new text for a change and 'in' or 'out' for the focus, so that one array shows
 * the order of all three. `props` is spread last and overrides the defaults.
 */
function field(props: Props<TextInput> = {}) {
  const parent = stage.add(new Box());
  const input = parent.add(new TextInput(), { x: 100, y: 50, width: 200, height: 30, size: 24, ...props });
  const heard: string[] = [];
  input.addEventListener(TextInput.CHANGE, () => heard.push(input.text));
  input.addEventListener(TextInput.FOCUS_IN, () => heard.push('in'));
  input.addEventListener(TextInput.FOCUS_OUT, () => heard.push('out'));
  return { parent, input, heard };
}

function focused(): HTMLInputElement {
  const element = document.querySelector<HTMLInputElement>('input:focus, textarea:focus');
  if (!element) throw new Error('Nothing has the focus');
  return element;
}

/** As an input method writes. */
function compose(value: string): void {
  // Setting `value` from a script raises no event, so the input event is sent by hand. The word
  // stays open, as no compositionend follows here.
  focused().dispatchEvent(new CompositionEvent('compositionstart'));
  Object.assign(focused(), { value }).dispatchEvent(new InputEvent('input', { isComposing: true }));
}

// In the fourth row a to z, "-" and "^" are let through, then the bare "^" turns to barring and
// takes out b; Z is never named and stays barred. In the last, each character is two UTF-16 units
// but counts as one.
test.each([
  ['a1-2', '0-9', 0, '12'],
  ['a&b=<c>-', '^&=<>', 0, 'abc-'],
  ['將　軍', '^\u3000', 0, '將軍'],
  ['abc-^Z', 'a-z\\-\\^^b', 0, 'ac-^'],
  ['𠮷𠮷𠮷', '', 2, '𠮷𠮷'],
])('%j under %j and at most %d is %j', (text, restrict, maxChars, kept) => {
  expect(applyLimits({ text, caret: text.length }, restrict, maxChars).text).toBe(kept);
});

test('a real click focuses, and typing keeps to the limits', async () => {
  const { input, heard } = field({ restrict: '0-9', maxChars: 3, inputType: 'tel' });
  await userEvent.click(stage.canvas, { position: { x: 150, y: 60 } });
  expect(focused().type).toBe('tel');
  // The barred "a" changes nothing and raises no event. After ArrowLeft the caret stands before
  // the 2, so 3 gives "132"; 4 would be a fourth character and is dropped. Enter ends the editing.
  await userEvent.keyboard('1a2{ArrowLeft}34{Enter}');
  expect([input.text, heard]).toEqual(['132', ['in', '1', '12', '132', 'out']]);
});

test('Enter adds a line to a multi-line field, and a write from a listener reaches the keyboard', async () => {
  const { input } = field({ multiline: true, height: 100 });
  // The write raises no CHANGE of its own, so the listener does not call itself again.
  input.addEventListener(TextInput.CHANGE, () => input.set({ text: input.text.toUpperCase() }));
  tap(input);
  await userEvent.keyboard('a{Enter}b');
  expect([input.text, focused().value]).toEqual(['A\nB', 'A\nB']);
});

test('limits wait until a word is composed', () => {
  const { input, heard } = field({ maxChars: 2, restrict: '^a-z' });
  tap(input);
  compose('jiangjun');
  // An Enter that belongs to the composition must not end the editing, so no 'out' is heard yet.
  focused().dispatchEvent(new KeyboardEvent('keydown', { key: 'Enter', isComposing: true }));
  expect([focused().value, heard]).toEqual(['jiangjun', ['in']]);
  Object.assign(focused(), { value: '將軍令' }).dispatchEvent(new CompositionEvent('compositionend'));
  expect(focused().value).toBe('將軍');
  // Blurring in mid-word still applies the limits: the letters go, and the change is heard before
  // 'out'.
  compose('出zheng');
  input.blur();
  expect(heard).toEqual(['in', '將軍', '出', 'out']);
});

test('the prompt shows in an empty field and is not its text', () => {
  const { input } = field({ prompt: '請輸入' });
  expect([input.text, input.lines[0].text]).toEqual(['', '請輸入']);
});

test("the page's input follows the box and the stage's scale", () => {
  const { parent, input } = field();
  tap(input);
  stage.fit(640, 360);
  parent.set({ x: 40, scale: 2 });
  clock.advance(16);
  // On the stage the field starts at 40 + 2 × 100 = 240 and is 2 × 200 = 400 wide; at half scale
  // that is 120 and 200.
  expect(focused().getBoundingClientRect()).toMatchObject({ x: 120, width: 200 });
});

test.each<[string, (parent: Box) => void]>([
  ['a touch elsewhere', () => tap({ x: 600, y: 600 })],
  ['leaving the stage', (parent) => parent.removeFromParent()],
  ['being hidden', (parent) => parent.set({ visible: false })],
  ['the keyboard closing', () => focused().blur()],
])('editing ends with %s', (_, end) => {
  const { parent, input, heard } = field();
  tap(input);
  // A second tap on a field being edited does nothing, so 'in' is heard once.
  tap(input);
  end(parent);
  clock.advance(16);
  expect([heard, document.querySelector('input')]).toEqual([['in', 'out'], null]);
});
