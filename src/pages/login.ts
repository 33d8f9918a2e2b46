// The page on which a player of the phone app picks a login, reads the agreement or upgrades a guest account. It only
// tells the shell what was tapped; whatever follows is the shell's business.
import { callBridge } from './bridge';
import { openDialog } from './dialog';
import { installStandIn } from './standIn';
import { find, fontSizeAuto, getQueryString, isIos } from './view';

/**
 * Older browsers know full screen under prefixed names. They are optional here, so each must be
 * tested before it is called.
 */
type VendorDocument = Document & { webkitExitFullscreen?(): void; mozCancelFullScreen?(): void };
type VendorElement = HTMLElement & { webkitRequestFullScreen?(): void; mozRequestFullScreen?(): void };

declare global {
  interface Window {
    /** Another script of the page, which starts before this one. */
    initWave?(): void;
  }
}

/**
 * The numbers are the shell's own kinds, sent with a login and with an upgrade alike, so they
 * cannot be renumbered here alone.
 */
const LOGIN = { guest: 3, facebook: 2, google: 1 } as const;
const POLICY = 'policy.html';

/**
 * Gives the state of the checkbox and opens a dialog when it is not ticked. The dialog does not
 * resume the login: its button just closes it, and the player has to tap again.
 */
function assertAreementStatus(): boolean {
  const { checked } = find('agreementCheckbox') as HTMLInputElement;
  if (!checked) openDialog('', '請先閱讀並同意服務協議與隱私協議！', '', '確認', doNothing, doNothing);
  return checked;
}

function doNothing(): void {}

function login(kind: number): void {
  if (assertAreementStatus()) callBridge('userLoginFromUI', kind);
}

function onGameCenterLogin(): void {
  if (assertAreementStatus()) alert('onGameCenterLogin');
}

function openBindingPage(): void {
  find('bindingPanel').hidden = false;
}

/**
 * Makes the frame on the first opening and reuses it afterwards, found by its id. Without an
 * address it shows `POLICY`.
 */
function openAgreementPage(address?: string): void {
  find('agreementPanel').hidden = false;
  let frame = document.getElementById('agreementIframe') as HTMLIFrameElement | null;
  if (!frame) {
    frame = document.createElement('iframe');
    frame.id = 'agreementIframe';
    // Placed first in the box, ahead of whatever the box already holds.
    find('agreementBox').prepend(frame);
  }
  frame.src = address || POLICY;
}

function openLoginPage(): void {
  find('loginPanel').hidden = false;
}

/**
 * The way back from both panels, so it hides both without asking which is open. It also shows the
 * login panel, which a start directly in another panel has not opened.
 */
function backClick(): void {
  openLoginPage();
  find('bindingPanel').hidden = true;
  find('agreementPanel').hidden = true;
}

/** Warns that a guest's progress hangs on this device. */
function alertBinding(): void {
  openLoginPage();
  openDialog(
    '',
    '遊客登入的資料只能使用於當前的手機設備，更換設備、刪除應用以及系統還原等，將會使當前資料丟失。' +
      `為了您的資料安全，建議升級Facebook或${isIos() ? 'Game Center' : 'Google'}帳號登入。`,
    '遊客登入',
    '帳號升級',
    () => callBridge('continueGuest'),
    openBindingPage,
  );
}

/**
 * The keys are the values that `action` may have in the page's address. Renaming one of these
 * functions therefore changes what the address must say.
 */
const STARTS: Record<string, () => void> = { alertBinding, openBindingPage, openAgreementPage };

/**
 * The keys are element ids. `start` attaches a listener to every one of them, so a missing element
 * would throw and leave the later entries without a listener.
 */
const TAPS: Record<string, () => void> = {
  guestLogin: () => login(LOGIN.guest),
  facebookLogin: () => login(LOGIN.facebook),
  googleLogin: () => login(LOGIN.google),
  gameCenterLogin: onGameCenterLogin,
  agreementLink: () => openAgreementPage(),
  bindingFacebook: () => callBridge('userUpgradleFromUI', LOGIN.facebook),
  bindingGoogle: () => callBridge('userUpgradleFromUI', LOGIN.google),
  bindingGameCenter: () => alert('onBindingGameCenter'),
  bindingBack: backClick,
  agreementBack: backClick,
};

/** Apple's players have Game Center, all others Google. */
function showLoginsOf(isApple: boolean): void {
  for (const id of ['googleLogin', 'bindingGoogle']) find(id).hidden = isApple;
  for (const id of ['gameCenterLogin', 'bindingGameCenter']) find(id).hidden = !isApple;
}

function start(): void {
  window.initWave?.();
  showLoginsOf(isIos());
  const action = getQueryString('action') ?? '';
  // Looks at own keys only: with `action=toString` a plain lookup would find the inherited method.
  // An unknown or missing action opens the login panel.
  const open = Object.hasOwn(STARTS, action) ? STARTS[action] : openLoginPage;
  open();
  for (const [id, tapped] of Object.entries(TAPS)) find(id).addEventListener('click', () => tapped());
}

// The shell calls these by name.
Object.assign(window, {
  goBack() {
    // Does nothing while neither panel is open, so going back on the login panel itself has no
    // effect.
    if (!find('bindingPanel').hidden || !find('agreementPanel').hidden) backClick();
  },
  requestFullScreen() {
    const page: VendorElement = document.documentElement;
    // Takes the first name the browser knows. `call` hands the element back as `this`, which a
    // method picked out in this way has lost; where there is none, nothing happens.
    (page.requestFullscreen ?? page.webkitRequestFullScreen ?? page.mozRequestFullScreen)?.call(page);
  },
  exitFullscreen() {
    const page: VendorDocument = document;
    (page.exitFullscreen ?? page.webkitExitFullscreen ?? page.mozCancelFullScreen)?.call(page);
  },
});

if (import.meta.env.DEV && !window.zorWebApi) installStandIn();
document.addEventListener('DOMContentLoaded', start);
// The first fitting waits for the load event, and the resize listener is added after it, so later
// changes of the view are followed too.
window.addEventListener('load', () => {
  fontSizeAuto();
  window.addEventListener('resize', fontSizeAuto);
});
