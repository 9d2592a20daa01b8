import { Component, type ReactNode } from 'react';
import { ErrorPage } from '../ui/page/ErrorPage';
import { Page } from '../ui/page/Page';

interface Props {
  readonly children: ReactNode;
  /** Called when the failure is on screen. */
  readonly onFail: () => void;
  /** What the title bar has at its left in place of the arrow. */
  readonly left?: ReactNode;
}

/** Keeps a page that can't be fetched or drawn from taking the others with it, and offers another try. */
export class PageBoundary extends Component<Props, { hasFailed: boolean }> {
  override state = { hasFailed: false };

  static getDerivedStateFromError = () => ({ hasFailed: true });

  override componentDidCatch() {
    this.props.onFail();
  }

  override render() {
    const { children, onFail: _, ...titleBar } = this.props;
    if (!this.state.hasFailed) return children;
    return (
      <Page title="系统提示" {...titleBar}>
        <ErrorPage
          text="加载失败，请重试"
          buttonText="刷新"
          callBack={() => this.setState({ hasFailed: false })}
        />
      </Page>
    );
  }
}
