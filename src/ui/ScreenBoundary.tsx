import { Component, type ReactNode } from 'react';
import { handleFailure } from '@/base/failureHandler';
import { RetryView } from './RetryView';

interface ScreenBoundaryProps {
  /** It stands beside the screens, such as the scanner: when it fails there is nothing to see. */
  isBeside?: boolean;
  children: ReactNode;
}

/** Keeps a screen that fails while drawing from taking the whole app with it. */
export class ScreenBoundary extends Component<ScreenBoundaryProps, { failed: boolean }> {
  override state = { failed: false };

  static getDerivedStateFromError = () => ({ failed: true });

  override componentDidCatch(error: unknown) {
    handleFailure(error);
  }

  private retry = () => this.setState({ failed: false });

  override render() {
    if (!this.state.failed) return this.props.children;
    return !this.props.isBeside && <RetryView text="页面错误" onRetry={this.retry} />;
  }
}
