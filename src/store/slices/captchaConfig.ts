import { createAction } from '@reduxjs/toolkit';
import type { JsonMap } from '../../domain/json/parseJson';
import { replacedBy } from './replacedBy';

/** The settings of the dynamic code. */
export const CaptchaConfigAction = createAction<JsonMap | undefined>('CaptchaConfigAction');

export const captchaConfigReducer = replacedBy<JsonMap | undefined>(CaptchaConfigAction, undefined);
