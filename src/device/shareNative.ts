import { HostShell } from './HostShell';

/** Opens the system's share sheet. */
export const shareNative = async (shareText: string, shareUrl: string) => {
  if (HostShell.isPresent) {
    HostShell.tell('shareNative', { shareText, shareUrl });
    return;
  }
  const { Share } = await import('@capacitor/share');
  await Share.share({ text: shareText, url: shareUrl });
};
