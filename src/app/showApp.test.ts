// @vitest-environment jsdom
import { expect, it } from 'vitest';
import { pageStack } from '../navigation/pageStack';
import { eventBus } from '../store/eventBus';
import { GameMoneyLeftEvent } from '../store/events/NoteEvents';
import { getOverlays } from '../ui/dialog/overlays';
import { showApp } from './showApp';

it('keeps a warning about missing money until the main screen is open', async () => {
  showApp();
  eventBus.post(new GameMoneyLeftEvent());
  await Promise.resolve();
  pageStack.open('MainApp', {}, 'replaceRoot');
  await Promise.resolve();
  expect(getOverlays().dialogs).toMatchObject([{ isLeaving: false }]);
});
