import { lazy } from 'react';
import { getRestrictionText } from '../../domain/account/accountType';
import { useAppState } from '../../store/useAppState';
import { ErrorPage } from '../../ui/ErrorPage';
import { Page } from '../../ui/Page';
import { ARENA, CHAT, chooseChatContent, chooseMyContent, GAME_HALL, HOME, MY } from './mainTabs';

interface TabProps {
  /** Moves the main screen to another tab. */
  readonly goMainAppIndex: (tab: number) => void;
}

const loadUnbuilt = () => import('../UnbuiltPage').then((file) => ({ default: file.UnbuiltTab }));

// A tab that isn't built yet is one line here; the line of its file takes its place.
const HomeIndex = lazy(loadUnbuilt);
const GameCenter = lazy(loadUnbuilt);
const ArenaHub = lazy(loadUnbuilt);
const ChatIndex = lazy(loadUnbuilt);
const MyOrderIndex = lazy(loadUnbuilt);
const MyIndex = lazy(loadUnbuilt);
const Login = lazy(() =>
  import('../../pages/account/Login').then((file) => ({ default: file.Login })),
);

const Notice = ({ text }: { readonly text: string }) => (
  <Page title="系统提示" left={null}>
    <ErrorPage text={text} />
  </Page>
);

const ChatTab = () => {
  const content = useAppState(chooseChatContent);
  switch (content) {
    case 'page':
      return <ChatIndex />;
    case 'betRecords':
      return <MyOrderIndex />;
    case 'trialRefused':
      return <Notice text={getRestrictionText(101)} />;
    case 'login':
      return <Login isTab />;
    case 'expired':
      return <Notice text="您的登录信息已经失效,请重新登录" />;
  }
};

const MyTab = () => {
  const content = useAppState(chooseMyContent);
  if (content === 'page') return <MyIndex />;
  return content === 'login' ? <Login isTab /> : <Notice text="您的登录信息已经失效,请重新登录" />;
};

/** The page of a tab. */
export const MainTab = ({ tab, ...props }: TabProps & { readonly tab: number }) => {
  switch (tab) {
    case HOME:
      return <HomeIndex />;
    case GAME_HALL:
      return <GameCenter />;
    case ARENA:
      return <ArenaHub />;
    case CHAT:
      return <ChatTab />;
    case MY:
      return <MyTab />;
    default:
      return null;
  }
};
