/*
 * Checks a full ChatLineList on the real layer: which lines stay, how they are spaced and
 * scrolled, and whether a widget taken from the pool forgets its earlier notice. The item tip is
 * mocked, so a tap on a link shows up as a recorded call.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { LayerManager } from '#core/app/LayerManager';
import { clock } from '#engine';
import { HearsayParamSocketVo, LinkType } from '#protocol';
import { shownIn } from '#testing/find';
import { loadSampleContent } from '#testing/game';
import { tap } from '#testing/screen';
import { ItemTips } from '#ui/util/ItemTips';
import { RichLabel } from '#ui/widgets/RichLabel';
import { NoticeParamVo } from '../../notice/NoticeParamVo';
import { HrefUtil } from '../../shared/HrefUtil';
import { ChatConst } from '../ChatConst';
import { ChatVo } from '../ChatVo';
import { LinkHelp } from '../LinkHelp';
import { ChatCommonItem } from './ChatCommonItem';
import { ChatItem } from './ChatItem';
import { ChatLineList } from './ChatLineList';

beforeEach(loadSampleContent);

const lineOf = (fields: Partial<ChatVo>) => Object.assign(new ChatVo(), { channel: ChatConst.WORLD }, fields);

/**
 * The placeholder {0} becomes the link of the first parameter, and the same parameters go with the
 * line so that a tap can find the item.
 */
function awardNotice(id: number): ChatVo {
  const item = [{ id, tid: 133007, count: 1 }];
  const params = [new NoticeParamVo(HearsayParamSocketVo.of({ type: LinkType.MSG_TYPE_PROPS, item }))];
  return lineOf({ isSystem: true, params, content: LinkHelp.parseParamList('{0}', params) });
}

test('a full list drops its oldest line, and a reused one opens the item of its new notice', () => {
  RichLabel.linkHandler = HrefUtil.parseTxt;
  const open = vi.spyOn(ItemTips, 'show').mockReturnValue();
  const size = { width: 660, height: 600, gap: 10, lineWidth: 618, textWidth: 430, systemWidth: 600 };
  const list = LayerManager.popLayer.addChild(new ChatLineList(size));
  list.showLines([awardNotice(1)]);
  const [first] = shownIn(list, ChatItem);
  // This clears the first notice and releases its widget, which the next notice takes up. The 29
  // texts run from 1 to 281 characters, so the rows differ in height.
  list.showLines(Array.from({ length: 29 }, (_, index) => lineOf({ content: '字'.repeat(1 + 10 * index) })));
  list.addLine(awardNotice(2));
  list.addLine(awardNotice(3));
  clock.advance(500);
  const rows = [...shownIn(list, ChatCommonItem), ...shownIn(list, ChatItem)];
  expect([rows.length, rows[28]]).toEqual([30, first]);
  const gaps = rows.slice(1).map((row, index) => row.y - rows[index].y - rows[index].height);
  expect(new Set(gaps)).toEqual(new Set([10]));
  expect(rows[29].getStageRect().bottom).toBe(600);
  tap(first.localToStage(90, 11));
  expect(open.mock.calls.map(([{ id }]) => id)).toEqual([2]);
});
