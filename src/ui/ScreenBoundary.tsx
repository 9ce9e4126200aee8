import { Component, type ReactNode } from 'react';
import { handleFailure } from '@/base/failureHandler';
import { RetryView } from './RetryView';

/** Keeps a screen that fails while drawing from taking the whole app with it. */
export class ScreenBoundary extends Component<{ children: ReactNode }, { failed: boolean }> {
  override state = { failed: false };

  static getDerivedStateFromError = () => ({ failed: true });

  override componentDidCatch(error: unknown) {
    handleFailure(error);
  }

  private retry = () => this.setState({ failed: false });

  override render() {
    return this.state.failed ? <RetryView text="页面错误" onRetry={this.retry} /> : this.props.children;
  }
}
