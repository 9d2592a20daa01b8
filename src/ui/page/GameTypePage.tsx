import { Fragment, type ReactNode, useState } from 'react';
import { type GameType, GameTypeActionMenu } from '../pickers/GameTypeActionMenu';
import { Page } from './Page';

type Kind = GameType['value'];

interface Props {
  /** The content for each kind of game. The page starts with the summary, if there is one. */
  readonly contents: Readonly<Record<Exclude<Kind, 'summary'>, ReactNode>> & {
    readonly summary?: ReactNode;
  };
  /** Shown instead of the contents. */
  readonly notice?: ReactNode;
}

/**
 * A page with its own content for each kind of game, selected in the title bar. Each selection restarts the content.
 */
export const GameTypePage = ({ contents, notice }: Props) => {
  const hasSummary = contents.summary !== undefined;
  const [kind, setKind] = useState<Kind>(hasSummary ? 'summary' : 'lottery');
  const menu = (
    <GameTypeActionMenu selected={({ value }) => setKind(value)} showSummary={hasSummary} />
  );
  return <Page right={menu}>{notice ?? <Fragment key={kind}>{contents[kind]}</Fragment>}</Page>;
};
