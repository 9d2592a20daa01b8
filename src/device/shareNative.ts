import { HostShell } from './HostShell';

/** Hands a text and an address to the system's own share sheet. */
export const shareNative = async (shareText: string, shareUrl: string) => {
  if (HostShell.isPresent) {
    HostShell.tell('shareNative', { shareText, shareUrl });
    return;
  }
  const { Share } = await import('@capacitor/share');
  await Share.share({ text: shareText, url: shareUrl });
};
