import type { JsonMap } from '../../domain/json/parseJson';

/** What each key of the generic event carries. */
interface EventValues {
  floatButtonInMainActivityEvent: JsonMap;
  globalAlertCallbackEvent: JsonMap;
  showLongDroginFloatButton: boolean | undefined;
  lotteryLongDragonReleased: JsonMap;
  lotteryLongDragonQueryByExpect: number;
}

/** A notice named by its key. */
export class EventData<K extends keyof EventValues = keyof EventValues> {
  static readonly EventKey_FloatButtonInMainActivityEvent = 'floatButtonInMainActivityEvent';
  static readonly EventKey_GlobalAlertCallbackEvent = 'globalAlertCallbackEvent';
  static readonly EventKey_ShowLongDroginFloatButton = 'showLongDroginFloatButton';
  static readonly EventKey_LotteryLongDragonReleased = 'lotteryLongDragonReleased';
  static readonly EventKey_LotteryLongDragonQueryByExpect = 'lotteryLongDragonQueryByExpect';

  constructor(
    readonly key: K,
    readonly value: EventValues[K],
  ) {}

  is<Q extends keyof EventValues>(key: Q): this is EventData<Q> {
    return (this.key as keyof EventValues) === key;
  }
}
