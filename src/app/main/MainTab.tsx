import type { ReactNode } from 'react';
import { TRIAL_ACCOUNT } from '../../domain/account/accountType';
import type { TabArgs } from '../../navigation/Pages';
import { ARENA, CHAT, GAME_HALL, HOME, MY } from '../../navigation/tabs';
import { HomeIndex } from '../../pages/home/HomeIndex';
import { useAppState } from '../../store/useAppState';
import { ExpiredLogin } from '../../ui/page/ExpiredLogin';
import { Page } from '../../ui/page/Page';
import { useAfterPaint } from '../../ui/useAfterPaint';
import { PageBoundary } from '../PageBoundary';
import { PageContent } from '../PageContent';
import { Restriction } from '../Restriction';
import { chooseChatContent, chooseMyContent } from './mainTabs';

const Notice = ({ children }: { readonly children: ReactNode }) => (
  <Page title="系统提示">{children}</Page>
);

/** Renders the frame first, like all other pages, although its code has already loaded. */
const HomeTab = (args: TabArgs) =>
  useAfterPaint() ? (
    <PageBoundary>
      <HomeIndex {...args} />
    </PageBoundary>
  ) : (
    <Page>{null}</Page>
  );

const LoginTab = () => <PageContent name="Login" args={{}} />;
const ExpiredTab = () => (
  <Notice>
    <ExpiredLogin />
  </Notice>
);

const ChatTab = (args: TabArgs) => {
  const content = useAppState(chooseChatContent);
  switch (content) {
    case 'page':
      return <PageContent name="ChatIndex" args={args} />;
    case 'betRecords':
      return <PageContent name="MyOrderIndex" args={{}} />;
    case 'trialRefused':
      return (
        <Notice>
          <Restriction typeCode={TRIAL_ACCOUNT} />
        </Notice>
      );
    case 'login':
      return <LoginTab />;
    case 'expired':
      return <ExpiredTab />;
  }
};

const MyTab = (args: TabArgs) => {
  const content = useAppState(chooseMyContent);
  if (content === 'page') return <PageContent name="MyIndex" args={args} />;
  return content === 'login' ? <LoginTab /> : <ExpiredTab />;
};

export const MainTab = ({ tab, ...args }: TabArgs & { readonly tab: number }) => {
  switch (tab) {
    case HOME:
      return <HomeTab {...args} />;
    case GAME_HALL:
      return <PageContent name="GameCenter" args={args} />;
    case ARENA:
      return <PageContent name="ArenaHub" args={args} />;
    case CHAT:
      return <ChatTab {...args} />;
    case MY:
      return <MyTab {...args} />;
    default:
      return null;
  }
};
