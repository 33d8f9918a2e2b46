import { vi } from 'vitest';
import { Message } from '#ui/base/Message';
import { HtmlUtil } from '#ui/util/HtmlUtil';

/** Gives the floating messages, without their markup, since it was last asked. */
export function watchNotices(): () => string[] {
  const { mock } = vi.spyOn(Message, 'show');
  return () => mock.calls.splice(0).map(([text]) => HtmlUtil.removeHtml(text ?? ''));
}
