import { Component, type ReactNode } from 'react';
import { PageFailure } from './PageFailure';

/** Keeps a page that can't be drawn from taking the others with it, and offers another try. */
export class PageBoundary extends Component<{ readonly children: ReactNode }> {
  override state = { hasFailed: false };

  static getDerivedStateFromError = () => ({ hasFailed: true });

  override render() {
    if (!this.state.hasFailed) return this.props.children;
    return <PageFailure onRetry={() => this.setState({ hasFailed: false })} />;
  }
}
