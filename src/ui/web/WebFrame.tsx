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
      {/* A frame that is pointed elsewhere would leave its earlier pages in the way back. */}
      <SandboxedFrame key={count} {...props} />
      {state === 'loading' && <LoadingSpinKitWaveWidget />}
      {state === 'failed' && (
        <ErrorPage text={networkErrorText} buttonText="刷新" callBack={reload} />
      )}
    </div>
  );
};
