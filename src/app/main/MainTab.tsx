import { getRestrictionText } from '../../domain/account/accountType';
import type { PageArgs, TabArgs } from '../../navigation/Pages';
import { HomeIndex } from '../../pages/home/HomeIndex';
import { useAppState } from '../../store/useAppState';
import { ErrorPage } from '../../ui/page/ErrorPage';
import { Page } from '../../ui/page/Page';
import { PageBoundary } from '../PageBoundary';
import { PageContent } from '../PageContent';
import type { FetchedPage } from '../pageLoader';
import { ARENA, CHAT, chooseChatContent, chooseMyContent, GAME_HALL, HOME, MY } from './mainTabs';

const Notice = ({ text }: { readonly text: string }) => (
  <Page title="系统提示" left={null}>
    <ErrorPage text={text} />
  </Page>
);

const TabPage = <N extends FetchedPage>(page: { readonly name: N; readonly args: PageArgs<N> }) => (
  <PageContent {...page} isTab />
);

const LoginTab = () => <TabPage name="Login" args={{ isTab: true }} />;
const ExpiredTab = () => <Notice text="您的登录信息已经失效,请重新登录" />;

const ChatTab = (args: TabArgs) => {
  const content = useAppState(chooseChatContent);
  switch (content) {
    case 'page':
      return <TabPage name="ChatIndex" args={args} />;
    case 'betRecords':
      return <TabPage name="MyOrderIndex" args={{}} />;
    case 'trialRefused':
      return <Notice text={getRestrictionText(101)} />;
    case 'login':
      return <LoginTab />;
    case 'expired':
      return <ExpiredTab />;
  }
};

const MyTab = (args: TabArgs) => {
  const content = useAppState(chooseMyContent);
  if (content === 'page') return <TabPage name="MyIndex" args={args} />;
  return content === 'login' ? <LoginTab /> : <ExpiredTab />;
};

/** The page of a tab. */
export const MainTab = ({ tab, ...args }: TabArgs & { readonly tab: number }) => {
  switch (tab) {
    case HOME:
      return (
        <PageBoundary left={null}>
          <HomeIndex {...args} />
        </PageBoundary>
      );
    case GAME_HALL:
      return <TabPage name="GameCenter" args={args} />;
    case ARENA:
      return <TabPage name="ArenaHub" args={args} />;
    case CHAT:
      return <ChatTab {...args} />;
    case MY:
      return <MyTab {...args} />;
    default:
      return null;
  }
};
