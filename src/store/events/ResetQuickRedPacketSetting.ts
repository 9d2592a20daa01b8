/** The quick red-packet presets go back to their defaults. */
export class ResetQuickRedPacketSetting {}
