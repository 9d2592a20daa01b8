import type { ComponentProps } from 'react';
import { networkErrorText } from '../../server/OapError';
import { ErrorPage } from '../page/ErrorPage';
import { LoadingSpinKitWaveWidget } from '../page/LoadingSpinKitWaveWidget';
import { SandboxedFrame } from './SandboxedFrame';
import styles from './WebFrame.module.css';

/** Shows an external page or document that can run scripts but can't access the client. */
export const WebFrame = (props: ComponentProps<typeof SandboxedFrame>) => {
  const { count, state, reload } = props.frame;
  return (
    <div className={styles.place}>
      {/* Each load has its own frame, because a frame that changes its address adds steps to the back key. */}
      <SandboxedFrame key={count} {...props} />
      {state === 'loading' && <LoadingSpinKitWaveWidget />}
      {state === 'failed' && (
        <ErrorPage text={networkErrorText} buttonText="刷新" callBack={reload} />
      )}
    </div>
  );
};
