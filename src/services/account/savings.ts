import { tabNotices } from '../../device/tabNotices';
import { Money } from '../../domain/money/Money';
import { YebApi } from '../../server/apis/YebApi';
import { shareLoad } from '../../store/shareLoad';
import { store } from '../../store/store';
import { atMidnight } from '../clock';
import type { Outcome } from '../payments/Outcome';
import { pay } from '../payments/pay';

/** The member's savings balance with its interest. */
export const savings = shareLoad(YebApi.getYebConfig);

/** Reloads the savings. The last figures stay visible meanwhile, but not if the request fails: they are outdated. */
const renewSavings = async () => {
  const { status } = await savings.reload();
  if (status !== 'failed') return;
  savings.forget();
  // Open pages have nothing to show now until another request ends.
  savings.reload();
};

/** Reloads the savings if this tab has shown them. */
export const renewShownSavings = () => {
  if (savings.state.get().value) renewSavings();
};

// The interest and the number of transfers left are those of the day.
atMidnight(renewShownSavings);

const getMember = () => store.getState().authInfo?.id ?? '';

// Another tab has moved money.
tabNotices.listen('savings', (member) => {
  if (member === getMember()) renewShownSavings();
});

const renewEverywhere = () => {
  tabNotices.post('savings', getMember());
  renewSavings();
};

const transfer = async (
  payment: Pick<Parameters<typeof pay<void>>[0], 'name' | 'send' | 'cost'>,
): Promise<Outcome> => {
  const outcome = await pay({ kind: 'savings', ...payment, onLate: renewEverywhere });
  if (outcome.kind !== 'busy') renewEverywhere();
  return outcome;
};

export const transferIntoSavings = (money: string, googleCode: string) =>
  transfer({
    name: '转入余额宝',
    cost: Money.fromText(money || '0').cent,
    send: () => YebApi.transferIn(money, googleCode),
  });

export const transferOutOfSavings = (money: string, googleCode: string) =>
  transfer({ name: '转出余额宝', send: () => YebApi.transferOut(money, googleCode) });
