import type { PageArgs } from '../navigation/Pages';
import { Page } from '../ui/page/Page';
import { Restriction } from './Restriction';

/** Replaces a page that the account may not open. */
export const TrialLimitErrorPage = ({ typeCode }: PageArgs<'TrialLimitErrorPage'>) => (
  <Page>
    <Restriction typeCode={typeCode} />
  </Page>
);
