import { Alert } from '#ui/base/Alert';
import { AlertLoad } from '#ui/base/AlertLoad';
import { type StartWord, startWord } from '#ui/util/startWord';
import { RESProxy } from '../lib/RESProxy';
import { EventName } from './EventName';
import { GameDispatcher } from './GameDispatcher';
import { GameManager } from './GameManager';
import { WebInterfaceUtil } from './WebInterfaceUtil';

/** Ends the run with an alert above everything else, whose OK reloads the page. */
export function showReloadAlert(text: StartWord = 'noConnection'): void {
  showEndAlert(startWord(text), true);
}

/** Ends the run with the server's own reason, as an ordinary alert whose OK reloads the page. */
export function showEndAlert(html: string, noReShow = false): void {
  endRun();
  const okLabel = startWord('ok');
  const onOk = () => WebInterfaceUtil.refreshWeb();
  dialogWithPictures().ask({ text: html, okLabel, onOk, noReShow, endsRun: true });
}

/** Stops reconnecting. The overlay goes too: an alert would wait for ever behind a question that lies under it. */
export function endRun(): void {
  GameManager.getInstance().hasEnded = true;
  GameDispatcher.getInstance().emit(EventName.HIDE_RECONNECT_VIEW);
}

/** What failed may be the very sheet of the game's alert; the loader's is in by then. */
function dialogWithPictures(): typeof Alert {
  const isIn = (key: string) => RESProxy.getInstance().getRes(key, 'sheet') !== undefined;
  return !isIn('alertSkin_json') && isIn('gameloader_json') ? AlertLoad : Alert;
}
