import { shareLoad } from '../../store/shareLoad';

const fetchTable = async () => (await import('./getInitials')).getInitials;

/** What gives the initials of names. Its table is big: it comes with the first page that sorts by them. */
export const initials = shareLoad(fetchTable, { isPublic: true });
