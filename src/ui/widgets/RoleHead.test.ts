/*
 * Checks a head by the sources of its images, and a title by its bounds and sources. The role
 * record is changed before and after the head enters the stage, to cover both the first drawing
 * and the events.
 */
import { beforeEach, expect, test } from 'vitest';
import { UrlManager } from '#core/app/UrlManager';
import { Image } from '#core/lib/Image';
import { RoleManager } from '#core/role/RoleManager';
import { type Box, resources, stage } from '#engine';
import { loadSampleContent } from '#testing/game';
import { expectNoLeftovers } from '#testing/leftovers';
import { RoleHead } from './RoleHead';
import { Title } from './Title';
import { TitleVerticalAlign } from './TitleVerticalAlign';

/**
 * Goes down in child order, so a head yields its background, head and frame, at 0, 1 and 2.
 */
const sources = (box: Box): string[] => (box instanceof Image ? [box.source] : box.children.flatMap(sources));

beforeEach(loadSampleContent);

test("the player's own head catches up on entering the stage, and follows", async () => {
  const role = RoleManager.getInstance().roleInfo;
  const head = new RoleHead().set({ isSelf: true });
  role.playerAvatarId = 1002;
  stage.addChild(head);
  role.headFrame = 1;
  expect(sources(head).slice(1)).toEqual([UrlManager.getRoleHeadUrl(1002), UrlManager.getHeadFrameUrl(1)]);
  role.headFrame = 404;
  expect(sources(head)[2]).toBe('');
  // From here a change of the player must not reach the head, which keeps 1002.
  head.isSelf = false;
  role.playerAvatarId = 1003;
  expect(head.headId).toBe(1002);
  await expectNoLeftovers(() => stage.add(new RoleHead(), { isSelf: true }));
});

test('a title hangs above its origin or is centred on it', async () => {
  const title = new Title();
  title.setId(1);
  await resources.idle();
  // Half of 176 lies left of the origin; centring moves the top from -46 to half of that, -23.
  expect(title.getBounds()).toMatchObject({ x: -88, y: -46, width: 176 });
  title.verticalAlign = TitleVerticalAlign.CENTER;
  expect(title.getBounds()).toMatchObject({ x: -88, y: -23 });
  title.setId(0);
  expect(sources(title)).toEqual(['']);
});
