// The page on which an engineer tries every call of the shell's bridge by hand.
import { type BridgeCall, callBridge, type RoleReport } from './bridge';
import { ANSWERS, type Answer, basicInfo } from './h5_answers';
import { installStandIn } from './standIn';

interface Field {
  id: string;
  text?: string;
  placeholder: string;
}

/**
 * A `call` given as a list is fixed when the table is built. A function runs at the tap, which is
 * needed where arguments come from the input fields or where the answer is to be shown.
 */
interface Button {
  label: string;
  call: BridgeCall | (() => void);
}

/** What a success answer to the last login named. */
let userId = '';

/**
 * Reads the field at the moment of the call, so edits count up to the tap. It throws when the page
 * has no such element, hence the ids must match those in the field tables.
 */
const typed = (id: string) => (document.getElementById(id) as HTMLInputElement).value;

/**
 * Collects the report for the shell from the fields and the last login. Without a `userId` it asks
 * for a login and gives undefined, so a caller must test the result before spreading it.
 */
function role(): RoleReport | undefined {
  if (!userId) {
    alert('请先登录');
    return undefined;
  }
  // The order is that of `RoleReport`. All nine parts are strings, so the compiler would not
  // notice two of them swapped.
  return [
    typed('serverCodeEt'),
    typed('serverNameEt'),
    userId,
    typed('roleIdEt'),
    typed('roleNameEt'),
    typed('roleLevelEt'),
    typed('roleVipLevelEt'),
    typed('battleStrengthEt'),
    typed('roleBalanceEt'),
  ];
}

/**
 * Serves the two operations whose arguments are exactly a `RoleReport`. Nothing is sent when
 * `role` gives no report.
 */
function reportRole(operation: 'sdkLoginServerSuc' | 'sdkUpgradRole'): void {
  const report = role();
  if (report) callBridge(operation, ...report);
}

/** The only report that also says when. */
function reportCreation(): void {
  const report = role();
  if (report) callBridge('sdkOnCreateRoleSuc', ...report, Date.now());
}

/** The shell takes no orders from this page yet: the order is formed and goes nowhere. */
function googlepayment(): void {
  void [String(Math.floor(Date.now() / 1000)), 'g6', '0.99', 'aabbcc'];
}

/**
 * `text` fills the input at the start and can be overwritten; `placeholder` shows while it is
 * empty. `role` looks these ids up by name, so a changed id must change there too.
 */
const ROLE_FIELDS: readonly Field[] = [
  { id: 'roleIdEt', text: 'roleId', placeholder: '角色id' },
  { id: 'roleNameEt', text: '角色名称', placeholder: '角色名称' },
  { id: 'serverCodeEt', text: 'serverCode', placeholder: '服务器code' },
  { id: 'serverNameEt', text: '服务器名称', placeholder: '服务器名称' },
  { id: 'roleLevelEt', text: '11', placeholder: '角色等级' },
  { id: 'roleVipLevelEt', text: '3', placeholder: '角色vip等级' },
  { id: 'battleStrengthEt', text: '100000000', placeholder: '角色战斗力' },
  { id: 'roleBalanceEt', text: '10000', placeholder: '角色平衡' },
];

/** They stand behind the first fields. */
const ROLE_BUTTONS: readonly Button[] = [
  { label: '角色创建', call: reportCreation },
  { label: '创角失败', call: ['sdkCreateRoleFail', '1000000', '正在测试创角失败'] },
  { label: '登录服务器成功', call: () => reportRole('sdkLoginServerSuc') },
  { label: '登录服务器失败', call: ['sdkLoginServerFail', '100001', '正在测试登录服务器失败'] },
  { label: '角色升级', call: () => reportRole('sdkUpgradRole') },
];

const PAYMENT_FIELDS: readonly Field[] = [
  { id: 'gameOrderIdEt', placeholder: '游戏厂商订单号id' },
  { id: 'productCodeEt', placeholder: '充值商品id' },
  { id: 'amountEt', placeholder: '充值金额' },
  { id: 'gameExtraEt', placeholder: '游戏厂商扩展参数' },
];

const TRACK_FIELDS: readonly Field[] = [
  { id: 'trackName', placeholder: '请输入埋点名称' },
  { id: 'trackToken', placeholder: '请输入adjusttoken' },
];

/**
 * A share names one picture, from the web or from the device, and passes null in the other place.
 */
const WEB_PICTURE = 'https://example.com/share.png';
const LOCAL_PICTURE = '///storage/emulated/0/fbShareImage.png';

/**
 * The kinds carry the same numbers as on the login page: 3 for guest, 2 for Facebook, 1 for
 * Google.
 */
const LOGIN_BUTTONS: readonly Button[] = [
  { label: '游客登录', call: ['sdkLogin', 3] },
  { label: 'google登录', call: ['sdkLogin', 1] },
  { label: 'facebook登录', call: ['sdkLogin', 2] },
  { label: '账号登出', call: ['sdkLoginOut'] },
];

const SHARE_BUTTONS: readonly Button[] = [
  { label: 'fb分享网络图片', call: ['sdkFbShare', WEB_PICTURE, null, '分享标题', '分享内容', null] },
  { label: 'fb分享本地图片', call: ['sdkFbShare', null, LOCAL_PICTURE, '分享标题', '分享内容', null] },
];

/**
 * The first entry is a function because it reads its two fields at the tap. The other two pass
 * objects through `JSON.stringify`, as the bridge takes these properties as a text.
 */
const TRACK_BUTTONS: readonly Button[] = [
  { label: '埋点上报', call: () => callBridge('sdkTrackEvent', typed('trackName'), typed('trackToken'), null) },
  { label: '用户广告属性', call: ['sdkSetAdUserProperties', JSON.stringify({ userSource: 'facebook' })] },
  { label: '神策上报', call: ['sdkSensorsTrack', 'upgradLevel', JSON.stringify({ level: 10 })] },
];

const ADVERT_BUTTONS: readonly Button[] = [
  { label: '激励广告', call: ['sdkShowRewardedVideo', 'DefaultRewardedVideo'] },
  { label: '插页广告', call: ['sdkShowInterstitial', 'DefaultInterstitial'] },
  { label: '显示banner', call: ['sdkCreateBanner', 'DefaultBanner', true] },
  { label: '关闭banner', call: ['sdkDestoryBanner'] },
];

const PAGE_BUTTONS: readonly Button[] = [
  { label: '隐私协议', call: ['sdkShowPrivacyPolicy'] },
  { label: '服务条款', call: ['sdkShowTermsOfService'] },
  { label: '打开webview', call: ['sdkOpenWebView', 'https://example.com/', null] },
  { label: '进入google商店', call: ['sdkOpenMarket'] },
  { label: '应用点赞', call: ['sdkRateUs'] },
  { label: '发送邮件', call: ['sdkSendMail', 'service@example.com', '标题', '内容'] },
  { label: '打印日志', call: ['sdkLog', 'Androidsdk打印来自webview端的日志'] },
];

/** Says what the shell has answered at once; nothing where there is no shell. */
function tell<T>(answer: T | undefined, words: (answer: T) => string): void {
  // Compares with undefined instead of testing for truth, so that `false` from a network check and
  // a notch height of 0 are still told.
  if (answer !== undefined) alert(words(answer));
}

/**
 * The entries with `tell` use operations that return their answer directly. The cutout listener is
 * a plain call, since its news comes later through `sdkSetOnCutoutChangeResult`.
 */
const DEVICE_BUTTONS: readonly Button[] = [
  {
    label: '是否有网络',
    call: () => tell(callBridge('sdkIsNetworkConnected'), (isOn) => (isOn ? '当前有网络' : '当前无网络')),
  },
  {
    label: '是否手机网络',
    call: () => tell(callBridge('isMobileConnected'), (isOn) => (isOn ? '当前手机网络' : '当前不是手机网络或无网络')),
  },
  { label: '刘海屏高度', call: () => tell(callBridge('sdkGetNotchHeight'), (height) => `刘海屏高度为：${height}`) },
  { label: '监听刘海屏变化', call: ['sdkSetOnCutoutChange'] },
  { label: '获取基础信息', call: () => tell(callBridge('getBasicInfo'), basicInfo) },
  { label: '回到手机桌面', call: ['closeWindow'] },
];

function makeField({ id, text = '', placeholder }: Field): HTMLElement {
  return Object.assign(document.createElement('input'), { id, type: 'text', value: text, placeholder });
}

/**
 * Turns a table entry into an element. The entry's `call` is examined at the tap, and a list is
 * spread into `callBridge` with the operation first.
 */
function makeButton({ label, call }: Button): HTMLElement {
  const button = Object.assign(document.createElement('button'), { type: 'button', textContent: label });
  button.addEventListener('click', () => {
    if (typeof call === 'function') call();
    else callBridge(...call);
  });
  return button;
}

function addRow(parts: readonly HTMLElement[], parent: HTMLElement = document.body): void {
  const row = document.createElement('div');
  row.append(...parts);
  parent.append(row);
}

/**
 * Puts each field on a row of its own, with the button of the same index behind it. The group is
 * appended to the body and also returned, so that a caller can add further rows to it.
 */
function addGroup(fields: readonly Field[], buttons: readonly Button[]): HTMLElement {
  const group = Object.assign(document.createElement('div'), { className: 'group' });
  for (const [index, field] of fields.entries()) {
    // `slice` gives one button or an empty list, so fields past the last button stand alone: eight
    // role fields and five buttons make three rows without a button. A button beyond the last
    // field would not be shown.
    addRow([makeField(field), ...buttons.slice(index, index + 1).map(makeButton)], group);
  }
  document.body.append(group);
  return group;
}

function build(): void {
  addRow(LOGIN_BUTTONS.map(makeButton));
  addGroup(ROLE_FIELDS, ROLE_BUTTONS);
  // The argument `addGroup` is evaluated before `addRow` runs, so the payment fields are in place
  // and the button row lands below them, inside the same group.
  addRow([makeButton({ label: 'google充值', call: googlepayment })], addGroup(PAYMENT_FIELDS, []));
  addRow(SHARE_BUTTONS.map(makeButton));
  addRow(TRACK_FIELDS.map(makeField));
  // Each table becomes one row, in the order of this list.
  for (const row of [TRACK_BUTTONS, ADVERT_BUTTONS, PAGE_BUTTONS, DEVICE_BUTTONS]) addRow(row.map(makeButton));
}

/** An answer that is no JSON says nothing. */
function read(text: string | undefined): Answer | undefined {
  try {
    // A call without a text, or with the JSON `null`, becomes an empty answer. Its alert still
    // comes, with the words for a missing status.
    return JSON.parse(text ?? '{}') ?? {};
  } catch (error) {
    console.info(error);
    return undefined;
  }
}

// Puts one function on the window for each name in `ANSWERS`. This happens while the script loads,
// ahead of `sdkInit` in the load event, so that its answer finds a receiver.
for (const [pageFunction, alertsOf] of Object.entries(ANSWERS)) {
  Reflect.set(window, pageFunction, (text?: string) => {
    const answer = read(text);
    if (!answer) return;
    // The id is stored before the alerts, which block the script until dismissed. A success
    // without an id clears the old one, and `role` then asks for a login again.
    if (pageFunction === 'sdkLoginResult' && answer.resultStatus === true) userId = answer.userId ?? '';
    for (const words of alertsOf(answer)) alert(words);
  });
}

// Limited to development, and a bridge that is already there is kept. It has to run before the
// load event makes the first call.
if (import.meta.env.DEV && !window.zorWebApi) installStandIn();
document.addEventListener('DOMContentLoaded', build);
// The load event follows `DOMContentLoaded`, so the buttons are built by the time the shell is
// started.
window.addEventListener('load', () => callBridge('sdkInit'));
