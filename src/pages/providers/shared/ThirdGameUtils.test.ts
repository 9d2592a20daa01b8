// @vitest-environment jsdom
import { expect, it, vi } from 'vitest';
import { ThirdGamePGGameApi } from '../../../server/apis/ThirdGamePGGameApi';
import { logIn } from '../../../services/account/logIn';
import { ThirdGameUtils } from './ThirdGameUtils';

it('launches a game once, but again after another login although the first launch has no answer', () => {
  const launch = vi.spyOn(ThirdGamePGGameApi, 'launchGameLobbyHTML');
  // A promise that never settles keeps the loading box of the first launch open, which is what
  // stops the second call.
  launch.mockReturnValue(new Promise(() => {}));
  logIn({ id: '7', sid: 'S1', loginTime: 0 });
  ThirdGameUtils.forwardGamePGLobby();
  ThirdGameUtils.forwardGamePGLobby();
  expect(launch).toHaveBeenCalledTimes(1);
  // The new login has to close the old box, or the next call would return before its request.
  logIn({ id: '8', sid: 'S2', loginTime: 0 });
  ThirdGameUtils.forwardGamePGLobby();
  expect(launch).toHaveBeenCalledTimes(2);
});
