/*
 * Fetches the server's settings, either one by its key or as fixed groups for the index page,
 * betting and withdrawals. For a single key, the key decides both the type requested and the
 * reader of the answer.
 */
import { BettingConfig } from '../../domain/account/BettingConfig';
import { AppIndexSettings } from '../../domain/settings/AppIndexSettings';
import { type ServerSettings, serverSettingReaders } from '../../domain/settings/ServerSettings';
import { TransferFee } from '../../domain/settings/TransferFee';
import { HttpUtil } from '../HttpUtil';

/**
 * Keys requested as 'string'; all others go out as 'json'. The requested type must fit the key's
 * entry in `serverSettingReaders`.
 */
const plainTexts: readonly (keyof ServerSettings)[] = ['SHOW_USER_REPORT', 'CUSTOM_SERVICE_URL'];

export const SysConfigApi = {
  getConfig: <Key extends keyof ServerSettings>(key: Key): Promise<ServerSettings[Key]> =>
    HttpUtil.call(
      'get.config',
      '1.0',
      { key, type: plainTexts.includes(key) ? 'string' : 'json' },
      serverSettingReaders[key],
    ),

  getAppIndexSettings: () =>
    HttpUtil.call('get.app.index.settings', '1.0', {}, AppIndexSettings.fromJson),

  getBettingConfig: () => HttpUtil.call('get.betting.config', '1.0', {}, BettingConfig.fromJson),

  getWithdrawConfig: () => HttpUtil.call('get.withdraw.config', '1.0', {}, TransferFee.fromJson),
};
