import { Component, type ReactNode } from 'react';
import { PageFailure } from './PageFailure';

/** Limits a rendering error to one page, which the user can then reload. */
export class PageBoundary extends Component<{ readonly children: ReactNode }> {
  override state = { hasFailed: false };

  static getDerivedStateFromError = () => ({ hasFailed: true });

  override render() {
    if (!this.state.hasFailed) return this.props.children;
    return <PageFailure onRetry={() => this.setState({ hasFailed: false })} />;
  }
}
