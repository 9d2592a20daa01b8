import { createAction } from '@reduxjs/toolkit';
import type { JsonMap } from '../../domain/json/parseJson';
import { replacedBy } from './replacedBy';

/** Which outside game providers are open. */
export const ThirdGameConfigAction = createAction<JsonMap>('ThirdGameConfigAction');

export const thirdGameConfigReducer = replacedBy<JsonMap>(ThirdGameConfigAction, {});
