import { getRestrictionText } from '../domain/account/accountType';
import type { PageArgs } from '../navigation/Pages';
import { ErrorPage } from '../ui/page/ErrorPage';
import { Page } from '../ui/page/Page';

/** Stands in place of a page that the account may not open. */
export const TrialLimitErrorPage = ({ typeCode }: PageArgs<'TrialLimitErrorPage'>) => (
  <Page>
    <ErrorPage text={getRestrictionText(typeCode)} />
  </Page>
);
