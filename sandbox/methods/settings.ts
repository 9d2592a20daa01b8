/*
 * Hands out the settings held in the state, and the betting limits as they are defined in code.
 */
import { limits } from '../betting/readWager';
import { Refusal } from '../protocol/Refusal';
import { type Methods, open } from './method';

export const settingMethods: Methods = {
  'get.config': open(['key', 'type'], ({ params, state }) => {
    const value = state.settings[params.key];
    if (value === undefined) throw new Refusal('invalid_parameter', `未知的配置：${params.key}`);
    // A text must be asked for as 'string' and any other value as 'json', so asking with the wrong
    // type is refused.
    if (params.type !== (typeof value === 'string' ? 'string' : 'json'))
      throw new Refusal('invalid_parameter', `配置类型错误：${params.key}`);
    return value;
  }),

  'get.app.index.settings': open([], ({ state }) => state.settings.APP_INDEX_SETTINGS),

  'get.betting.config': open([], () => limits),

  /** The fee of transfers between friends. */
  'get.withdraw.config': open([], ({ state }) => state.settings.WITHDRAW_CONFIG),
};
