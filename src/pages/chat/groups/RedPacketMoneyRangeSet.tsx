import { Fragment, useState } from 'react';
import type { GroupPacketRanges } from '../../../domain/chat/GroupPacketRanges';
import { usePage } from '../../../navigation/PageContext';
import type { PageArgs } from '../../../navigation/Pages';
import { checkChat } from '../../../ui/checkChat';
import { TextField } from '../../../ui/form/TextField';
import { EditPage } from '../../../ui/page/EditPage';
import styles from './RedPacketMoneyRangeSet.module.css';

const kinds = [
  { kind: 'Thunder', name: '扫雷红包金额' },
  { kind: 'Cattle', name: '牛牛红包金额' },
  { kind: 'Normal', name: '普通红包金额' },
] as const;

const bounds = [
  { bound: 'min', name: '最低' },
  { bound: 'max', name: '最高' },
] as const;

const untouched: GroupPacketRanges = {
  minNormalMoney: null,
  maxNormalMoney: null,
  minCattleMoney: null,
  maxCattleMoney: null,
  minThunderMoney: null,
  maxThunderMoney: null,
};

/** Sets the limits for red packets in the group. Only the server checks how the amounts fit together. */
export const RedPacketMoneyRangeSet = ({ group }: PageArgs<'RedPacketMoneyRangeSet'>) => {
  const { close } = usePage<'RedPacketMoneyRangeSet'>();
  const [ranges, setRanges] = useState(untouched);

  const type = (name: keyof GroupPacketRanges, text: string) =>
    setRanges({ ...ranges, [name]: text.replace(/[^\d.]/g, '') });

  const save = () => {
    if (ranges === untouched || checkChat()) close(ranges);
  };

  return (
    <EditPage onCancel={() => close(undefined)} onSave={save}>
      {kinds.map(({ kind, name }) => (
        <div className={styles.range} key={kind}>
          <p>{name}:</p>
          {bounds.map(({ bound, name: boundName }) => (
            <Fragment key={bound}>
              {bound === 'max' && '-'}
              <TextField
                aria-label={`${name}${boundName}`}
                end={<span>元</span>}
                hint=""
                inputMode="decimal"
                onChange={(text) => type(`${bound}${kind}Money`, text)}
                value={
                  ranges[`${bound}${kind}Money`] ??
                  group[`${bound}${kind}PackageMoney`]?.amount ??
                  '0.0'
                }
              />
            </Fragment>
          ))}
        </div>
      ))}
    </EditPage>
  );
};
