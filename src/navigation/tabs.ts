/** The tabs of the main screen. The platform's settings name the first one by the same numbers. */
export const HOME = 0;
export const GAME_HALL = 1;
export const ARENA = 2;
export const CHAT = 3;
export const MY = 4;
