import { find } from './view';

/** Shows a text in the element, or hides it where there is none. */
function setText(id: string, text: string | undefined): void {
  const element = find(id);
  element.hidden = !text;
  element.textContent = text ?? '';
}

/** Asks the player. Either button closes the dialog and then does what it stands for. */
export function openDialog(
  title: string | undefined,
  message: string,
  cancelText: string | undefined,
  okText: string,
  cancelAction: () => void,
  okAction: () => void,
): void {
  const panel = find('dialogPanel');
  const closeWith = (action: () => void) => () => {
    for (const id of ['dialogCancel', 'dialogOk']) find(id).onclick = null;
    panel.hidden = true;
    action();
  };
  setText('dialogTitle', title);
  setText('dialogMessage', message);
  setText('dialogCancel', cancelText);
  setText('dialogOk', okText);
  find('dialogCancel').onclick = cancelText ? closeWith(cancelAction) : null;
  find('dialogOk').onclick = closeWith(okAction);
  panel.hidden = false;
}
