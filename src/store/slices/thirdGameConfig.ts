import { createAction } from '@reduxjs/toolkit';
import { ThirdGameConfig } from '../../domain/settings/ThirdGameConfig';
import { replacedBy } from './replacedBy';

/** Which outside game providers are open. */
export const ThirdGameConfigAction = createAction<ThirdGameConfig>('ThirdGameConfigAction');

export const thirdGameConfigReducer = replacedBy<ThirdGameConfig>(
  ThirdGameConfigAction,
  ThirdGameConfig.initial,
);
