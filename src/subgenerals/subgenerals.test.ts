/*
 * Checks the sub-generals from the record up to the screen: parsing of light and full server
 * records, skill texts, the roster's handling of requests and replies, the pooled head cell and
 * the panel for a new one. Some tests load the sample content and put records into the roster by
 * hand. Those that send requests enter a sample world first and wait with until, because the
 * answers come later.
 */
import { expect, test, vi } from 'vitest';
import { LayerManager } from '#core/app/LayerManager';
import { Image } from '#core/lib/Image';
import { SocketProxy } from '#core/net/SocketProxy';
import { SysParamManager } from '#core/role/SysParamManager';
import { type Box, clock, resources } from '#engine';
import { BagType, M_LOAD_SUB_GENERAL, SubGeneralInfoSocketVo, SubGeneralPreInfoSocketVo } from '#protocol';
import { enterWorld, loadSampleContent, until } from '#testing/game';
import { expectNoLeftovers } from '#testing/leftovers';
import { screenshot, tap } from '#testing/screen';
import { ItemTips } from '#ui/util/ItemTips';
import { SubRoleEquipManager } from './equipment/SubRoleEquipManager';
import { SubMasterSkillManager } from './growth/SubMasterSkillManager';
import { SubMasterManager } from './roster/SubMasterManager';
import { SubMasterVo } from './roster/SubMasterVo';
import { SubMasterGetPanel } from './shared/SubMasterGetPanel';
import { SubMasterGrid } from './shared/SubMasterGrid';

const roster = () => SubMasterManager.getInstance();
const light = { id: 7, tid: 3001, generalId: 4, level: 12, awake: 3 };
const lightRecord = () => new SubMasterVo().parsePreData(SubGeneralPreInfoSocketVo.of(light));
/**
 * Collects the sources of the visible images from this box downwards. A hidden box ends its whole
 * branch, so a picture inside a hidden parent does not count even if its own flag is set.
 */
const shownSources = (box: Box): string[] =>
  box.visible ? [...(box instanceof Image ? [box.source] : []), ...box.children.flatMap(shownSources)] : [];

test('a full record counts its spent points, and stays full', async () => {
  await loadSampleContent();
  // Each skill costs its price for level 1 plus that for level 2, and one without a row in the
  // skill table adds nothing. The sum expected below is 8.
  const skillList = [101, 103, 999].map((skillId) => ({ skillId, level: 2 }));
  const more = { skillList, attrList: [{ key: 102, value: 77 }], equipList: [{ id: 1, tid: 190001 }] };
  const info = SubGeneralInfoSocketVo.of({ ...light, ...more });
  // The light record comes second on purpose: with the record already full and the template
  // unchanged, parsePreData must not copy the template again, or attribute 102 would lose its 77.
  const own = new SubMasterVo().parseData(info).parsePreData(SubGeneralPreInfoSocketVo.of(light));
  expect(own.clone()).toMatchObject({
    tid: 3001,
    useSkillPoint: 8,
    isPreData: false,
    bagType: BagType.MASTER,
    equipList: [],
  });
  // The first 102 is an attribute key and the last one a skill id. Neither attribute 103 nor skill
  // 102 was sent, so both read as 0.
  expect([own.getAttValue(102), own.getAttValue(103), own.getSkillLvById(102)]).toEqual([77, 0, 0]);
  expect(own.fullName).toContain('韓鐵衣+12');
  // The same message read as another player's keeps its equipment, where the player's own record
  // left the list empty.
  const [others] = new SubMasterVo().parseData(info, false).equipList;
  expect([others.isMaster, others.isMySelf, others.bagType]).toEqual([false, false, BagType.NONE]);
  // Object.assign runs the tid setter, which finds no template 5 and names the record's id 7 in
  // its error.
  expect(() => Object.assign(own, { tid: 5 })).toThrow('找不到副将id:7，模板tid：5');
});

test.each([
  [101, 0, ['8', '120']],
  [102, 9, ['4.5%']],
  [104, 2, ['6%']],
  [105, 3, ['4']],
])('skill %i at level %i is described with %j', async (skillId, level, values) => {
  await loadSampleContent();
  const text = SubMasterSkillManager.getInstance().getSkillDes(skillId, level);
  // Picks the numbers that stand alone between two tags, so digits within the plain text are not
  // compared.
  expect([...text.matchAll(/>([\d.%]+)</g)].map(([, value]) => value)).toEqual(values);
});

test('the roster, its selection and its worn items follow the server', async () => {
  await enterWorld('rich');
  const [carried, free] = roster().getMasterListByType(0);
  // Read anew at each call, so that it gives the items as they are after the detail has arrived.
  const wornTids = () =>
    SubRoleEquipManager.getInstance()
      .getEquipByRoleId(carried.id)
      .map((item) => item.generalTid);
  roster().roleSelId = 1001;
  expect(roster().selSubMasterVo).toBe(carried);
  // Loading moves the selection along: general 1001 stays chosen, and the selected sub-general
  // becomes the one he now carries.
  roster().emit(SubMasterManager.REQ_LOAD_SUB_MASTER, { roleId: 1001, subRoleId: free.id });
  await until(() => roster().subRoleSelId === free.id);
  roster().emit(SubMasterManager.REQ_UNLOAD_SUB_MASTER, { roleId: 1001, subRoleId: free.id });
  await until(() => !roster().selSubMasterVo);
  // Free sub-generals store 0 as their general, so a search for general 0 must not return one of
  // them.
  expect(roster().getVoByMasterId(0)).toBeUndefined();

  const detail = vi.fn();
  roster().addEventListener(SubMasterManager.UPDATE_DETAIL, ({ data }) => detail(data), roster());
  roster().emit(SubMasterManager.REQ_DETAIL, { id: carried.id });
  await until(() => detail.mock.calls.length > 0);
  expect(detail).toHaveBeenCalledWith({ id: carried.id });
  expect(wornTids()).toEqual([3002, 3002, 3002]);
});

test('a server may answer an exchange of sub-generals with its reply alone', async () => {
  await enterWorld('rich');
  const [carried, free] = roster().getMasterListByType(0);
  // Looks the records up by id every time, because a change of carrier can put a copy in place of
  // the old object.
  const carriers = () => [carried, free].map(({ id }) => roster().getSubMasterVo(id)?.generald);
  // Hands the reply to the socket proxy as if it had just arrived. It names the newly carried
  // sub-general and his general, but not the one who is replaced.
  const answer = (result: number) => {
    const reply = M_LOAD_SUB_GENERAL.of({ result, subGeneralId: free.id, generalId: 1001 });
    SocketProxy.getInstance().receiveMsg(reply.MSG, reply);
  };
  answer(0);
  expect(carriers()).toEqual([1001, 0]);
  // Result 1 gives general 1001 the free one, and the roster itself must set the former one to 0;
  // result 0 above changed neither.
  answer(1);
  expect(carriers()).toEqual([0, 1001]);
});

test('a head cell opens the card of its record, and comes back from the pool empty', async () => {
  await loadSampleContent();
  const [own, subMaster] = [lightRecord(), vi.fn()];
  roster().setRoster([own]);
  ItemTips.register({ subMaster });
  const grid = LayerManager.topPopLayer.add(SubMasterGrid.getSubMasterGrid(), { x: 100, y: 100 });
  grid.show(own.id, 5);
  grid.setSubMasterTipInfo(own, 2);
  await resources.idle();
  await screenshot('sub-general-head');
  tap({ x: 155, y: 155 });
  expect(subMaster).toHaveBeenCalledExactlyOnceWith(own, 2);
  grid.dispose();
  expect(SubMasterGrid.getSubMasterGrid()).toBe(grid);
  // No own sub-general has the id 404, and mode 5 does not fall back to a template, so nothing may
  // be drawn. The x of 0 shows that the old position of 100 is gone as well.
  grid.show(404, 5);
  expect([grid.x, grid.tid, shownSources(grid)]).toEqual([0, undefined, []]);
});

// The count is 1 throughout. Mode 2 needs 1 > limit, which fails for 1 and holds for 0; mode 0
// needs 1 >= limit, which fails for 2 and holds for 1.
test.each([
  [2, 0, false],
  [1, 2, false],
  [0, 2, true],
  [1, 0, true],
])('with one sub-general and a limit of %i, mode %i says full: %s', async (limit, mode, isFull) => {
  await loadSampleContent();
  roster().setRoster([lightRecord()]);
  vi.spyOn(SysParamManager.getInstance(), 'getSysCount').mockReturnValue(limit);
  SubMasterGetPanel.showTip(3002, mode);
  expect(shownSources(SubMasterGetPanel.getInstance()).includes('subPubSkin_json.tip_png')).toBe(isFull);
});

test('the obtained panel leaves nothing running', async () => {
  await loadSampleContent();
  // With a limit of 0 even an empty roster counts as full in mode 0, so the screenshot includes
  // the notice.
  vi.spyOn(SysParamManager.getInstance(), 'getSysCount').mockReturnValue(0);
  const open = () => {
    SubMasterGetPanel.showTip(3002);
    return SubMasterGetPanel.getInstance();
  };
  await expectNoLeftovers(open);
  open();
  await resources.idle();
  clock.advance(600);
  await screenshot('sub-general-get');
});
