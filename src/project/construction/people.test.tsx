import { refuse } from '../../../backend/service';
import { press, pressBack, see, seeNot, startApp, tap, tapLabel, type } from '../../../tests/app';
import { backend, bodiesTo, callsTo, loseReplyTo, replyWith } from '../../../tests/backend';
import { enter } from '../../../tests/systems';

const send = (text: string) => press(text);

test('installers are entered one after the other, or come from other projects with a role each', async () => {
  const urls = await enter('project', '/project/installerInfo', 'u1');
  const submenus = { types: [{ typename: '自有安装团队' }] };
  await startApp({ as: 'u1', at: 'installerInfo', params: { pjId: 101, urls, submenus } });
  const add = async (way: string) => {
    await tap('\ue01f');
    await tap(way);
  };
  await add('新增安装工');
  await type('请输入姓名', "O'Neil & 王");
  const refused: [id: string, phone: string, reason: string][] = [
    ['330784198005121000', '13900000099', '请录入必填信息'],
    ['330784198013121000', '13900000099', '身份证有误'],
    ['33078419800512100x', '13900000099', '身份证有误'],
    ['330784800512100', '139', '请输入11位手机号码!'],
  ];
  for (const [id, phone, reason] of refused) {
    await type('请输入身份证号码', id);
    await type('请输入手机号码', phone);
    await send('添加');
    await see(reason);
    if (reason !== refused[0]![2]) continue;
    await tap('请选择所在地区');
    for (const region of ['浙江省', '金华市', '永康市']) await tap(region);
    await tap('班组长');
  }
  await type('请输入手机号码', '+86 139 0000 0099');
  await send('添加');
  await see('添加成功');
  await see('请选择所在地区');
  expect(await bodiesTo('addUrl')).toEqual([
    {
      data: {
        id: '',
        type: '1',
        projectid: 101,
        name: "O'Neil & 王",
        no: '330784800512100',
        age: '',
        mobile: '13900000099',
        province: '浙江省',
        city: '金华市',
        county: '永康市',
        address: '',
        role: 2,
        replace_check: 0,
      },
    },
  ]);

  await pressBack();
  await see("O'Neil & 王");
  await add('添加已有安装工');
  await tapLabel('搜索');
  await see('请输入搜索关键字');
  await tap('王师傅');
  await tap('吴 & 郑');
  await send('确定添加');
  await see('导入成功');
  await see(/^王师傅/);
  const [{ data }] = await bodiesTo('setbangdingUrl');
  const role = { role: 1, replace_check: '0' };
  expect(data).toEqual({
    type: '1',
    projectid: 101,
    list: [
      { id: 7, ...role },
      { id: 6, ...role },
    ],
  });
});

test('the staff is saved as a whole, unless nobody has changed', async () => {
  const urls = await enter('project', '/project/usermanager', 'u1');
  await startApp({ as: 'u1', at: 'usermanager', params: { pjId: 101, urls } });
  await tap('选择人员');
  await send('确认');
  await see('未修改任何人员信息');
  await tapLabel('项目经理');
  await tap('安装主管');
  await tap('王建国');
  backend.faults.answer('SetUserUrl', refuse('项目已锁定'));
  await send('确认');
  await see('项目已锁定');
  backend.faults.answer('usermanager/listurl', refuse('稍后再试'));
  await send('确认');
  // Whoever is not known to be there would be taken out by the next choice.
  await tap('点击刷新');
  await see('已配置 3 人');
  const [, { data }] = await bodiesTo('SetUserUrl');
  const names = data.users.map(({ name }: { name: string }) => name);
  expect(names).toEqual(['刘芳', '王建国', '周敏', '王建国']);

  await tap('选择人员');
  await tap('安装主管');
  await tap('王建国');
  await send('确认');
  await see('未修改任何人员信息');
});

test('the staff stays, whether its job numbers come as numbers or as texts', async () => {
  const urls = await enter('project', '/project/usermanager', 'u1');
  backend.faults.answer('usermanager/listurl', replyWith([{ gonghao: 1001, name: '刘芳' }]));
  const subarr = ['刘芳', '王建国'].map((name, index) => ({ gonghao: String(1001 + index), name }));
  backend.faults.answer('RoleUserUrl', replyWith([{ rolename: '项目经理', subarr }]));
  await startApp({ as: 'u1', at: 'usermanager', params: { pjId: 101, urls } });
  await tap('选择人员');
  await send('确认');
  await see('未修改任何人员信息');
});

test('the staff shows who was saved, also where nobody has answered', async () => {
  const urls = await enter('project', '/project/usermanager', 'u1');
  await startApp({ as: 'u1', at: 'usermanager', params: { pjId: 101, urls } });
  await tap('选择人员');
  await tapLabel('项目经理');
  loseReplyTo('SetUserUrl');
  await send('确认');
  await see(/网络中断/);
  await pressBack();
  await see('已配置 3 人');
});

test('people whose import may have been done are not imported again unasked', async () => {
  const urls = await enter('project', '/project/installerInfo', 'u1');
  const submenus = { types: [{ typename: '自有安装团队' }] };
  await startApp({ as: 'u1', at: 'installerInfo', params: { pjId: 101, urls, submenus } });
  await tap('\ue01f');
  await tap('添加已有安装工');
  await tap('王师傅');
  loseReplyTo('setbangdingUrl');
  await send('确定添加');
  await see(/网络中断/);
  await seeNot('王师傅');
  await send('确定添加');
  await see(/没有收到答复/);
  expect(callsTo('setbangdingUrl')).toHaveLength(1);
});

test('what nobody changes of an installer goes back as it came', async () => {
  const urls = await enter('project', '/project/installerInfo', 'u1');
  const home = { province: '浙江省', city: '金华市', county: '永康市' };
  const rowData = { id: 1, name: '王师傅', cardid: '330784800512100', mobile: '13900000099', ...home };
  const marks = { role: '2', replace_check: 1 };
  await startApp({
    as: 'u1',
    at: 'addInstaller',
    params: { pjId: 101, urls, teams: [], teamType: '1', rowData: { ...rowData, ...marks } },
  });
  await send('修改');
  await see('修改成功');
  expect(await bodiesTo('modifyurl')).toMatchObject([{ data: marks }]);
});
