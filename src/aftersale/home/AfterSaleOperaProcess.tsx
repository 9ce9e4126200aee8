import { Image, StyleSheet, Text, View } from 'react-native';
import { settings } from '@/base/settings';
import { basestyle } from '@/ui/basestyle';
import { Screen } from '@/ui/screen/Screen';

/** How a quality case goes through the house, as one picture. */
export class AfterSaleOperaProcess extends Screen<{}, { errorText: string }> {
  override title = '操作流程';
  override state = { errorText: '' };

  protected override renderContent() {
    const { errorText } = this.state;
    if (errorText) {
      return (
        <View style={basestyle.contentcontainer}>
          <Text style={basestyle.errToastText}>{errorText}</Text>
        </View>
      );
    }
    return (
      <Image
        source={{ uri: settings.afterSaleProcessUrl }}
        resizeMode="stretch"
        onLoadStart={() => this.busy.show('加载中...')}
        onLoadEnd={() => this.busy.clear()}
        onError={() => {
          // Android doesn't tell of the end of a load that failed.
          this.busy.clear();
          this.setState({ errorText: '加载失败' });
        }}
        aria-label={this.title}
        style={styles.chart}
      />
    );
  }
}

const styles = StyleSheet.create({ chart: { flex: 1, width: '100%' } });
