// The page's own loading view, from the first byte until the loader has something to show. index.html draws it.

export function element(id: string): HTMLElement {
  const found = document.getElementById(id);
  if (!found) throw new Error(`The page has no #${id}`);
  return found;
}

export function setLoadingProgress(percent: number): void {
  element('splashFill').style.width = `${percent}%`;
  element('splashText').textContent = `${Math.floor(percent)}%`;
}

export function hideLoading(): void {
  element('splash').hidden = true;
}

/** Puts a message and a reload button in place of the bar. */
export function showFailure(message: string): void {
  element('splash').hidden = false;
  element('splash').classList.add('failed');
  element('splashMessage').textContent = message;
  element('splashReload').onclick = () => location.reload();
}
