import { WebInterfaceUtil } from '#core/app/WebInterfaceUtil';
import { Message } from '#ui/base/Message';
import { ownWord } from './platformTexts';

/** Puts a text on the clipboard, and says so if that has worked. */
export function copyText(text: string): void {
  if (WebInterfaceUtil.copyClipBoard(text)) Message.show(ownWord('copied'));
}
