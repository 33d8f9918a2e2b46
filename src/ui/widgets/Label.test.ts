/*
 * Checks the two text fields against what their borrowers rely on. The pooled label is spoiled in
 * as many ways as possible, disposed, and compared with a fresh one. The rich label is then
 * checked for the pictures it puts in place of codes, and for the way it passes a tapped link to
 * the shared static handler.
 */
import { expect, onTestFinished, test, vi } from 'vitest';
import { Box, clock, GameTouch, Rect, stage, tween } from '#engine';
import { tap } from '#testing/screen';
import { ColorUtil } from '../util/ColorUtil';
import { Label } from './Label';
import { RichLabel } from './RichLabel';

/** Every public property, found by reflection so that one added to the engine later is checked too. */
function propertiesOf(label: Label): Record<string, unknown> {
  const names = Object.keys(label);
  // Accessors live on the prototypes, not on the instance, so the chain is climbed up to
  // `Object.prototype`.
  for (let type = Label.prototype; type !== Object.prototype; type = Object.getPrototypeOf(type)) {
    names.push(...Object.getOwnPropertyNames(type).filter((name) => Object.getOwnPropertyDescriptor(type, name)?.get));
  }
  return Object.fromEntries(names.filter((name) => name[0] !== '_').map((name) => [name, Reflect.get(label, name)]));
}

test('a disposed label comes out of the pool as new, and only once', () => {
  const label = stage.add(Label.getLabel(), { htmlText: '<b>將軍</b>' });
  // Spoils each number and flag. `Reflect.set` returns false for a property with only a getter,
  // where a plain assignment would throw.
  for (const [name, value] of Object.entries(propertiesOf(label))) {
    if (typeof value === 'number') Reflect.set(label, name, 7);
    if (typeof value === 'boolean') Reflect.set(label, name, !value);
  }
  label.set({ textAlign: 'right', verticalAlign: 'middle', blendMode: 'add', name: 'old', mask: new Rect(0, 0, 5, 5) });
  label.filters = [ColorUtil.GRAY_FILTER, ...ColorUtil.BLACK_FILTER];
  label.addChild(new Box());
  label.addEventListener(GameTouch.TAP, () => {});
  tween(label).to({ x: 500 }, 100);
  label.dispose();
  // The second call must not put the label into the pool again, or two owners would share it.
  label.dispose();
  // Runs past the 100 ms of the tween. Had it survived the disposal, `x` would now be 500.
  clock.advance(200);
  expect(Label.getLabel()).toBe(label);
  expect(Label.getLabel()).not.toBe(label);
  expect(propertiesOf(label)).toEqual(propertiesOf(new Label()));
  expect([label.textColor, label.hasEventListener(GameTouch.TAP)]).toEqual([0xdcdcdc, false]);
});

test('a rich label draws the codes of faces and the VIP mark as pictures, and nothing else', () => {
  const label = new RichLabel();
  label.htmlText = "@01<font color='#001122'>將</font>#001#152#153#000";
  label.setLabeLStyle(0, 4, 20, 0xffffff);
  expect([label.text, label.numLines, label.height]).toEqual(['將#153#000', 1, 26]);
  label.setLabeLStyle(100, 4, 20, 0xffffff);
  expect([label.width, label.firstRowWidth]).toEqual([100, 41 + 20 + 28]);
});

test('a rich label, also a reused one, hands a tapped link on with its parameters', () => {
  const former = RichLabel.linkHandler;
  onTestFinished(() => {
    RichLabel.linkHandler = former;
  });
  RichLabel.linkHandler = vi.fn();
  // Fills the pool, so that the label taken next is a reused one.
  RichLabel.getRichLabel().dispose();
  stage.add(RichLabel.getRichLabel(), { htmlText: '<a href="event:HREF_ROLE:7">曹操</a>', params: ['item'] });
  tap({ x: 12, y: 9 });
  expect(RichLabel.linkHandler).toHaveBeenCalledExactlyOnceWith('HREF_ROLE:7', 12, 9, ['item']);
});
