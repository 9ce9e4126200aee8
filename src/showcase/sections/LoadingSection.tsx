/*
 * Shows spinners, loading and empty contents, retry views and an overlay that goes away by itself.
 * A press stores the name of a kind in the state. From that name render derives both the loading
 * flag and the extra props of the single LoadingOverlay, until a timer clears it.
 */
import { Component } from 'react';
import { View } from 'react-native';
import { LoadingOverlay } from '@/ui/LoadingOverlay';
import { LoadingViews } from '@/ui/LoadingViews';
import { RetryBar, RetryView } from '@/ui/RetryView';
import { Spinner } from '@/ui/spinners/Spinner';
import { Example, Press } from '../Example';

/**
 * Each key is at once a button label, a value of the state and the way to the overlay's props. The
 * first kind passes no text at all, while the second passes an empty one.
 */
const kinds = {
  text: {},
  'no text': { text: '' },
  largeCenter: { largeCenter: true, text: '导出中' },
  nativemodal: { nativemodal: true, text: '删除中..' },
};

export default class LoadingSection extends Component<{}, { kind?: keyof typeof kinds }> {
  override state: { kind?: keyof typeof kinds } = {};

  /**
   * Clearing the kind after two seconds makes Boolean(kind) false, which is what takes the loading
   * flag away.
   */
  private show = (kind: keyof typeof kinds) => {
    this.setState({ kind });
    setTimeout(() => this.setState({ kind: undefined }), 2000);
  };

  override render() {
    // Without a kind the expression kind && kinds[kind] is undefined, and spreading undefined adds
    // no props.
    const { kind } = this.state;
    return (
      <View>
        <Example title="Spinner">
          <View style={{ flexDirection: 'row', alignItems: 'center', justifyContent: 'space-around' }}>
            <Spinner type="Wave" />
            <Spinner type="ThreeBounce" />
            <Spinner type="FadingCircleAlt" size={60} />
          </View>
        </Example>
        <Example title="LoadingViews">
          <View style={{ height: 120 }}>{LoadingViews.loadingContent()}</View>
          <View style={{ height: 60 }}>{LoadingViews.loadingIndicator()}</View>
          <View style={{ height: 60 }}>{LoadingViews.noDataContent()}</View>
        </Example>
        <Example title="RetryView, and RetryBar above old rows">
          <View style={{ height: 220 }}>
            <RetryView text="网络请求失败" onRetry={() => {}} />
          </View>
          <RetryBar text="网络请求失败" onRetry={() => {}} />
        </Example>
        <Example title="LoadingOverlay">
          {(Object.keys(kinds) as (keyof typeof kinds)[]).map((name) => (
            <Press key={name} text={name} onPress={() => this.show(name)} />
          ))}
        </Example>
        <LoadingOverlay loading={Boolean(kind)} {...(kind && kinds[kind])} />
      </View>
    );
  }
}
