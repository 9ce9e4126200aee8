/*
 * Draws a button for each entry in groups and writes the answer under it. A press calls the entry
 * with a callback made by show, which files the answer under the entry's name; it may come late,
 * more than once or not at all. Names are the keys of the shared answers, so they have to be
 * unique across all groups and not just within one.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, Text } from 'react-native';
import { onEvent } from '@/base/events';
import { disk } from '@/base/files/disk';
import { PluginList } from '@/base/native/PluginList';
import { nav } from '@/base/nav/nav';
import { showAlert } from '@/base/platform/alert';
import { getOrientation, turnTo } from '@/base/platform/orientation';
import { SpeechTool } from '@/base/SpeechTool';
import { text } from '@/ui/text';
import { Example, Press } from '../Example';

/**
 * The callback is the first argument, so a function listed bare receives it there. One that takes
 * it later, returns a promise or needs other arguments is wrapped. What an ability returns is
 * ignored.
 */
type Ability = (answer: (value?: unknown) => void) => unknown;

/**
 * React's lint rules take a name that begins with use for a hook, and this function is called from
 * plain callbacks.
 */
const { useTesmarSQl: runSql } = PluginList;
/**
 * The question marks are filled in order with the scanned text and the time. The text in the entry
 * below holds a quote mark, so it travels as a parameter and not inside the statement.
 */
const scan = 'REPLACE INTO Invoic_scan (scan, effectiveType, time) VALUES (?, 1, ?)';
const file = `${disk.documents}/柘岭掌册/说明.txt`;

const groups: Record<string, Record<string, Ability>> = {
  安装与标识: {
    getUtdId: PluginList.getUtdId,
    getAppVersion: PluginList.getAppVersion,
    getJSCodeVersion: PluginList.getJSCodeVersion,
    getPushToken: PluginList.getPushToken,
    getStatusBarHeight: PluginList.getStatusBarHeight,
    getDirectoryPaths: PluginList.getDirectoryPaths,
    checkManagePermission: (answer) => PluginList.checkManagePermission().then(answer),
    forceUpdate: PluginList.forceUpdate,
    reStartApp: PluginList.reStartApp,
  },
  扫码与语音: {
    startBarCode: PluginList.startBarCode,
    speak: () => PluginList.speak('匹配成功'),
    'SpeechTool.speak': (answer) => SpeechTool.speak('匹配失败', () => answer('读完')),
  },
  位置与蓝牙: {
    getLocation: PluginList.getLocation,
    getBlueToothStatus: PluginList.getBlueToothStatus,
    BlueToothChange: () => PluginList.BlueToothChange(true),
  },
  其他应用: {
    shareSNS: () =>
      PluginList.shareSNS('WechatSession', '柘岭掌册', 'https://example.com/', null, null, '产品资料'),
    checkQQAndWechatInstalled: PluginList.checkQQAndWechatInstalled,
    thirdLogin: (answer) => PluginList.thirdLogin('Wechat', answer),
    openApp: (answer) => PluginList.openApp('oa', answer),
    // Opening waits for the write, so the file is there when it is opened.
    openFile: () => disk.write(file, '柘岭掌册').then(() => PluginList.openFile(file)),
  },
  扫码库: {
    'useTesmarSQl handle': (answer) =>
      runSql('handle', scan, [`M'${Date.now()}`, new Date().toISOString()], answer),
    'useTesmarSQl query': (answer) =>
      runSql('query', 'SELECT count(*) AS count, max(scan) AS last FROM Invoic_scan', [], answer),
  },
  网络诊断: {
    NetTrace: (answer) => {
      // Listening starts before the trace, so that its first log is not missed. Each log replaces
      // the one before it, and the function that ends the listening is handed to NetTrace as its
      // second argument.
      const stop = onEvent('NetTraceUpdate', ({ log }) => answer(log));
      PluginList.NetTrace(window.location.origin, stop);
    },
    finishNetTrace: PluginList.finishNetTrace,
    网络诊断页: () => nav.push('NetTrace'),
    网络设置页: () => nav.push('HttpDnsSetting'),
  },
  系统: {
    showAlert: () => showAlert('温馨提示', '系统发生错误，请联系客服人员'),
    // Any answer other than PORTRAIT turns the screen to portrait, so repeated presses switch to
    // and fro.
    turnTo: async () => turnTo((await getOrientation()) === 'PORTRAIT' ? 'LANDSCAPE' : 'PORTRAIT'),
    未捕获的错误: () =>
      setTimeout(() => {
        // Thrown from a timer, the error is outside the press handler and its promise, so it
        // surfaces as an uncaught one.
        throw new Error('未捕获的错误');
      }),
  },
};

/** Every ability of the phone, and what it answers. */
export default function PhoneSection() {
  const [answers, setAnswers] = useState<Record<string, string>>({});
  // Strings are shown as they are and other values as JSON, so null reads as "null". For undefined
  // JSON.stringify gives undefined, and the fallback 没有回答 takes its place. Updating from the known
  // answers keeps those that arrive close together.
  const show = (name: string) => (value?: unknown) =>
    setAnswers((known) => ({
      ...known,
      [name]: typeof value === 'string' ? value : (JSON.stringify(value) ?? '没有回答'),
    }));
  // The answer to BlueToothChange arrives as an event and is filed under that button's name. The
  // function returned by onEvent becomes the cleanup of the effect. Subscribing once is enough,
  // because show from the first render still updates from the latest answers.
  useEffect(() => onEvent('BlueToothOn', (on) => show('BlueToothChange')(`BlueToothOn ${on}`)), []);
  return Object.entries(groups).map(([title, abilities]) => (
    <Example key={title} title={title}>
      {Object.entries(abilities).map(([name, use]) => (
        <Press key={name} text={name} onPress={() => void use(show(name))}>
          {answers[name] && <Text style={styles.answer}>{answers[name]}</Text>}
        </Press>
      ))}
    </Example>
  ));
}

const styles = StyleSheet.create({ answer: { ...text.value, marginTop: 4 } });
