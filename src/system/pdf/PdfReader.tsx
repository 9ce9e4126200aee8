import { Component } from 'react';
import { Platform, StyleSheet, Text, View } from 'react-native';
import { isIOS } from '@/base/constStr';
import { disk } from '@/base/files/disk';
import { copyName, joinPath } from '@/base/files/localPath';
import { transfer } from '@/base/files/transfer';
import { basestyle } from '@/ui/basestyle';
import { lazyPart } from '@/ui/lazyPart';
import { PageBadge } from './PageBadge';

/** The drawing library is large: it arrives with the first file. */
const PdfPages = lazyPart(() => import('./PdfPages'));

interface PdfReaderProps {
  url: string;
  onFailure(): void;
}

interface State {
  /** How much of the file is here, as text. */
  progress: string;
  page: number;
  /** 0 until the file is read. */
  numberOfPages: number;
}

/** A PDF file of a server. The phone keeps a copy for the next time. */
export class PdfReader extends Component<PdfReaderProps, State> {
  override state: State = { progress: '', page: 1, numberOfPages: 0 };
  private readonly path = joinPath(disk.cache, copyName(this.props.url, '', this.props.url));

  private starting?: ReturnType<typeof setTimeout>;

  /** A page that the phone's web view can't run says nothing at all. In a browser it may still be on its way. */
  override componentDidMount() {
    if (Platform.OS !== 'web') this.starting = setTimeout(this.props.onFailure, 15_000);
  }

  override componentWillUnmount() {
    clearTimeout(this.starting);
  }

  private read = async () => {
    clearTimeout(this.starting);
    if (!(await disk.info(this.path))) {
      const onProgress = (part: number) => this.setState({ progress: `${(100 * part).toFixed(2)}%` });
      const copy = await transfer(this.props.url, this.path, { onProgress });
      if (!copy.ok) throw new Error(copy.text);
    }
    return disk.readBase64(this.path);
  };

  /** What can't be shown is not worth keeping. */
  private failed = async () => {
    await disk.remove(this.path).catch(() => undefined);
    this.props.onFailure();
  };

  override render() {
    const { progress, page, numberOfPages } = this.state;
    return (
      <View style={styles.area}>
        <PdfPages
          read={this.read}
          onRead={async (count) => this.setState({ numberOfPages: count })}
          onPage={async (current) => this.setState({ page: current })}
          onFailure={this.failed}
          // On an iPhone only the older view lets a page read the files beside it. On Android that one starts no page.
          dom={{ useExpoDOMWebView: !isIOS }}
        />
        {numberOfPages ? (
          <PageBadge page={page} numberOfPages={numberOfPages} />
        ) : (
          <View style={styles.reading}>
            <Text style={basestyle.errToastText}>读取中{progress}</Text>
          </View>
        )}
      </View>
    );
  }
}

const styles = StyleSheet.create({
  area: { flex: 1 },
  reading: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
});
