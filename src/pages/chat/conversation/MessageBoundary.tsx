import { Component, type ReactNode } from 'react';
import styles from './InfoLine.module.css';

/** Limits a rendering error to one message. It could otherwise cost everybody the conversation. */
export class MessageBoundary extends Component<{ readonly children: ReactNode }> {
  override state = { hasFailed: false };

  static getDerivedStateFromError = () => ({ hasFailed: true });

  override render() {
    if (!this.state.hasFailed) return this.props.children;
    return <p className={styles.line}>[消息无法显示]</p>;
  }
}
