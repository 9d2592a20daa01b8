/*
 * Shows the main balance above a list with one entry for each provider that has a wallet, and
 * moves money between the two. The main balance comes from the store, while each `Wallet` loads
 * its own amount and asks for confirmation before a transfer. A confirmed transfer runs behind a
 * loading box and ends in a toast. Members whose account type has no game wallets get a text in
 * place of each wallet, so no wallet request starts for them.
 */
import type { ReactNode } from 'react';
import { getRestrictionText, hasGameWallets } from '../../domain/account/accountType';
import { type ProviderWallet, providers } from '../../domain/providers/providers';
import { errorMessage, isRefusal, isSessionEndError } from '../../server/OapError';
import { reloadBalance, renewals } from '../../services/account/balance';
import { getGameWallet } from '../../services/providers/gameWallets';
import { providerCalls } from '../../services/providers/providerCalls';
import { useAppState } from '../../store/useAppState';
import { useObservable } from '../../store/useObservable';
import { Modal } from '../../ui/dialog/Modal';
import { showToast } from '../../ui/dialog/showToast';
import { Icon } from '../../ui/Icon';
import { iconRefresh } from '../../ui/icons/common';
import { Page } from '../../ui/page/Page';
import { useAction } from '../../ui/useAction';
import { useLoad } from '../../ui/useLoad';
import styles from './BalanceMore.module.css';

/** Providers with a wallet for each member. */
type WalletOwner = {
  /**
   * A provider without a wallet maps to `never`, which vanishes when the lookup below turns the
   * values into a union of names.
   */
  [Name in keyof typeof providers]: (typeof providers)[Name] extends { wallet: ProviderWallet }
    ? Name
    : never;
}[keyof typeof providers];
/**
 * Seen from the game: `moveIn` takes money from the main balance to the provider's wallet,
 * `moveOut` brings it back.
 */
type Way = 'moveIn' | 'moveOut';

interface BalanceProps {
  readonly label: string;
  readonly onRefresh: () => void;
  /** The amount, or why it is missing. */
  readonly children: ReactNode;
}

const Balance = ({ label, onRefresh, children }: BalanceProps) => (
  <div className={styles.balance}>
    <span className={styles.label}>{label}</span>
    <div className={styles.figure}>
      {children}
      <button
        aria-label={`刷新${label.replace('：', '')}`}
        className={styles.refresh}
        onClick={onRefresh}
        type="button"
      >
        <Icon path={iconRefresh} />
      </button>
    </div>
  </div>
);

/** Shows the server's reason only for refusals that the member can do something about. */
const describeFailure = (error: unknown, isExplained: boolean) => {
  // A refusal with another code, or one for which `isExplained` is false, gets the general text.
  // Errors that aren't refusals keep the words of `errorMessage`.
  const isForMember = isRefusal(error) && error.code === 'MSG_INFO' && isExplained;
  return isForMember || !isRefusal(error) ? errorMessage(error) : '操作失败，请稍后再试';
};

const Wallet = ({ provider }: { readonly provider: WalletOwner }) => {
  // `explainsRefusal` is false unless the provider's entry sets it, so a new wallet shows the
  // general text until someone decides otherwise.
  const { label, place, explainsRefusal = false }: ProviderWallet = providers[provider].wallet;
  const wallet = getGameWallet(provider);
  const { value, isLoading, error, reload } = useLoad(async () => {
    // While money returns from a game, it could otherwise show up both here and in the main balance.
    await wallet.settle();
    // Must stay behind `settle`: if that rejects, no amount is requested.
    return providerCalls[provider].wallet.findBalance();
  }, useObservable(renewals));

  const { run } = useAction(async (way: Way) => {
    // The box can't be tapped away, so the page stays covered until the transfer has an answer.
    const options = { text: '转账中，请稍后...', barrierDismissible: false };
    try {
      await Modal.loadingWhile(wallet.move(way), options);
      showToast('操作成功');
    } catch (failure) {
      if (isSessionEndError(failure)) return;
      const text = describeFailure(failure, explainsRefusal && way === 'moveOut');
      // A refusal is shown briefly, any other failure for longer.
      showToast(text, isRefusal(failure) ? 'short' : 'long', true);
    }
  });
  const ask = (question: string, way: Way) =>
    Modal.confirm(question, { okCallback: () => run(way) });

  // A tap on refresh is ignored while a load is running. An error takes the place of the amount,
  // so an older figure doesn't pass for the result of a failed refresh.
  return (
    <>
      <Balance label={label} onRefresh={() => !isLoading && reload()}>
        {isLoading || error !== undefined ? (
          <span className={styles.missing}>{isLoading ? '数据加载中...' : '加载失败'}</span>
        ) : (
          <b>{value?.amount}</b>
        )}
      </Balance>
      <button
        className={styles.in}
        onClick={() => ask(`您确认要把账户余额转入到${place}吗？`, 'moveIn')}
        type="button"
      >
        转入
      </button>
      <button
        className={styles.out}
        onClick={() => ask(`您确认要把${place}余额转入到账户余额吗？`, 'moveOut')}
        type="button"
      >
        转出
      </button>
    </>
  );
};

/**
 * Must test the same condition as `WalletOwner`, since the compiler trusts this type guard without
 * checking it. The order of `providers` is the order of the list.
 */
const owners = Object.keys(providers).filter(
  (name): name is WalletOwner => 'wallet' in providers[name as keyof typeof providers],
);

/** Shows the main balance and the member's wallet with each game provider. */
export const BalanceMore = () => {
  const balance = useAppState((state) => state.userBalance);
  const typeCode = useAppState((state) => state.authInfo?.userType?.code ?? 0);
  return (
    <Page>
      <section className={styles.main}>
        <Balance label="平台账户：" onRefresh={reloadBalance}>
          <b>{balance?.printString ?? '--'}</b>
        </Balance>
      </section>
      <ul className={styles.wallets}>
        {owners.map((provider) => (
          <li key={provider}>
            {hasGameWallets(typeCode) ? (
              <Wallet provider={provider} />
            ) : (
              <div className={styles.balance}>
                <span className={styles.label}>{providers[provider].wallet.label}</span>
                {getRestrictionText(typeCode)}
              </div>
            )}
          </li>
        ))}
      </ul>
    </Page>
  );
};
