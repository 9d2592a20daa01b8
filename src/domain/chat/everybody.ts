/** The chat id that a message mentions to notify the whole group. */
export const EVERYBODY = '0000000000';
