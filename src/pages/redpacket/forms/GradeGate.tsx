import type { ReactNode } from 'react';
import { errorMessage } from '../../../server/OapError';
import { redPacketSettings } from '../../../services/platformSettings';
import { useAppState } from '../../../store/useAppState';
import { ErrorPage } from '../../../ui/page/ErrorPage';
import { LoadingPage } from '../../../ui/page/LoadingPage';
import { useShared } from '../../../ui/useShared';

interface Props {
  /** What the others are told. */
  readonly text: string;
  readonly children: ReactNode;
}

/** Lets only the grades through that may give money away. */
export const GradeGate = ({ text, children }: Props) => {
  const { isLoading, error, reload } = useShared(redPacketSettings);
  const isAllowed = useAppState(({ redPacketConfig, authInfo }) =>
    redPacketConfig.userGrades.includes(authInfo?.userGradeId ?? ''),
  );
  if (isAllowed) return children;
  if (isLoading) return <LoadingPage />;
  const reason = error === undefined ? text : errorMessage(error);
  return <ErrorPage buttonText="刷新" callBack={reload} text={reason} />;
};
