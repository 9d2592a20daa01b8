import { createAction } from '@reduxjs/toolkit';
import { replacedBy } from './replacedBy';

/** Whether personal reports are shown. */
export const ShowUserReportAction = createAction<boolean>('ShowUserReportAction');

export const showUserReportReducer = replacedBy<boolean>(ShowUserReportAction, false);
