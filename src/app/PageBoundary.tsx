import { Component, type ReactNode } from 'react';
import { PageFailure } from './PageFailure';

interface Props {
  readonly children: ReactNode;
  /** What the title bar has at its left in place of the arrow. */
  readonly left?: ReactNode;
}

/** Keeps a page that can't be drawn from taking the others with it, and offers another try. */
export class PageBoundary extends Component<Props, { hasFailed: boolean }> {
  override state = { hasFailed: false };

  static getDerivedStateFromError = () => ({ hasFailed: true });

  override render() {
    const { children, ...titleBar } = this.props;
    if (!this.state.hasFailed) return children;
    return <PageFailure {...titleBar} onRetry={() => this.setState({ hasFailed: false })} />;
  }
}
