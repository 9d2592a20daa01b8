import { Fragment, type ReactNode, useState } from 'react';
import { type GameType, GameTypeActionMenu } from '../pickers/GameTypeActionMenu';
import { Page } from './Page';

type Kind = GameType['value'];

interface Props {
  /** What each kind of game shows; with a summary among them, the page opens on that. */
  readonly contents: Readonly<Record<Exclude<Kind, 'summary'>, ReactNode>> & {
    readonly summary?: ReactNode;
  };
  /** Stands in place of every part while none can be shown. */
  readonly notice?: ReactNode;
}

/** A page with a part for each kind of game, chosen in its title bar. A part that is left starts anew the next time. */
export const GameTypePage = ({ contents, notice }: Props) => {
  const hasSummary = contents.summary !== undefined;
  const [kind, setKind] = useState<Kind>(hasSummary ? 'summary' : 'lottery');
  const menu = (
    <GameTypeActionMenu selected={({ value }) => setKind(value)} showSummary={hasSummary} />
  );
  return <Page right={menu}>{notice ?? <Fragment key={kind}>{contents[kind]}</Fragment>}</Page>;
};
