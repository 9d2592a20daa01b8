import { createAction } from '@reduxjs/toolkit';
import type { CaptchaConfig } from '../../domain/settings/CaptchaConfig';
import { replacedBy } from './replacedBy';

/** The settings of the dynamic code. */
export const CaptchaConfigAction = createAction<CaptchaConfig | undefined>('CaptchaConfigAction');

export const captchaConfigReducer = replacedBy<CaptchaConfig | undefined>(
  CaptchaConfigAction,
  undefined,
);
