import { Fragment, type ReactNode, useState } from 'react';
import { type GameType, GameTypeActionMenu } from '../pickers/GameTypeActionMenu';
import { Page } from './Page';

type Kind = GameType['value'];

interface Props {
  /** The content for each kind of game. The page opens on the summary, if there is one. */
  readonly contents: Readonly<Record<Exclude<Kind, 'summary'>, ReactNode>> & {
    readonly summary?: ReactNode;
  };
  /** Replaces all parts. */
  readonly notice?: ReactNode;
}

/** A page with a part for each kind of game. The user selects it in the title bar, which restarts it. */
export const GameTypePage = ({ contents, notice }: Props) => {
  const hasSummary = contents.summary !== undefined;
  const [kind, setKind] = useState<Kind>(hasSummary ? 'summary' : 'lottery');
  const menu = (
    <GameTypeActionMenu selected={({ value }) => setKind(value)} showSummary={hasSummary} />
  );
  return <Page right={menu}>{notice ?? <Fragment key={kind}>{contents[kind]}</Fragment>}</Page>;
};
