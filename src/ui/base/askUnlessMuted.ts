import { languageTexts } from '../util/languageTexts';
import { Alert } from './Alert';
import type { AlertRequest } from './AlertRequest';

const word = languageTexts({ cancel: 104, doNotAsk: 560 });

/** Asks before `goOn`, with a check box that sets a flag of the manager; while that is set it goes on at once. */
export function askUnlessMuted<Flag extends string>(
  text: string,
  manager: NoInfer<Record<Flag, boolean>>,
  flag: Flag,
  goOn: () => void,
  labels: Pick<AlertRequest, 'okLabel' | 'noLabel' | 'checkLabel'> = {},
): void {
  if (manager[flag]) {
    goOn();
    return;
  }
  const onCheck = () => {
    manager[flag] = true;
  };
  Alert.ask({ text, onOk: goOn, noLabel: word('cancel'), checkLabel: word('doNotAsk'), onCheck, ...labels });
}
