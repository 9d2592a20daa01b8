/*
 * Compares the member's grade with the grades in the store's red packet settings. The shared load
 * supplies only its progress, error and reload; the decision itself reads the store.
 */
import type { ReactNode } from 'react';
import { errorMessage } from '../../../server/OapError';
import { redPacketSettings } from '../../../services/platformSettings';
import { useAppState } from '../../../store/useAppState';
import { ErrorPage } from '../../../ui/page/ErrorPage';
import { LoadingPage } from '../../../ui/page/LoadingPage';
import { useShared } from '../../../ui/useShared';

interface Props {
  /** Shown to all other members. */
  readonly text: string;
  readonly children: ReactNode;
}

/** Shows its children only to members whose grade may send money. */
export const GradeGate = ({ text, children }: Props) => {
  const { isLoading, error, reload } = useShared(redPacketSettings);
  const isAllowed = useAppState(({ redPacketConfig, authInfo }) =>
    redPacketConfig.userGrades.includes(authInfo?.userGradeId ?? ''),
  );
  // Checked before the load state, so a member already known to be allowed keeps the children
  // during a reload or after a failed one.
  if (isAllowed) return children;
  if (isLoading) return <LoadingPage />;
  // A failed load shows its own error, since the refusal text would blame the grade.
  const reason = error === undefined ? text : errorMessage(error);
  return <ErrorPage buttonText="刷新" callBack={reload} text={reason} />;
};
