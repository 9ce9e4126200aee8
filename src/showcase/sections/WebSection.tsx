import { useRef, useState } from 'react';
import { StyleSheet, Text, TextInput, View } from 'react-native';
import { colours } from '@/ui/colours';
import { getfileManagerUrl } from '@/base/files/fileService';
import { Article } from '@/ui/web/Article';
import { AutoResizeHeightWebView } from '@/ui/web/AutoResizeHeightWebView';
import { WebPage, type WebPageHandle } from '@/ui/web/WebPage';
import { Example, Press } from '../Example';

const picture = `ReactNativeWebView.postMessage(JSON.stringify({ label: 'img', src: 'height.png' }))`;

const article = (paragraphs: number) => `
  <h3>关于春季安装服务的通知</h3>
  ${'<p>各经销商请于月底前核对库存，并在系统内完成交接。</p>'.repeat(paragraphs)}
  <p><a href="https://example.com/rules">查看细则</a></p>
  <p><button onclick="${picture}">图片</button></p>`;

function GrowingPage() {
  const [paragraphs, setParagraphs] = useState(3);
  const [heard, setHeard] = useState('');
  return (
    <Example title="AutoResizeHeightWebView">
      <Press text="短文" onPress={() => setParagraphs(3)} />
      <Press text="长文" onPress={() => setParagraphs(20)} />
      <AutoResizeHeightWebView
        source={{ html: article(paragraphs) }}
        onMessage={(_, message) => setHeard(JSON.stringify(message))}
      />
      <Text style={styles.heard}>{heard}</Text>
    </Example>
  );
}

const { imgview } = getfileManagerUrl();
const illustrated = `<p>点击图片可放大。</p><img src="${imgview}door"><img src="${imgview}site">`;

/** Any address, with what its page tells the app. */
function Page() {
  const page = useRef<WebPageHandle>(null);
  const [address, setAddress] = useState('');
  const [events, setEvents] = useState<string[]>([]);
  const add = (event: string) => setEvents((before) => [...before, event]);
  return (
    <Example title="WebPage">
      <TextInput
        placeholder="网址"
        onSubmitEditing={({ nativeEvent }) => setAddress(nativeEvent.text)}
        style={styles.address}
      />
      <Press text="后退" onPress={() => page.current?.goBack()} />
      <Press text="问候" onPress={() => page.current?.injectJavaScript('greet("你好")')} />
      {!!address && (
        <View style={{ height: 200 }}>
          <WebPage
            ref={page}
            source={{ uri: address }}
            onLoadEnd={() => add('打开完毕')}
            onMessage={({ nativeEvent }) => add(nativeEvent.data)}
            onNavigationStateChange={({ canGoBack }) => add(canGoBack ? '可以后退' : '第一页')}
            onHttpError={({ nativeEvent }) => add(`状态${nativeEvent.statusCode}`)}
            onError={() => add('无法连接')}
          />
        </View>
      )}
      <Text style={styles.heard}>{events.join('，')}</Text>
    </Example>
  );
}

export default function WebSection() {
  return (
    <>
      <Page />
      <Example title="Article">
        <Article content={illustrated} />
      </Example>
      <GrowingPage />
    </>
  );
}

const styles = StyleSheet.create({
  heard: { padding: 12, backgroundColor: '#eef3fc' },
  address: { height: 40, marginHorizontal: 12, paddingHorizontal: 10, backgroundColor: colours.white },
});
