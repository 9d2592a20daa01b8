import type { ComponentProps, ReactNode } from 'react';
import { type GameKind, gameKinds, nameGames } from '../../domain/providers/gameKinds';
import { Tabs } from './Tabs';

type ProviderOf<Kind extends GameKind> = (typeof gameKinds)[Kind]['providers'][number];

interface Props<Kind extends GameKind>
  extends Pick<ComponentProps<typeof Tabs>, 'canSwipe' | 'look'> {
  readonly kind: Kind;
  readonly children: (provider: ProviderOf<Kind>) => ReactNode;
}

/** One tab for each provider of a kind of games. Each tab restarts when it is selected. */
export const ProviderTabs = <Kind extends GameKind>({ kind, children, ...look }: Props<Kind>) => {
  const providers: readonly ProviderOf<Kind>[] = gameKinds[kind].providers;
  return (
    <Tabs
      {...look}
      tabs={providers.map((provider) => ({
        value: provider,
        label: nameGames(provider, kind),
        content: children(provider),
      }))}
    />
  );
};
