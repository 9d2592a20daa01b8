/*
 * Shows a web page whose address is derived from two pieces of state, the lottery and the
 * settings. The title opens a drop-down to change the lottery, the icon a dialog to change the
 * settings, and either choice updates its state and then reloads the frame. Both controls go
 * through `whenLoaded`, which answers with a toast while the frame is loading.
 */
import { useState } from 'react';
import { RuntimeData } from '../../device/RuntimeData';
import type { PageArgs } from '../../navigation/Pages';
import { getPageUrl } from '../../server/getPageUrl';
import { askInDialog } from '../../ui/dialog/askInDialog';
import { showToast } from '../../ui/dialog/showToast';
import { iconSettings } from '../../ui/icons/account';
import { CountDownBottomBar } from '../../ui/lottery/CountDownBottomBar';
import { SelectLottery } from '../../ui/lottery/SelectLottery';
import { DropDown } from '../../ui/page/DropDown';
import { Page } from '../../ui/page/Page';
import { TitleIcon } from '../../ui/page/TitleBar';
import { TitleButton } from '../../ui/page/TitleButton';
import { useWebFrame } from '../../ui/web/useWebFrame';
import { WebFrame } from '../../ui/web/WebFrame';
import { SelectTrendConfig, type TrendConfig } from './SelectTrendConfig';

/**
 * Used each time the page opens, since the chosen settings live in the component's state. Each
 * value matches an option of `SelectTrendConfig`, so every line there starts with a tick.
 */
const firstConfig: TrendConfig = {
  pageSize: 30,
  orderBy: 'ASC',
  showPolyline: true,
  showDisappear: true,
  showStatistic: true,
};

/**
 * For `firstConfig` this gives
 * `pageSize=30&orderBy=ASC&showPolyline=true&showDisappear=true&showStatistic=true`. Nothing is
 * escaped: numbers, booleans and the two orders need no escaping, but a free text would.
 */
const writeQuery = (config: TrendConfig) =>
  Object.entries(config)
    .map(([key, value]) => `${key}=${value}`)
    .join('&');

/** The trend chart of a lottery, a page of the platform with settings in its address. */
export const TrendIndex = (args: PageArgs<'TrendIndex'>) => {
  // The argument is just the starting point. A lottery picked in the drop-down changes the title,
  // footer and address here, while the page's arguments stay as they were.
  const [lottery, setLottery] = useState(args.lottery);
  const [config, setConfig] = useState(firstConfig);
  const [isChoosing, setIsChoosing] = useState(false);
  const frame = useWebFrame({
    address: getPageUrl(
      RuntimeData.apiServer,
      `/lottery/trend/${lottery.id}.html?${writeQuery(config)}`,
    ),
    isRepeatable: true,
  });

  /** Ignores taps until the chart has loaded. */
  const whenLoaded = (steer: () => void) => () =>
    frame.isLoading ? showToast('数据加载中，请稍后再试') : steer();

  const changeConfig = async () => {
    const next = await askInDialog<TrendConfig>((onSelected) => (
      <SelectTrendConfig config={config} onSelected={onSelected} />
    ));
    // Without an answer from the dialog, the settings and the loaded chart stay as they are.
    if (!next) return;
    setConfig(next);
    frame.reload();
  };

  return (
    <Page
      title={
        <TitleButton isOpen={isChoosing} onClick={whenLoaded(() => setIsChoosing(!isChoosing))}>
          {lottery.name}
        </TitleButton>
      }
      right={
        <TitleIcon icon={iconSettings} label="走势图设置" onClick={whenLoaded(changeConfig)} />
      }
      footer={<CountDownBottomBar lotteryInfo={lottery} onRefresh={frame.reload} />}
    >
      <WebFrame frame={frame} title={`${lottery.name}走势图`} />
      {isChoosing && (
        <DropDown isWide onClose={() => setIsChoosing(false)}>
          <SelectLottery
            lottery={lottery}
            onSelected={(next) => {
              // `SelectLottery` reports the choice but the drop-down's visibility belongs to this
              // page, so it has to be closed here.
              setIsChoosing(false);
              setLottery(next);
              frame.reload();
            }}
          />
        </DropDown>
      )}
    </Page>
  );
};
