import { Component, type ReactNode } from 'react';
import { showToast } from './showToast';

interface Props {
  readonly onFail: () => void;
  readonly children: ReactNode;
}

/** Closes a dialog that fails to render, so that the page below stays usable. */
export class DialogBoundary extends Component<Props, { hasFailed: boolean }> {
  override state = { hasFailed: false };

  static getDerivedStateFromError = () => ({ hasFailed: true });

  override componentDidCatch() {
    this.props.onFail();
    showToast('加载失败，请重试');
  }

  override render() {
    return this.state.hasFailed ? null : this.props.children;
  }
}
