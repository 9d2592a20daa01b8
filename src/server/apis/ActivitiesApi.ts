/*
 * Fetches the list of activities and reads its entries with `Activitie.fromJson`.
 */
import { Activitie } from '../../domain/content/Activitie';
import { asListOf } from '../../domain/json/read';
import { HttpUtil } from '../HttpUtil';

export const ActivitiesApi = {
  getActivitiesList: () =>
    HttpUtil.call('get.activities.list', '1.0', {}, asListOf(Activitie.fromJson)),
};
