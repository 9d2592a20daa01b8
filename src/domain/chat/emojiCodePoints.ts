/** The emoji to choose from, in order. Each is one code point. */
export const emojiCodePoints: readonly string[] = [
  // faces and creatures
  ...'😄😊😃😉😍😘😚😳😌😁😜😝😒😏😓😔😞😖😥😰😨😣😢😭😂😲😱😠😡😪😷👿👽',
  // hearts and symbols
  ...'❤💔💘✨🌟💢❗❓💤💦🎵🔥',
  // hands
  ...'👍👎👊✌👌✋👏🙏☝💪',
  // people
  ...'👫👪💃🚶🏃👶👴👵🛀',
  // weather and sky
  ...'☀☔☁⛄🌙⚡🌊',
  // animals
  ...'🐱🐶🐭🐹🐰🐺🐸🐯🐨🐻🐷🐮🐗🐵🐴🐑🐘🐍🐦🐔🐧🐛🐙🐠',
  // plants
  ...'💐🌸🌹🍀',
  // feasts
  ...'🎁🎉🎈🎆🎇🎃👻🎅🎄',
  // things
  ...'📷💻📺📱☎📢🔔🔓🔒🔑🔍💡📧📝📚✂💰',
  // sports and music
  ...'⚽🏀🎾🎱🏊🏆🎤🎸🎮',
  // clothes and jewels
  ...'👑👒👕👗👠💄💍',
  // food and drink
  ...'☕🍵🍺🍻🍴🍔🍟🍚🍜🍰🎂🍎🍉',
  // on the road
  ...'✈🚀🚗🚲',
  // signs
  ...'⚠🏁🚹🚺⭕❎™',
];
