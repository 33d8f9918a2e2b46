import { Alert } from '#ui/base/Alert';
import { languageTexts } from '#ui/util/languageTexts';

const word = languageTexts({ cancel: 104, doNotAsk: 560 });

/** Asks before `goOn`, with a check box that sets a flag of the manager; while that is set it goes on at once. */
export function askUnlessMuted<Flag extends string>(
  text: string,
  manager: NoInfer<Record<Flag, boolean>>,
  flag: Flag,
  goOn: () => void,
): void {
  if (manager[flag]) {
    goOn();
    return;
  }
  const onCheck = () => {
    manager[flag] = true;
  };
  Alert.ask({ text, onOk: goOn, noLabel: word('cancel'), checkLabel: word('doNotAsk'), onCheck });
}
